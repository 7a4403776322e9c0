import { createContext, use, useEffect, useId } from 'react';
import { Modal as Dialog, type ModalProps } from 'react-native';
import { useStore } from 'zustand';
import { open, pile, settle } from './pile';

/** The dialog around; none on a page. */
const Around = createContext<string | undefined>(undefined);

/** Comes and goes when it is its turn: it may follow another one at once, or go together with the one around it. */
export function Modal({ visible, animationType, children, ...props }: ModalProps) {
  const id = useId();
  const around = use(Around);
  const isShown = useStore(pile, ({ shown }) => shown.includes(id));
  useEffect(() => (visible ? open({ id, around }) : undefined), [visible, id, around]);
  return (
    <Dialog
      {...props}
      visible={isShown}
      // When a page takes both away, this one must have gone before the one around it.
      animationType={around ? 'none' : animationType}
      onShow={() => settle(id)}
      onDismiss={() => settle(id)}
    >
      <Around value={id}>{children}</Around>
    </Dialog>
  );
}
