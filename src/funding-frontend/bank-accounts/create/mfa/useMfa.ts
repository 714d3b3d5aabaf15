import { useAjax } from '../../../core/api/useAjax';
import { type BankAccount } from '../../records/bankAccount';
import { type BankAccountCreate } from '../bankAccountRequest';

export const MfaChallengeStatus = {
  Passed: '2fa_passed',
  Pending: '2fa_pending',
  Declined: '2fa_failed',
  NotFound: 'not_found',
  TimedOut: 'timed_out',
} as const;
export type MfaChallengeStatus = (typeof MfaChallengeStatus)[keyof typeof MfaChallengeStatus];

export type MfaChallengeData = {
  /** URL of the page where the user confirms the account. */
  redirect_uri: string;
  operation_id: string;
};

export type MfaChallengeStatusResponse = {
  status: MfaChallengeStatus;
  /** New bank account if the challenge was passed, otherwise the reason for the failure. */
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
