import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onForegroundChange } from '~/platform/appState';
import { refetchPortfolioQueries } from '../../data/queryCache/refetchPortfolioQueries';

/** Reloads the portfolio when the app returns to the foreground, because its stream may have been suspended. */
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
