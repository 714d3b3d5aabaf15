import { type UseQueryResult } from '@tanstack/react-query';

type Result = Pick<UseQueryResult, 'isError' | 'isPending' | 'errorUpdateCount'>;

/** Whether the last reading failed, also while another is tried. */
export const hasFailed = ({ isError, isPending, errorUpdateCount }: Result) =>
  isError || (isPending && errorUpdateCount > 0);
