import { useEffect } from 'react';
import { eventEmitter, Events } from './events';

type Options = { tabIndex: number; refetch: () => unknown; isLoading: boolean };

/** Reloads a portfolio tab's list when the user switches to the tab. */
export function usePortfolioTabRefetch({ tabIndex, refetch, isLoading }: Options) {
  useEffect(() => {
    const handleTabChange = (tab: unknown) => {
      if (tab === tabIndex && !isLoading) refetch();
    };
    eventEmitter.addListener(Events.TAB_CHANGE, handleTabChange);
    return () => eventEmitter.removeListener(Events.TAB_CHANGE, handleTabChange);
  }, [tabIndex, refetch, isLoading]);
}
