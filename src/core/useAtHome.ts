import { useSyncExternalStore } from 'react';
import { navigationRef } from '#/navigation';

const watch = (tell: () => void) => navigationRef.addListener('state', tell);
const watchNothing = () => () => {};

/**
 * Whether the home is in front. Prompts wait for that: anywhere else they would stand in the way. Only one that is due
 * asks, since each change of pages draws it anew.
 */
export const useAtHome = (isDue: boolean) =>
  useSyncExternalStore(
    isDue ? watch : watchNothing,
    () => isDue && navigationRef.getCurrentRoute()?.name === 'Home_Screen',
  );
