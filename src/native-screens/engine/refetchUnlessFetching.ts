import { type UseQueryResult } from '@tanstack/react-query';

/** Reads once more; a second press joins the reading that is on its way. */
export const refetchUnlessFetching = ({ refetch }: Pick<UseQueryResult, 'refetch'>) =>
  void refetch({ cancelRefetch: false });
