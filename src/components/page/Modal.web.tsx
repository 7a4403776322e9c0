import { Modal as Dialog, type ModalProps } from 'react-native';
// @ts-expect-error: browsers' lists have no types of their own.
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';

/**
 * Gone at once when it is closed. While it faded out, it took the focus back from the field that was pressed next, and
 * what was typed there was lost. Its lists scroll by themselves, also when it was opened from a row of another.
 */
export const Modal = ({ visible, children, ...props }: ModalProps) =>
  visible && (
    <Dialog {...props}>
      <VirtualizedListContextResetter>{children}</VirtualizedListContextResetter>
    </Dialog>
  );
