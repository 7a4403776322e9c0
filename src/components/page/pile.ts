import { createStore } from 'zustand/vanilla';

interface Dialog {
  id: string;
  /** The dialog that it belongs to; none on a page. */
  around: string | undefined;
}

/** In milliseconds, of one step. A dialog that goes with its page doesn't say when it has gone. */
const SLOWEST = 600;

/** The dialogs that an iPhone is to show, each over the one before. */
export const pile = createStore<{ shown: string[] }>(() => ({ shown: [] }));
let wanted: Dialog[] = [];
let moving: string | undefined;
let limit: ReturnType<typeof setTimeout>;

/**
 * An iPhone opens a dialog over the uppermost one only, closes that one only, and does one thing at a time. Whatever else
 * it is told it forgets: a dialog would never come, or never go and keep every press from the app.
 */
function goOn() {
  if (moving) return;
  const { shown } = pile.getState();
  const top = shown.at(-1);
  // With a dialog goes what was opened from it.
  const isOver = shown.some((one) => !wanted.some(({ id }) => id === one));
  const next = isOver ? top : wanted.find(({ around }) => around === top)?.id;
  if (!next) return;
  moving = next;
  limit = setTimeout(() => settle(next), SLOWEST);
  pile.setState({ shown: isOver ? shown.slice(0, -1) : [...shown, next] });
}

/** It has come, or gone. */
export function settle(id: string) {
  if (id !== moving) return;
  clearTimeout(limit);
  moving = undefined;
  goOn();
}

/** Opens a dialog as soon as it can be, and closes it in the same way when the function that comes back is called. */
export function open(dialog: Dialog) {
  wanted = [...wanted, dialog];
  goOn();
  return () => {
    wanted = wanted.filter((other) => other !== dialog);
    goOn();
  };
}
