import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onForegroundChange } from '~/platform/appState';
import { refetchPortfolioQueries } from '../../data/queryCache/refetchPortfolioQueries';

/** Reads the portfolio again when the app comes back to the front: its stream may have slept. */
export function RefetchTradingDataOnForeground() {
  const cache = useQueryClient();
  useEffect(
    () =>
      onForegroundChange((inFront) => {
        if (inFront) void refetchPortfolioQueries(cache);
      }),
    [cache],
  );
  return null;
}
