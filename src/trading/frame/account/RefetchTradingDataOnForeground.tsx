import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onFrontChange } from '~/platform/appState';
import { readPortfolioAgain } from '../../data/queryCache/readPortfolioAgain';

/** Reads the portfolio again when the app comes back to the front: its stream may have slept. */
export function RefetchTradingDataOnForeground() {
  const cache = useQueryClient();
  useEffect(
    () =>
      onFrontChange((inFront) => {
        if (inFront) void readPortfolioAgain(cache);
      }),
    [cache],
  );
  return null;
}
