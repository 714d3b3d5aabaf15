/*
 * Refetches a query without cancelling a request that is already in flight.
 */
import { type UseQueryResult } from '@tanstack/react-query';

export const refetchUnlessFetching = ({ refetch }: Pick<UseQueryResult, 'refetch'>) =>
  void refetch({ cancelRefetch: false });
