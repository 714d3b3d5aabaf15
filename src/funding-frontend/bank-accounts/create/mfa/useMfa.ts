import { useAjax } from '../../../core/api/useAjax';
import { type BankAccount } from '../../records/bankAccount';
import { type BankAccountCreate } from '../bankAccountRequest';

/** How far the user is in confirming a new bank account by a second factor. */
export const MfaChallengeStatus = {
  Passed: '2fa_passed',
  Pending: '2fa_pending',
  Declined: '2fa_failed',
  NotFound: 'not_found',
  TimedOut: 'timed_out',
} as const;
export type MfaChallengeStatus = (typeof MfaChallengeStatus)[keyof typeof MfaChallengeStatus];

export type MfaChallengeData = {
  /** The page on which the user confirms. */
  redirect_uri: string;
  operation_id: string;
};

export type MfaChallengeStatusResponse = {
  status: MfaChallengeStatus;
  /** The new bank account once the challenge has passed, else why it failed. */
  result?: BankAccount & { http_code?: number };
};

export function useMfa() {
  const { get, post } = useAjax();
  return {
    initBankAccountsRar: (body: BankAccountCreate) =>
      post<MfaChallengeData>('/api/v1/bank/bank-accounts-rar-init', body),
    getChallengeStatus: (id: string) =>
      get<MfaChallengeStatusResponse>(`/api/v1/bank/bank-accounts-rar-status/${encodeURIComponent(id)}`),
  };
}
