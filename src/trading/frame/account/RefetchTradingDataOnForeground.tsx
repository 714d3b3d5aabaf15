import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onForegroundChange } from '~/platform/appState';
import { refetchPortfolioQueries } from '../../data/queryCache/refetchPortfolioQueries';

/** Reads the portfolio again when the app comes back to the front: its stream may have slept. */
export function RefetchTradingDataOnForeground() {
  const queryClient = useQueryClient();
  useEffect(
    () =>
      onForegroundChange((isForeground) => {
        if (isForeground) void refetchPortfolioQueries(queryClient);
      }),
    [queryClient],
  );
  return null;
}
