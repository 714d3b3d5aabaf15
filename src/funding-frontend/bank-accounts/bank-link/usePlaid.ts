/*
 * Drives one bank-linking session after another. A link token is loaded or taken from the caller,
 * Plaid's outcome arrives through `onPlaidSuccess` or `onPlaidExit`, and both end in `finishRun`,
 * which raises a counter that the token loader depends on. After a success the chosen accounts are
 * created, and the result becomes a banner, analytics events and one of the caller's callbacks.
 * Renewing an expired login skips the creation step.
 */
import { useState } from 'react';
import { useLocale } from '~/design-system';
import { BannerType } from '~/design-system/funding';
import { isClientError, useLoadData } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { type FundingRequestError } from '../../core/api/AjaxHandler';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useLogger } from '../../core/logging/useLogger';
import { CardProfileBannerContentType as Banner } from '../card-profiles/bannerCatalogue';
import { bannerMessages } from '../card-profiles/bannerMessages';
import { type MessageParameters } from '../card-profiles/CardProfileBannerContent';
import { useShowPredefinedBanner } from '../card-profiles/useShowPredefinedBanner';
import { createBankAccountMessages } from '../create/createBankAccountMessages';
import { type BankAccount, BankAccountStatus } from '../records/bankAccount';
import { getBankAccountDisplayName } from '../records/bankAccountRules';
import { type FeatureType, type TransferType } from '../records/featureTypes';
import { useBankAccounts } from '../records/useBankAccounts';
import { getBannerFeatureType, getLinkTokenRequestData } from './bankLink';
import { usePlaid as useLinkTokens } from './plaidApi';

type Options = {
  /** Existing link token. If set, no new token is requested. */
  storedToken?: string | null;
  /** Whether the user is returning from the bank's OAuth page. */
  isOAuthFlow?: boolean;
  /** Called when the app starts or stops creating the linked bank accounts. */
  onInProgressChange?: (isInProgress: boolean) => void;
  /** Called with the new bank accounts, or with undefined after an expired bank login has been renewed. */
  onSuccessCallback?: (accounts?: BankAccount[]) => void;
  /**
   * Called when the user leaves Plaid, with or without an error, and also when Plaid succeeds but
   * no account gets created.
   */
  onExitCallback?: () => void;
  /**
   * Feature passed along with the banners from `showBanner`; the one about unverified accounts
   * goes by `transferType` instead.
   */
  featureType?: FeatureType;
  /**
   * Flow in which the accounts are linked. Determines the message about unverified accounts, because only deposits and
   * withdrawals request a bank statement in the next step.
   */
  transferType?: TransferType;
  /** ID of the expired bank login to renew. */
  itemId?: string;
};

type LinkedAccount = { id: string; type?: string };

/** Banners for specific error codes. */
const bannersByErrorCode: Partial<Record<string, Banner>> = {
  1200: Banner.PLAID_UNREGISTERED_ROUTING_NUMBER,
  1203: Banner.BANK_ACCOUNT_UNVERIFIED,
  1204: Banner.PLAID_INVALID_ACCOUNT_TYPE,
  1208: Banner.PLAID_ACCESS_NOT_GRANTED,
  1209: Banner.PLAID_BANK_BLACKLISTED,
};

/**
 * Turns the code into a string first, so that 1203 and '1203' find the same entry. Code 1201
 * depends on Plaid's own code: NO_AUTH_ACCOUNTS gives the account type banner, any other detail
 * gives undefined. Undefined makes `createAccounts` fall back to general error handling.
 */
function getPlaidErrorBanner({ code, message_params: details }: FundingRequestError['data'] & object) {
  if (String(code) === '1201' && details?.error_code === 'NO_AUTH_ACCOUNTS') return Banner.PLAID_INVALID_ACCOUNT_TYPE;
  return bannersByErrorCode[String(code)];
}

const isEVerified = ({ status }: BankAccount) => status === BankAccountStatus.E_VERIFIED;

/** Manages the Plaid session and creates the linked bank accounts. Each session needs a new token. */
export function usePlaid({
  storedToken,
  isOAuthFlow = false,
  onInProgressChange,
  onSuccessCallback,
  onExitCallback,
  featureType,
  transferType,
  itemId,
}: Options) {
  const { track } = useAnalytics();
  const { logError } = useLogger();
  const { lang } = useLocale();
  const { displayErrorMessage, reportFailure, withErrorHandling } = useErrorHandling();
  const { createPlaidAccount } = useBankAccounts();
  const { createLinkToken } = useLinkTokens();
  const showCatalogueBanner = useShowPredefinedBanner();
  const showBanner = (kind: Banner, parameters?: readonly MessageParameters[]) => {
    const feature = kind === Banner.BANK_ACCOUNT_UNVERIFIED ? getBannerFeatureType(transferType) : featureType;
    showCatalogueBanner(kind, { feature, parameters });
  };

  // Number of finished sessions. Only its change matters: as a dependency of the loader below, it
  // triggers the next token load.
  const [run, setRun] = useState(0);
  // A returning OAuth session doesn't request a token, even if `storedToken` is missing; the
  // loaded value is then null.
  const hasExternalToken = !!storedToken || isOAuthFlow;
  const {
    data: linkToken,
    failed: hasTokenFailed,
    retry: retryToken,
  } = useLoadData<string | null | undefined>(
    async () =>
      hasExternalToken ? (storedToken ?? null) : withErrorHandling(createLinkToken(getLinkTokenRequestData(itemId))),
    [run, storedToken, isOAuthFlow],
  );

  const finishRun = () => {
    onInProgressChange?.(false);
    // The updater form counts from the latest state, because this may run from an older render
    // after `createAccounts` has been awaited.
    setRun((last) => last + 1);
  };

  // Expects at least one account, which `onPlaidSuccess` checks, since `every` is true for an
  // empty list and would lead to the plural banner. Two verified accounts give
  // BANK_ACCOUNTS_VERIFIED; one unverified among them is enough for BANK_ACCOUNT_UNVERIFIED.
  function showNewAccountsBanner(accounts: readonly BankAccount[]) {
    const [first] = accounts;
    if (!accounts.every(isEVerified)) showBanner(Banner.BANK_ACCOUNT_UNVERIFIED);
    else if (first && accounts.length === 1) {
      // The banner looks up values by message ID, so the header and the account list each need an
      // entry with the account name.
      const parameters = [{ accountName: getBankAccountDisplayName(first) }] as const;
      const { bankAccountEVerifiedMessageHeader, bankAccountEVerifiedMessageAccountList } = bannerMessages;
      showBanner(
        Banner.BANK_ACCOUNT_VERIFIED,
        [bankAccountEVerifiedMessageHeader, bankAccountEVerifiedMessageAccountList].map((message) => ({
          message,
          parameters,
        })),
      );
    } else showBanner(Banner.BANK_ACCOUNTS_VERIFIED);
  }

  /** If the request fails, displays the error and resolves to undefined. */
  async function createAccounts(
    publicToken: string,
    institutionId: string | undefined,
    chosen: readonly LinkedAccount[],
  ) {
    try {
      return await createPlaidAccount(chosen, institutionId, publicToken);
    } catch (error) {
      const data = (error as Partial<FundingRequestError>).data ?? {};
      void track(events.BANK_ACCOUNT_CREATE_ERROR, undefined, {
        errorCode: data.code,
        plaidErrorCode: data.message_params?.error_code,
        isOAuthFlow,
        institutionId,
      });
      // Goes from specific to general: a known code gets its banner, another client error goes
      // through the shared handling, and the rest is reported and shown as an unknown error. The
      // rejection is caught again so that `onPlaidSuccess` can still finish the session.
      const banner = getPlaidErrorBanner(data);
      if (banner) showBanner(banner);
      else if (isClientError(error)) await withErrorHandling(Promise.reject(error)).catch(() => undefined);
      else {
        reportFailure(error);
        displayErrorMessage(
          lang(createBankAccountMessages.unknownDescription),
          lang(createBankAccountMessages.unknownTitle),
        );
      }
      return undefined;
    }
  }

  async function onPlaidSuccess(
    publicToken: string,
    institutionId: string | undefined,
    chosen: readonly LinkedAccount[],
    updateMode: boolean,
  ) {
    onInProgressChange?.(true);
    if (updateMode) {
      onSuccessCallback?.();
      void track(events.BANK_ACCOUNT_PLAID_TOKEN_REFRESHED, undefined, { isOAuthFlow, institutionId });
      showCatalogueBanner(Banner.PLAID_TOKEN_REFRESHED, { type: BannerType.Information });
      return finishRun();
    }
    void track(events.BANK_ACCOUNT_PLAID_SUCCESS, undefined, { isOAuthFlow, institutionId, updateMode });
    const accounts = await createAccounts(publicToken, institutionId, chosen);
    // Undefined from a failed request and an empty list take the same way out through
    // `onExitCallback`.
    if (accounts?.length) {
      void track(events.BANK_ACCOUNT_CREATE_SUCCESS, undefined, {
        containsNotVerifiedAccount: !accounts.every(isEVerified),
        accountCreated: accounts.length,
        institutionId,
        updateMode,
      });
      showNewAccountsBanner(accounts);
      onSuccessCallback?.(accounts);
    } else onExitCallback?.();
    return finishRun();
  }

  async function onPlaidExit(error: object | null, errorCode?: string, errorType?: string, metadata?: object) {
    // Closing Plaid without an error isn't logged, but still notifies the caller and starts the
    // next run.
    if (error) {
      logError(events.BANK_ACCOUNT_PLAID_ERROR, { error, metadata, isOAuthFlow });
      void track(events.BANK_ACCOUNT_PLAID_ERROR, undefined, { errorType, errorCode, isOAuthFlow });
    }
    onExitCallback?.();
    finishRun();
  }

  // Turns undefined into null, so callers test for one empty value and use `hasTokenFailed` to
  // tell a failure from a token that isn't there yet.
  return { linkToken: linkToken ?? null, hasTokenFailed, retryToken, onPlaidSuccess, onPlaidExit };
}
