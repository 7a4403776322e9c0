import { useState } from 'react';

/** For a list that is read again when it is pulled down. Reading it on other occasions shows no spinner. */
export function usePull(refetch: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  return {
    refreshing,
    async onRefresh() {
      setRefreshing(true);
      await refetch();
      setRefreshing(false);
    },
  };
}
