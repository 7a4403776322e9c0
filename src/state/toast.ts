import { create } from 'zustand';
import { announce, hasScreenReader } from './announce';

interface ToastMessage {
  body: string;
  type: 'warning' | 'success' | 'error';
  way?: Way;
}

/** Where a message leads on. */
export interface Way {
  text: string;
  go: () => void;
}

/** In milliseconds: whoever can follow a message has to decide about it. */
const SHOWN_FOR = { reading: 5000, following: 15_000 };
let timer: ReturnType<typeof setTimeout>;

export const useToast = create<ToastMessage>()(() => ({ body: '', type: 'warning' }));

/** Tells the user how something went, over whatever screen is open. The latest message counts; none clears it. */
export function showToast(body: string, type: ToastMessage['type'] = 'warning', way?: Way) {
  clearTimeout(timer);
  useToast.setState({ body, type, way });
  if (!body) return;
  timer = setTimeout(() => void expire(body, type), SHOWN_FOR[way ? 'following' : 'reading']);
  announce(body);
}

/** Who only hears why something didn't go may come to the message late: he closes it himself. */
async function expire(body: string, type: ToastMessage['type']) {
  if (type === 'success' || !(await hasScreenReader())) endToast(body);
}

/** Takes a message back whose reason has gone, unless another one has taken its place. */
export const endToast = (body: string) => useToast.getState().body === body && showToast('');
