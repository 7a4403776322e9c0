import { create } from 'zustand';
import { announce } from './announce';

interface ToastMessage {
  body: string;
  type: 'warning' | 'success' | 'error';
}

const SHOWN_FOR = 5000;
let timer: ReturnType<typeof setTimeout>;

export const useToast = create<ToastMessage>()(() => ({ body: '', type: 'warning' }));

/** Tells the user how something went, over whatever screen is open. The latest message counts; none clears it. */
export function showToast(body: string, type: ToastMessage['type'] = 'warning') {
  clearTimeout(timer);
  useToast.setState({ body, type });
  if (!body) return;
  timer = setTimeout(() => showToast(''), SHOWN_FOR);
  announce(body);
}

/** Takes a message back whose reason has gone, unless another one has taken its place. */
export const endToast = (body: string) => useToast.getState().body === body && showToast('');
