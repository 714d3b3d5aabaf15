import { type UseQueryResult } from '@tanstack/react-query';

/** Fetches the data again. If a request is already being sent, no other one is started. */
export const refetchUnlessFetching = ({ refetch }: Pick<UseQueryResult, 'refetch'>) =>
  void refetch({ cancelRefetch: false });
