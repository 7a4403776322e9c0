import { useSyncExternalStore } from 'react';
import { navigationRef } from '#/navigation';

/** Whether the home is in front. Prompts wait for that: anywhere else they would stand in the way. */
export const useAtHome = () =>
  useSyncExternalStore(
    (tell) => navigationRef.addListener('state', tell),
    () => navigationRef.getCurrentRoute()?.name === 'Home_Screen',
  );
