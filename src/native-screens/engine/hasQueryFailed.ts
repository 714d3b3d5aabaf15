import { type UseQueryResult } from '@tanstack/react-query';

type QueryStatus = Pick<UseQueryResult, 'isError' | 'isPending' | 'errorUpdateCount'>;

/** Whether the last request failed, even if another one is already in flight. */
export const hasQueryFailed = ({ isError, isPending, errorUpdateCount }: QueryStatus) =>
  isError || (isPending && errorUpdateCount > 0);
