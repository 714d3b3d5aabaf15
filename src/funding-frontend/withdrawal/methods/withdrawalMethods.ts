/*
 * Describes each withdrawal method as data: its destination, fee, available amount, request,
 * tracking events and page details. The steps look up an entry with `withdrawalMethod` and follow
 * its settings instead of branching on the method name. The card methods and three of the bank
 * transfers extend the shared `card` and `bank` defaults. The functions in an entry receive the
 * draft and only read it; request builders return a path and a body, and sending them is left to
 * the caller.
 */
import type Big from 'big.js';
import { getBankAccountDisplayName } from '../../bank-accounts/records/bankAccountRules';
import { isCryptoAccount, TradingAccountDiscriminator } from '../../core/accounts/FundingTradingAccount';
import { type TransferMethod } from '../../core/accounts/TransferMethod';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage } from '../../translations';
import { type LeaveButtonConfig, PrintID } from '../../ui-kit/CompletePageButtons';
import {
  calculateAvailableWithdrawalAmount,
  getAvailableFunds,
  getAvailableMargin,
  getBalance,
} from '../rules/availableAmount';
import { filterCards, filterNuveiAccounts } from '../../payment-methods/card-payment/cardRules';
import { type WithdrawalCard, type WithdrawalDraft, type WithdrawalRequest } from './WithdrawalDraft';

/** Withdrawal method names in fee requests. */
export const FeeTransferMethod = {
  Braintree: 'braintree',
  Bank: 'bank',
  Paypal: 'paypal',
  Spreedly: 'spreedly',
  Check: 'check',
  DBSFast: 'dbs_fast',
  CardRefund: 'card_refund',
  Nuvei: 'nuvei',
} as const;
export type FeeTransferMethod = (typeof FeeTransferMethod)[keyof typeof FeeTransferMethod];

/**
 * Settings for methods that pay out to a card. The card steps read them with a non-null assertion,
 * so an entry with the destination "card" has to include them, although the type doesn't enforce
 * it.
 */
type CardWithdrawalOptions = {
  /**
   * Endpoint for the card list. The response must contain `accounts`; without it, loading counts
   * as failed.
   */
  path: string;
  /**
   * Reduces the loaded cards to those offered to the user. `currency` is the currency of the
   * trading account.
   */
  filterCards: (cards: WithdrawalCard[], currency: string) => WithdrawalCard[];
  /** Endpoint for the amount that can still be withdrawn to the card, if the card list doesn't include it. */
  detailsPath?: string;
  /** When to load the user's card profiles. "ifEnabled" loads them only if the division requires verified cards. */
  loadsProfiles: 'always' | 'ifEnabled' | 'ifEnabledAndNotLoaded';
  fetchesFeeWhileUnverified: boolean;
  /** Whether to warn again that the selected card is unverified when the user returns to the amount page. */
  warnsOnReturn: boolean;
  /** Whether the verification step stays open until a scanned card has been confirmed. */
  staysUntilConfirmed?: boolean;
  /** Whether cancelling the verification keeps the selected account and method. */
  cancelKeepsParameters?: boolean;
};

export type WithdrawalMethod = {
  /** Navigation bar title in the app. */
  title: FundingMessage;
  /**
   * With "none", there is nothing to select and the request has no `destination_account`, as for
   * `check` and `debit_adjustment`.
   */
  destination: 'bank' | 'card' | 'paypal' | 'none';
  /** Whether the user has to upload a bank statement if the bank account isn't known to belong to them. */
  checksOwnership?: boolean;
  /** If omitted, the withdrawal is free. */
  fee?: {
    code: FeeTransferMethod;
    /**
     * "destination" for the card methods and the transfers based on `bank`, "source" for
     * `dbs_fast`, `check` and `paypal`.
     */
    feeAccount: 'source' | 'destination';
    field: 'amount' | 'domestic_amount';
    /**
     * Whether to use the default error handling if the fee can't be loaded. Otherwise, only a retry button is shown.
     */
    showsErrorBanner?: boolean;
  };
  /** Returns the available amount before pending funds are subtracted. */
  getAvailableAmount: (draft: WithdrawalDraft) => Big;
  /**
   * On in the shared `card` defaults; `braintree` turns it off again.
   */
  ignoresFundsInFlight?: boolean;
  cards?: CardWithdrawalOptions;
  /** Returns the destination name for the summary. */
  getPayeeName: (draft: WithdrawalDraft) => string;
  /**
   * Takes a complete withdrawal, so the amount and fee are known to be set. The other functions
   * work on a draft, in which the amount, card or bank account may still be missing.
   */
  buildRequest: (withdrawal: WithdrawalRequest) => { path: string; body: object };
  events: {
    details?: string;
    confirm?: string;
    /** Event that is tracked before the withdrawal request is sent. */
    sent?: string;
    cancelled?: string;
    completed: string;
    again: string;
  };
  gtmMethod: string;
  printId?: PrintID;
  /** Whether to keep the user's selections when they go back from the confirmation page. */
  keepsChoice?: boolean;
  /** Whether the user can retry immediately after the withdrawal is rejected. */
  retryAfterRefusal?: boolean;
  /** Back button behaviour on the amount page. */
  back?: { resets?: boolean; clearsBanners?: boolean };
  /** Back button label on the confirmation page. */
  changeLabel?: FundingMessage;
  /** Messages on the amount page. */
  notices: { vendor?: boolean; fastLimit?: boolean; instant?: boolean; disclaimer?: 'plain' | 'paypal' };
  leaveButton?: LeaveButtonConfig & { isSilent?: boolean };
  testIDs: { continue?: string; back?: string; change?: string };
};

const labels = commonMessages.paymentMethods.method;

/**
 * Sends the amount as text, so 12.5 becomes "12.5". The currency is that of the trading account
 * the money comes from, whatever the destination is.
 */
const getAmountAndCurrency = ({ amount, account }: WithdrawalRequest) => ({
  amount: String(amount),
  currency: account.currency,
});
/**
 * The usual way to identify the source account. `dbs_fast`, and `braintree` for crypto accounts,
 * send `display_account_id` under another key instead.
 */
const getSourceAccount = ({ account }: WithdrawalDraft) => ({ id: String(account.account_id) });

/**
 * Takes the path when the table is created and the withdrawal when the request is due. The card's
 * ID is passed on unchanged, while the ID of the trading account is converted to a string. A card
 * must have been selected by then.
 */
const createCardRequestBuilder =
  (path: string): WithdrawalMethod['buildRequest'] =>
  (withdrawal) => ({
    path,
    body: {
      ...getAmountAndCurrency(withdrawal),
      destination_account: { id: withdrawal.card?.account_id },
      source_account: getSourceAccount(withdrawal),
    },
  });

/**
 * Has a fixed path, because the three methods that extend `bank` share it. Their request bodies
 * have the same shape and don't name the method. A bank account must have been selected.
 */
const buildBankRequest: WithdrawalMethod['buildRequest'] = (withdrawal) => ({
  path: 'api/v2/bank/withdrawals',
  body: {
    ...getAmountAndCurrency(withdrawal),
    destination_account: { id: String(withdrawal.bankAccount?.account_id) },
    source_account: getSourceAccount(withdrawal),
  },
});

/**
 * For methods without a destination: the body names only the amount, the currency and the source
 * account.
 */
const createRequestBuilder =
  (path: string): WithdrawalMethod['buildRequest'] =>
  (withdrawal) => ({
    path,
    body: { ...getAmountAndCurrency(withdrawal), source_account: getSourceAccount(withdrawal) },
  });

/**
 * Returns an empty text while no card is selected, so that callers get a string at any stage of
 * the draft.
 */
const getCardPayeeName = ({ card }: WithdrawalDraft) => card?.card_number ?? '';
const getBankPayeeName = ({ bankAccount }: WithdrawalDraft) =>
  bankAccount ? getBankAccountDisplayName(bankAccount) : '';

/**
 * Common test IDs. Entries spread them and then override single buttons, so the overrides must
 * come after the spread.
 */
const detailsButtonTestIds = {
  continue: 'submitWithdrawalButton',
  back: 'cancelWithdrawalButton',
  change: 'changeWithdrawalButton',
};

/**
 * Defaults for card methods. Each entry still has to add `buildRequest`, `events` and `gtmMethod`,
 * which the table's type requires, as well as `cards`. `satisfies` checks the values but keeps the
 * properties non-optional; with a type annotation of `Partial<WithdrawalMethod>`, the spread
 * entries would no longer fulfil the full type.
 */
const card = {
  destination: 'card',
  title: labels.creditCard,
  // Combines the account's available funds with the allowance of the selected card. The allowance
  // is undefined as long as no card is selected.
  getAvailableAmount: (draft) =>
    calculateAvailableWithdrawalAmount(getAvailableFunds(draft.account), draft.card?.allowance),
  ignoresFundsInFlight: true,
  getPayeeName: getCardPayeeName,
  notices: { vendor: true, instant: true, disclaimer: 'plain' },
  testIDs: detailsButtonTestIds,
} satisfies Partial<WithdrawalMethod>;

/**
 * Defaults for the wire, domestic and international transfers. Spreading is shallow: a nested
 * object in an entry replaces the one here completely. That is why `domestic_bank_transfer`
 * spreads `bank.fee` before changing `field`; otherwise it would lose `code` and `feeAccount`.
 */
const bank = {
  destination: 'bank',
  checksOwnership: true,
  fee: { code: FeeTransferMethod.Bank, feeAccount: 'destination', field: 'amount' },
  getAvailableAmount: ({ account }) => getAvailableFunds(account),
  getPayeeName: getBankPayeeName,
  buildRequest: buildBankRequest,
  events: {
    details: events.WITHDRAW_BANK,
    confirm: events.WITHDRAW_BANK_CONFIRM_SCREEN,
    completed: events.WITHDRAW_BANK_COMPLETED,
    again: events.WIRE_WITHDRAW_AGAIN,
  },
  gtmMethod: GTM.METHOD_WIRE,
  printId: PrintID.bankWithdrawalSummary,
  notices: { instant: true, disclaimer: 'plain' },
  testIDs: { ...detailsButtonTestIds, continue: 'submitBankWithdrawalButton', back: 'cancelWithdrawalAmount' },
} satisfies Partial<WithdrawalMethod>;

/** All withdrawal methods. Unlisted methods are never offered. */
export const withdrawalMethods: { readonly [method in TransferMethod]?: WithdrawalMethod } = {
  wire: { ...bank, title: labels.wireTransfer },
  domestic_bank_transfer: {
    ...bank,
    title: labels.domesticBankTransfer,
    fee: { ...bank.fee, field: 'domestic_amount' },
  },
  international_bank_transfer: { ...bank, title: labels.internationalBankTransfer },

  dbs_fast: {
    title: labels.DBSFast,
    destination: 'bank',
    fee: { code: FeeTransferMethod.DBSFast, feeAccount: 'source', field: 'amount', showsErrorBanner: true },
    // Based on the balance, whereas the transfers that extend `bank` use the available funds.
    getAvailableAmount: ({ account }) => getBalance(account),
    getPayeeName: getBankPayeeName,
    // Identifies the source account by its display ID, and the account's discriminator decides the
    // key. A display ID of 7100004 is sent as `{ account_login: 7100004 }` for `TORVEK_ONE` and as
    // `{ ng_account_id: 7100004 }` for other accounts. The destination is a bank account, as in
    // `buildBankRequest`.
    buildRequest: (withdrawal) => {
      const { display_account_id: number, discriminator } = withdrawal.account;
      const isTorvekOne = discriminator === TradingAccountDiscriminator.TORVEK_ONE;
      return {
        path: 'api/v1/fast/withdrawal',
        body: {
          ...getAmountAndCurrency(withdrawal),
          destination_account: { id: String(withdrawal.bankAccount?.account_id) },
          source_account: isTorvekOne ? { account_login: number } : { ng_account_id: number },
        },
      };
    },
    events: {
      details: events.FAST_GIRO_WITHDRAWAL,
      confirm: events.FAST_GIRO_WITHDRAWAL_CONFIRM_SCREEN,
      completed: events.FAST_GIRO_WITHDRAWAL_COMPLETED,
      again: events.FAST_GIRO_WITHDRAW_AGAIN,
    },
    gtmMethod: GTM.METHOD_FAST_GIRO,
    retryAfterRefusal: true,
    back: { resets: true },
    notices: { instant: true, fastLimit: true },
    leaveButton: { testID: 'redirectToMyAccountButton' },
    testIDs: { change: detailsButtonTestIds.change },
  },

  check: {
    title: labels.check,
    destination: 'none',
    fee: { code: FeeTransferMethod.Check, feeAccount: 'source', field: 'amount' },
    getAvailableAmount: ({ account }) => getAvailableFunds(account),
    // A check has no destination account to name, so the summary shows the label of the method.
    getPayeeName: ({ method }) => method.label,
    buildRequest: createRequestBuilder('api/v1/check/withdrawal'),
    events: {
      details: events.CHECK_WITHDRAWAL,
      confirm: events.CHECK_WITHDRAWAL_CONFIRM_SCREEN,
      completed: events.CHECK_WITHDRAWAL_COMPLETED,
      again: events.CHECK_WITHDRAW_AGAIN,
    },
    gtmMethod: GTM.METHOD_CHECK,
    printId: PrintID.checkWithdrawalSummary,
    notices: { instant: true, disclaimer: 'plain' },
    testIDs: { ...detailsButtonTestIds, continue: 'submitCheckWithdrawalButton', back: 'cancelWithdrawalAmount' },
  },

  paypal: {
    title: labels.paypal,
    destination: 'paypal',
    fee: { code: FeeTransferMethod.Paypal, feeAccount: 'source', field: 'amount' },
    // Starts from the available margin. The second argument, which is the card's allowance for
    // card methods, is the method's `maxDepositAmount` here.
    getAvailableAmount: ({ account, method }) =>
      calculateAvailableWithdrawalAmount(getAvailableMargin(account), method.maxDepositAmount),
    getPayeeName: ({ paypal }) => paypal?.email ?? '',
    buildRequest: (withdrawal) => {
      // A saved account is sent by ID: 42 becomes `{ id: "42" }`. With ID 0, the e-mail address
      // identifies the account and is sent with the currency of the trading account, not the one
      // stored in `paypal`. The default of 0 makes a missing selection take the second path as
      // well.
      const { id = 0, email } = withdrawal.paypal ?? {};
      return {
        path: 'api/v1/paypal/withdrawal',
        body: {
          ...getAmountAndCurrency(withdrawal),
          destination_account: id > 0 ? { id: String(id) } : { email, currency: withdrawal.account.currency },
          source_account: getSourceAccount(withdrawal),
        },
      };
    },
    events: {
      details: events.WITHDRAW_PAYPAL,
      confirm: events.WITHDRAWAL_PAYPAL_CONFIRM_SCREEN,
      completed: events.WITHDRAW_PAYPAL_COMPLETED,
      again: events.WITHDRAW_PAYPAL_AGAIN,
    },
    gtmMethod: GTM.METHOD_PAYPAL,
    printId: PrintID.paypalWithdrawalSummary,
    keepsChoice: true,
    back: { clearsBanners: true },
    notices: { instant: true, disclaimer: 'paypal' },
    testIDs: detailsButtonTestIds,
  },

  debit_adjustment: {
    title: labels.gameWithdrawal,
    destination: 'none',
    // Uses the margin without a further limit. As the entry has no `fee`, this withdrawal is free.
    getAvailableAmount: ({ account }) => getAvailableMargin(account),
    // Always displayed in English, although translations exist.
    getPayeeName: () => labels.gameWithdrawal.defaultMessage,
    buildRequest: createRequestBuilder('api/v1/game/withdrawal'),
    events: { completed: events.WITHDRAWAL_GAME_COMPLETED, again: events.WITHDRAWAL_GAME_AGAIN },
    gtmMethod: GTM.METHOD_GAME,
    changeLabel: commonMessages.edit,
    notices: { disclaimer: 'plain' },
    leaveButton: { label: commonMessages.myAccount, isSilent: true },
    testIDs: {},
  },

  braintree: {
    ...card,
    title: labels.creditCard_kc,
    fee: { code: FeeTransferMethod.Braintree, feeAccount: 'destination', field: 'amount' },
    ignoresFundsInFlight: false,
    cards: {
      path: 'api/v1/braintree/cards',
      // Offers the cards as they are loaded, regardless of currency. The other card methods use a
      // filter from the card rules.
      filterCards: (cards) => cards,
      detailsPath: 'api/v1/braintree/details',
      loadsProfiles: 'always',
      fetchesFeeWhileUnverified: false,
      warnsOnReturn: true,
      staysUntilConfirmed: true,
      cancelKeepsParameters: true,
    },
    buildRequest: (withdrawal) => {
      // Starts from the common card request, so that amount, currency and destination stay the
      // same for all accounts. Only the source account differs for crypto accounts.
      const { path, body } = createCardRequestBuilder('api/v2/braintree/withdrawals')(withdrawal);
      const { account } = withdrawal;
      if (!isCryptoAccount(account)) return { path, body };
      // `source_account` has to follow the spread, because the later property wins. The
      // replacement contains only `account_login`; the `id` from the common request is dropped.
      return { path, body: { ...body, source_account: { account_login: account.display_account_id } } };
    },
    events: {
      details: events.WITHDRAW_BRAINTREE,
      completed: events.WITHDRAW_BRAINTREE_COMPLETED,
      again: events.CC_WITHDRAW_AGAIN,
    },
    gtmMethod: GTM.METHOD_BRAINTREE,
    printId: PrintID.cardWithdrawalSummary,
    back: { clearsBanners: true },
  },

  spreedly: {
    ...card,
    fee: { code: FeeTransferMethod.Spreedly, feeAccount: 'destination', field: 'amount' },
    cards: {
      path: 'api/v1/spreedly/cards',
      filterCards,
      loadsProfiles: 'ifEnabledAndNotLoaded',
      fetchesFeeWhileUnverified: true,
      warnsOnReturn: false,
    },
    buildRequest: createCardRequestBuilder('api/v1/spreedly/withdrawal'),
    events: {
      details: events.SPREEDLY_WITHDRAW,
      completed: events.SPREEDLY_WITHDRAW_COMPLETED,
      again: events.CC_WITHDRAW_AGAIN,
    },
    gtmMethod: GTM.METHOD_SPREEDLY,
    printId: PrintID.spreedlyWithdrawalSummary,
  },

  card_refund: {
    ...card,
    fee: { code: FeeTransferMethod.CardRefund, feeAccount: 'destination', field: 'amount' },
    cards: {
      path: 'api/v1/card_refund/cards',
      filterCards,
      loadsProfiles: 'ifEnabled',
      fetchesFeeWhileUnverified: true,
      warnsOnReturn: true,
    },
    buildRequest: createCardRequestBuilder('api/v1/card_refund/withdrawal'),
    events: {
      details: events.CARD_REFUND_WITHDRAW,
      completed: events.CARD_REFUND_WITHDRAW_COMPLETED,
      again: events.CC_WITHDRAW_AGAIN,
    },
    gtmMethod: GTM.METHOD_CARD_REFUND,
    printId: PrintID.cardRefundWithdrawalSummary,
    notices: { instant: true, disclaimer: 'plain' },
  },

  nuvei: {
    ...card,
    fee: { code: FeeTransferMethod.Nuvei, feeAccount: 'destination', field: 'amount' },
    cards: {
      path: 'api/v1/nuvei/withdrawal-accounts/cards',
      filterCards: filterNuveiAccounts,
      loadsProfiles: 'ifEnabledAndNotLoaded',
      fetchesFeeWhileUnverified: true,
      warnsOnReturn: false,
    },
    buildRequest: createCardRequestBuilder('api/v1/nuvei/withdrawal'),
    events: {
      details: events.NUVEI_WITHDRAW,
      sent: events.NUVEI_WITHDRAW_CONFIRMED,
      cancelled: events.NUVEI_WITHDRAW_CANCELLED,
      completed: events.NUVEI_WITHDRAW_COMPLETED,
      again: events.CC_WITHDRAW_AGAIN,
    },
    gtmMethod: GTM.METHOD_NUVEI,
    printId: PrintID.spreedlyWithdrawalSummary,
  },
};

/** Returns the configuration of a withdrawal method. Throws an error if there is none. */
export function withdrawalMethod(name: TransferMethod): WithdrawalMethod {
  // The table is partial, so a valid `TransferMethod` may have no entry. Callers destructure the
  // result directly; throwing here names the method instead of letting them fail on undefined.
  const method = withdrawalMethods[name];
  if (!method) throw new Error(`There is no withdrawal method "${name}"`);
  return method;
}
