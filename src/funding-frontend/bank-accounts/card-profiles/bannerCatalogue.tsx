import { type ReactNode } from 'react';
import { BannerType } from '~/design-system/funding';
import { DEPOSIT_PATH, WITHDRAW_PATH } from '../../core/settings/constants';
import { type FundingMessage } from '../../translations';
import { BANNER_ID as BANK_LINK_BANNER_ID } from '../bank-link/bankLink';
import { BANNER_ID as BANK_ACCOUNT_BANNER_ID } from '../records/bankAccount';
import { FeatureType } from '../records/featureTypes';
import { BANNER_ID as UPLOAD_BANNER_ID } from '../upload/bannerId';
import { RepeatTransactionBannerActionLink } from './bannerLinks';
import { bannerMessages as texts } from './bannerMessages';
import { BANNER_ID as CARD_BANNER_ID } from './cardProfile';

export const CardProfileBannerContentType = {
  SUCCESS_WITH_REDIRECT: 'success_with_redirect',
  SUCCESS: 'success',
  ALREADY_VERIFIED: 'already_verified',
  UNCONFIRMED: 'unconfirmed',
  DUPLICATED: 'duplicated',
  VERIFICATION_NEEDED: 'verification_needed',
  INCOMPLETE_CARD_SCAN: 'incomplete_card_scan',
  BANK_ACCOUNT_VERIFIED: 'bank_account_verified',
  BANK_ACCOUNTS_VERIFIED: 'bank_accounts_verified',
  BANK_ACCOUNT_ADDED: 'bank_account_added',
  BANK_ACCOUNT_UNVERIFIED: 'bank_account_unverified',
  PLAID_UNREGISTERED_ROUTING_NUMBER: 'plaid_unregistered_routing_number',
  PLAID_INVALID_ACCOUNT_TYPE: 'plaid_invalid_account_type',
  PLAID_BANK_BLACKLISTED: 'plaid_bank_blacklisted',
  PLAID_ACCESS_NOT_GRANTED: 'plaid_access_not_granted',
  PLAID_TOKEN_REFRESH_REQUIRED: 'plaid_token_refresh_required',
  PLAID_TOKEN_REFRESHED: 'plaid_token_refreshed',
  BANK_DOCUMENT_UPLOADED: 'bank_document_uploaded',
  BANK_ACCOUNT_ACH_PLAID_INFO: 'BANK_ACCOUNT_ACH_PLAID_INFO',
} as const;
export type CardProfileBannerContentType =
  (typeof CardProfileBannerContentType)[keyof typeof CardProfileBannerContentType];

type BannerMessages = { headerMessage: FundingMessage; messages?: readonly FundingMessage[] };
type ByFeature<Value> = { [feature in FeatureType]?: Value };
type BannerConfig = {
  bannerType: BannerType;
  /** Banners with the same ID replace each other. */
  bannerId: string;
  /** Features without an entry fall back to the deposit messages. */
  messagesByFeature: ByFeature<BannerMessages> & { deposit: BannerMessages };
  contentFooterByFeature?: ByFeature<ReactNode>;
};

const createBannerMessages = (headerMessage: FundingMessage, ...messages: FundingMessage[]): BannerMessages =>
  messages.length > 0 ? { headerMessage, messages } : { headerMessage };

const createCardBannerConfig = (
  bannerType: BannerType,
  deposit: BannerMessages,
  withdrawal = deposit,
): BannerConfig => ({
  bannerType,
  bannerId: CARD_BANNER_ID,
  messagesByFeature: { deposit, withdrawal },
});
const createBankAccountBannerConfig = (
  bannerType: BannerType,
  deposit: BannerMessages,
  others: ByFeature<BannerMessages> = {},
): BannerConfig => ({
  bannerType,
  bannerId: BANK_ACCOUNT_BANNER_ID,
  messagesByFeature: { ...others, deposit },
});

const renderDepositLink = (bannerId: string) => (
  <RepeatTransactionBannerActionLink
    bannerId={bannerId}
    message={texts.cardProfileDepositFunds}
    redirectPath={DEPOSIT_PATH}
  />
);
const withdrawalLink = (
  <RepeatTransactionBannerActionLink
    bannerId={CARD_BANNER_ID}
    message={texts.cardProfileWithdrawFunds}
    redirectPath={WITHDRAW_PATH}
  />
);

const { Success, Alert, Error, Information } = BannerType;
const cardVerifiedBannerConfig = createCardBannerConfig(
  Success,
  createBannerMessages(texts.cardProfileMessageHeaderVerified, texts.cardProfileMessageVerified),
  createBannerMessages(texts.cardProfileMessageHeaderVerified, texts.cardProfileMessageVerifiedWithdrawal),
);
const depositLinksByFeature = { [FeatureType.BankAccount]: renderDepositLink(BANK_ACCOUNT_BANNER_ID) };
const createEVerificationError = (message: FundingMessage) =>
  createBannerMessages(texts.instantEVerificationErrorHeader, message);

export const contentTypeConfiguration: Readonly<Record<CardProfileBannerContentType, BannerConfig>> = {
  success_with_redirect: {
    ...cardVerifiedBannerConfig,
    contentFooterByFeature: { deposit: renderDepositLink(CARD_BANNER_ID), withdrawal: withdrawalLink },
  },
  success: cardVerifiedBannerConfig,
  already_verified: createCardBannerConfig(
    Alert,
    createBannerMessages(texts.cardProfileMessageHeaderScanError, texts.cardProfileMessageAlreadyVerified),
  ),
  unconfirmed: createCardBannerConfig(
    Error,
    createBannerMessages(texts.cardProfileMessageHeaderUnconfirmed, texts.cardProfileMessageUnconfirmed),
    createBannerMessages(texts.cardProfileMessageHeaderUnconfirmed, texts.cardProfileMessageUnconfirmedWithdrawal),
  ),
  duplicated: createCardBannerConfig(
    Error,
    createBannerMessages(texts.cardProfileMessageHeaderCardError, texts.cardProfileMessageDuplicated),
    createBannerMessages(texts.cardProfileMessageHeaderCardError, texts.cardProfileMessageDuplicatedWithdrawal),
  ),
  verification_needed: createCardBannerConfig(
    Error,
    createBannerMessages(texts.cardProfileMessageHeaderVerificationNeeded, texts.cardProfileMessageVerificationNeeded),
    createBannerMessages(
      texts.cardProfileMessageHeaderVerificationNeeded,
      texts.cardProfileMessageVerificationNeededWithdrawal,
    ),
  ),
  incomplete_card_scan: createCardBannerConfig(
    Alert,
    createBannerMessages(texts.cardProfileMessageHeaderIncompleteCardScan, texts.cardProfileMessageIncompleteCardScan),
  ),
  bank_account_verified: {
    ...createBankAccountBannerConfig(Success, createBannerMessages(texts.bankAccountEVerifiedMessageHeader), {
      bankAccount: createBannerMessages(
        texts.bankAccountEVerifiedMessageHeaderAccountList,
        texts.bankAccountEVerifiedMessageAccountList,
      ),
    }),
    contentFooterByFeature: depositLinksByFeature,
  },
  bank_accounts_verified: {
    ...createBankAccountBannerConfig(Success, createBannerMessages(texts.bankAccountsEVerifiedMessageHeader), {
      bankAccount: createBannerMessages(
        texts.bankAccountsEVerifiedMessageHeaderAccountList,
        texts.bankAccountsEVerifiedMessageAccountList,
      ),
    }),
    contentFooterByFeature: depositLinksByFeature,
  },
  bank_account_added: createBankAccountBannerConfig(
    Success,
    createBannerMessages(texts.bankAccountAddedWithNameMessageHeader),
  ),
  bank_account_unverified: createBankAccountBannerConfig(
    Alert,
    createEVerificationError(texts.instantEVerificationErrorMessageWithContinue),
    {
      bankAccount: createEVerificationError(texts.instantEVerificationErrorMessage),
    },
  ),
  plaid_unregistered_routing_number: createBankAccountBannerConfig(
    Error,
    createEVerificationError(texts.plaidRoutingNumberNotFoundMessage),
  ),
  plaid_invalid_account_type: createBankAccountBannerConfig(
    Error,
    createEVerificationError(texts.plaidInvalidBankAccountTypeMessage),
  ),
  plaid_bank_blacklisted: createBankAccountBannerConfig(
    Error,
    createEVerificationError(texts.plaidBankBlacklistedMessage),
  ),
  plaid_access_not_granted: createBankAccountBannerConfig(Error, createEVerificationError(texts.plaidAccessNotGranted)),
  plaid_token_refresh_required: {
    bannerType: Error,
    bannerId: BANK_LINK_BANNER_ID,
    messagesByFeature: { deposit: createBannerMessages(texts.plaidTokenExpiredHeader, texts.plaidTokenExpiredMessage) },
  },
  plaid_token_refreshed: {
    bannerType: Success,
    bannerId: BANK_LINK_BANNER_ID,
    messagesByFeature: { deposit: createBannerMessages(texts.plaidTokenRefreshed) },
  },
  bank_document_uploaded: {
    bannerType: Success,
    bannerId: UPLOAD_BANNER_ID,
    messagesByFeature: {
      deposit: createBannerMessages(texts.uploadBankDocumentHeader, texts.uploadBankStatementMessage),
    },
  },
  BANK_ACCOUNT_ACH_PLAID_INFO: createBankAccountBannerConfig(
    Information,
    createBannerMessages(texts.pleaseNote, texts.bankAccountPlaidAchInfoMessage),
  ),
};
