import { useEffect } from 'react';
import { eventEmitter, Events } from './events';

type Options = { tabIndex: number; refetch: () => unknown; isLoading: boolean };

/** Reads a portfolio tab's list again when the user turns to it. */
export function usePortfolioTabRefetch({ tabIndex, refetch, isLoading }: Options) {
  useEffect(() => {
    const handleTabChange = (tab: unknown) => {
      if (tab === tabIndex && !isLoading) refetch();
    };
    eventEmitter.addListener(Events.TAB_CHANGE, handleTabChange);
    return () => eventEmitter.removeListener(Events.TAB_CHANGE, handleTabChange);
  }, [tabIndex, refetch, isLoading]);
}
