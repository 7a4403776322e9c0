import { createContext } from 'react';

/** Has the marker around drawn anew once a picture in it is there; nothing where that happens by itself. */
export const RedrawContext = createContext<(() => void) | undefined>(undefined);
