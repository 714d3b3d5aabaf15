import { type UseQueryResult } from '@tanstack/react-query';

type QueryStatus = Pick<UseQueryResult, 'isError' | 'isPending' | 'errorUpdateCount'>;

/** Whether the last reading failed, also while another is tried. */
export const hasQueryFailed = ({ isError, isPending, errorUpdateCount }: QueryStatus) =>
  isError || (isPending && errorUpdateCount > 0);
