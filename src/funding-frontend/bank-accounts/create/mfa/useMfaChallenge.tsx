/*
 * Runs the confirmation of a new bank account, from the first request to the upload of its
 * statement. `start` stores the statement with the challenge data, which shows the dialog. The
 * dialog then supplies the operation ID, which starts the polling, and `finishChallenge` handles
 * the final outcome. All of this hangs on the `challenge` state: clearing it hides the dialog,
 * stops the polling and ends `isRunning`.
 */
import { useState } from 'react';
import { BannerActionType, useBannerDispatch } from '~/page-kit';
import { CacheActionType, useCache } from '../../../core/api/CacheProvider';
import { type FundingRequestError } from '../../../core/api/AjaxHandler';
import { getErrorBanner } from '../../../core/errors/ErrorBannerContent';
import { useErrorHandling } from '../../../core/errors/useErrorHandling';
import { BannerType } from '~/design-system/funding';
import { type BankAccount } from '../../records/bankAccount';
import { isConfirmed } from '../../records/bankAccountRules';
import { BANK_ACCOUNT_CACHE_KEYS, useBankAccounts } from '../../records/useBankAccounts';
import { BANNER_ID as UPLOAD_BANNER_ID } from '../../upload/bannerId';
import { type StatementUpload } from '../../upload/useUploadFile';
import { type BankAccountCreate } from '../bankAccountRequest';
import { MFAChallengeModal } from './MFAChallengeModal';
import { type MfaOutcome, useBAPCreationMFAStatus } from './useBAPCreationMFAStatus';
import { type MfaChallengeData, MfaChallengeStatus, useMfa } from './useMfa';

/** The bank statement can't be sent with the challenge, so it is kept until the account exists. */
type PendingChallenge = { statement: StatementUpload; data?: MfaChallengeData; operationId?: string };

type Options = {
  onAdded: (account: BankAccount) => void;
  /** `isUnknown` is true if the account may have been added. */
  onFailed: (isUnknown: boolean) => void;
};

/** Adds a bank account once the user has confirmed it. */
export function useMfaChallenge({ onAdded, onFailed }: Options) {
  const { initBankAccountsRar } = useMfa();
  const { updateAccount } = useBankAccounts();
  const { formatErrorMessage, reportFailure } = useErrorHandling();
  const showBanner = useBannerDispatch();
  const [, changeCache] = useCache();
  const [challenge, setChallenge] = useState<PendingChallenge>();

  /** Resolves to an error banner if the upload has failed. */
  async function sendStatement({ account_id, status }: BankAccount, { name, data }: StatementUpload) {
    if (isConfirmed(status)) return undefined;
    try {
      await updateAccount(account_id, name, data);
      return undefined;
    } catch (error) {
      // The account already exists at this point, so a failed upload is reported and returned as a
      // banner instead of failing the whole process.
      reportFailure(error);
      const { data: refusal } = error as Partial<FundingRequestError>;
      return getErrorBanner([formatErrorMessage(refusal?.code, refusal?.message_params)]);
    }
  }

  async function finishChallenge({ status, result, isUnknown = false }: MfaOutcome) {
    const statement = challenge?.statement;
    // Runs for failures as well, because an unknown outcome may still have added an account that
    // cached lists don't contain.
    changeCache({ type: CacheActionType.REMOVE, payload: { keys: BANK_ACCOUNT_CACHE_KEYS } });
    if (status !== MfaChallengeStatus.Passed || !result) {
      setChallenge(undefined);
      // A passed challenge without an account counts as unknown, so it gives `onFailed(true)`,
      // whereas a refusal by the back end gives `onFailed(false)`.
      return onFailed(isUnknown || status === MfaChallengeStatus.Passed);
    }
    // The challenge is cleared only after the upload, so `isRunning` stays true until then.
    const errorBanner = statement && (await sendStatement(result, statement));
    setChallenge(undefined);
    onAdded(result);
    // The error banner is shown after the navigation, so that it stays visible on the next page.
    if (errorBanner)
      showBanner({
        type: BannerActionType.ADD_BANNER,
        payload: { id: UPLOAD_BANNER_ID, type: BannerType.Error, contentDeprecated: errorBanner },
      });
    return undefined;
  }

  useBAPCreationMFAStatus({ challengeId: challenge?.operationId, onEnd: (outcome) => void finishChallenge(outcome) });

  // The setters passed to the dialog update only an existing challenge. If the user cancels while
  // the page is still opening, the late operation ID can't bring the challenge back.
  return {
    /** Rejects if the back end refuses the account. */
    start: async (body: BankAccountCreate, statement: StatementUpload) =>
      setChallenge({ statement, data: await initBankAccountsRar(body) }),
    isRunning: !!challenge,
    modal: (
      <MFAChallengeModal
        showModal={!!challenge?.data?.redirect_uri}
        onClose={() => setChallenge(undefined)}
        challengeData={challenge?.data}
        setOperationId={(operationId) => setChallenge((current) => current && { ...current, operationId })}
        setChallengeData={(data) => setChallenge((current) => current && { ...current, data })}
      />
    ),
  };
}
export type MfaChallenge = Pick<ReturnType<typeof useMfaChallenge>, 'start' | 'isRunning'>;
