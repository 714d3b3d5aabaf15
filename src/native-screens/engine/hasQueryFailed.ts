import { type UseQueryResult } from '@tanstack/react-query';

type QueryStatus = Pick<UseQueryResult, 'isError' | 'isPending' | 'errorUpdateCount'>;

/** Whether the last request failed, even if another one is being sent. */
export const hasQueryFailed = ({ isError, isPending, errorUpdateCount }: QueryStatus) =>
  isError || (isPending && errorUpdateCount > 0);
