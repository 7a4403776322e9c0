import { Modal as Dialog, type ModalProps } from 'react-native';

/**
 * Gone at once when it is closed. While it faded out, it took the focus back from the field that was pressed next, and
 * what was typed there was lost.
 */
export const Modal = ({ visible, ...props }: ModalProps) => visible && <Dialog {...props} />;
