/*
 * Catalogues the transfer methods with their icons, labels, analytics events, processing times and
 * deposit steps, and defines their display order. Some times and extra lines are functions, which
 * a consumer calls with the account's conditions. The types for the order lists are derived from
 * the catalogue itself, so an entry's `deposit` and `withdrawal` properties decide which lists
 * must contain it. To add a method, add its entry first and then its place in the list for each
 * direction it supports.
 */
import { type ComponentType } from 'react';
import { FundingDivision } from '~/page-kit';
import { lazyComponent } from '~/platform/lazyComponent';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { events } from '../../core/analytics/events';
import { commonMessages } from '../../core/locales/commonMessages';
import { LoadingPage } from '../../core/pages/LoadingPage';
import { type FundingMessage, message } from '../../translations';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { type Duration } from './durations';
import { type MethodIconName } from './TransferMethodConfig';

/**
 * The `label` of an entry is a key of this object, whereas `titles` and `suffix` hold the messages
 * themselves.
 */
const labels = commonMessages.paymentMethods.method;
const { braintreeSuffix, nuveiSuffix } = commonMessages.paymentMethods;

export type TransferMethodConditions = {
  /**
   * Compared with KC and KCAN below. If it is undefined, neither matches and the general times
   * apply.
   */
  division?: number;
  /** Whether the account qualifies for an instant credit for part of an ACH deposit. */
  isAchAdvanceEnabled: boolean;
  /**
   * Makes PayPal deposits instant, whatever the division.
   */
  isOneStep: boolean;
};

/** Creates a component that loads a payment's steps on demand. */
const createLazyStep = (load: () => Promise<ComponentType<DepositStepProps>>) => lazyComponent(load, LoadingPage);

type DirectionDetails = {
  event: string;
  /**
   * A function is used where the time depends on the account. It may return a finished message
   * instead of a duration, as PayPal's does, so consumers have to handle both.
   */
  time: Duration | ((conditions: TransferMethodConditions) => Duration | FundingMessage);
  /**
   * Returns undefined if there is no line to show for these conditions.
   */
  extraLine?: (conditions: TransferMethodConditions) => FundingMessage | undefined;
  /** Whether to use the method's general name, even if the division has its own name for it. */
  hasPlainLabel?: boolean;
};

/**
 * `deposit` and `withdrawal` are present only for the directions that a method supports, so a
 * consumer must check for them before use.
 */
type TransferMethodDetails = {
  icon: MethodIconName;
  label: keyof typeof labels;
  /**
   * Tells `braintree` and `nuvei` apart, which share the same icon and label.
   */
  suffix?: FundingMessage;
  /** Navigation bar titles that differ from the general name. `title_kel` is the variant for division KEL. */
  titles?: Readonly<Record<string, FundingMessage>>;
  /**
   * `step` may be missing even where deposits are listed, as for `credit_card` and `plusdebit`.
   */
  deposit?: DirectionDetails & { step?: ComponentType<DepositStepProps> };
  withdrawal?: DirectionDetails;
};

/**
 * Leaves out the minimum, so `formatDuration` writes `upTo(5)` as "up to" 5 business days, not as
 * a range.
 */
const upTo = (max: number) => ({ max });
const createDayRange = (min: number, max: number) => ({ min, max });
const fewDays = createDayRange(1, 3);

const { KC, KCAN } = FundingDivision;

/**
 * Both conditions are needed for 0, which counts as instant. Division KC without the advance, or
 * another division with it, gets up to 5 business days.
 */
const getAchProcessingTime = ({ division, isAchAdvanceEnabled }: TransferMethodConditions) =>
  division === KC && isAchAdvanceEnabled ? 0 : upTo(5);

/**
 * `isOneStep` is tested first, so a one-step payment in division KCAN gives 0 and not the
 * division's message. Otherwise the result is a message, with a separate text for KCAN.
 */
export function getPaypalProcessingTime({ division, isOneStep }: TransferMethodConditions) {
  if (isOneStep) return 0;
  return message(division === KCAN ? 'transfer.paypal-timeToComplete__kcan' : 'transfer.paypal-timeToComplete');
}

/**
 * `satisfies` checks the entries but keeps their exact types, and `MethodWithDirection` needs
 * these to see which directions an entry has. With a type annotation here, both directions would
 * be optional everywhere and no method would count as supporting either.
 */
const methods = {
  payflow_ach: {
    icon: 'Ach',
    label: 'payflowACH',
    deposit: {
      event: events.DEPOSIT_PAYFLOW_ACH_SELECTED,
      time: getAchProcessingTime,
      step: createLazyStep(async () => (await import('../ach/PayflowACH')).PayflowACH),
      // Only the flag matters here, while the processing time also depends on the division.
      extraLine: ({ isAchAdvanceEnabled }) =>
        isAchAdvanceEnabled ? message('achInfoContainer.accessInfoDetails2') : undefined,
    },
  },
  spreedly: {
    icon: 'Card',
    label: 'creditCard',
    titles: { title: labels.creditCard, title_kel: labels.creditCard_kel, title_kc: labels.creditCard_kc },
    deposit: {
      event: events.DEPOSIT_SPREEDLY_SELECTED,
      time: 0,
      step: createLazyStep(async () => (await import('../hosted-cards/SpreedlyDeposit')).SpreedlyDeposit),
    },
    withdrawal: { event: events.WITHDRAWAL_SPREEDLY_SELECTED, time: fewDays },
  },
  dbs_paynow: {
    icon: 'PayNow',
    label: 'payNow',
    deposit: {
      event: events.DEPOSIT_PAYNOW_SELECTED,
      time: 1,
      step: createLazyStep(async () => (await import('../dbs/PayNow')).PayNow),
    },
  },
  dbs_fast: {
    icon: 'Internet',
    label: 'DBSFast',
    deposit: {
      event: events.DEPOSIT_DBS_FAST_SELECTED,
      time: 1,
      step: createLazyStep(async () => (await import('../dbs/DBSFast')).DBSFast),
    },
    withdrawal: { event: events.WITHDRAWAL_DBS_FAST_SELECTED, time: fewDays },
  },
  dbs_bill_payment: {
    icon: 'DBSBillPayment',
    label: 'DBSBillPayment',
    deposit: {
      event: events.DEPOSIT_DBS_BILL_PAYMENT_SELECTED,
      time: createDayRange(1, 2),
      step: createLazyStep(async () => (await import('../dbs/DBSBillPayment')).DBSBillPayment),
    },
  },
  wire: {
    icon: 'Bank',
    label: 'wireTransfer',
    deposit: {
      event: events.DEPOSIT_WIRE_SELECTED,
      time: createDayRange(1, 5),
      step: createLazyStep(async () => (await import('../bank-transfer/Bank')).Bank),
    },
    withdrawal: { event: events.WITHDRAWAL_WIRE_SELECTED, time: createDayRange(1, 5) },
  },
  check: {
    icon: 'Check',
    label: 'check',
    deposit: {
      event: events.DEPOSIT_CHECK_SELECTED,
      time: 7,
      step: createLazyStep(async () => (await import('../cheque/Check')).Check),
    },
    withdrawal: { event: events.WITHDRAWAL_CHECK_SELECTED, time: createDayRange(2, 6) },
  },
  credit_card: {
    icon: 'Card',
    label: 'creditCard',
    deposit: { event: events.DEPOSIT_INGENICO_SELECTED, time: 0 },
    withdrawal: { event: events.WITHDRAWAL_INGENICO_SELECTED, time: fewDays, hasPlainLabel: true },
  },
  braintree: {
    icon: 'Card',
    label: 'creditCard',
    suffix: braintreeSuffix,
    titles: { title: labels.creditCard_kc },
    deposit: {
      event: events.DEPOSIT_BRAINTREE_SELECTED,
      time: 0,
      step: createLazyStep(async () => (await import('../braintree/CreditCardDeposit')).CreditCardDeposit),
    },
    withdrawal: { event: events.WITHDRAWAL_BRAINTREE_SELECTED, time: fewDays },
  },
  paypal: {
    icon: 'PayPal',
    label: 'paypal',
    deposit: {
      event: events.DEPOSIT_PAYPAL_SELECTED,
      time: getPaypalProcessingTime,
      step: createLazyStep(async () => (await import('../paypal/PaypalDeposit')).PaypalDeposit),
      // Takes no conditions, so the line is the same for each account.
      extraLine: () => message('transfer.paypal-timeToComplete__without_instant'),
    },
    withdrawal: { event: events.WITHDRAWAL_PAYPAL_SELECTED, time: 1 },
  },
  plusdebit: {
    icon: 'PlusDebit',
    label: 'plusDebit',
    deposit: { event: events.DEPOSIT_PLUSDEBIT_SELECTED, time: upTo(2) },
    withdrawal: { event: events.WITHDRAWAL_PLUSDEBIT_SELECTED, time: createDayRange(1, 2) },
  },
  credit_adjustment: {
    icon: 'Game',
    label: 'game',
    deposit: {
      event: events.DEPOSIT_GAME_SELECTED,
      time: 0,
      step: createLazyStep(async () => (await import('../virtual-funds/GameDeposit')).GameDeposit),
    },
  },
  debit_adjustment: {
    icon: 'Game',
    label: 'gameWithdrawal',
    withdrawal: { event: events.WITHDRAWAL_GAME_SELECTED, time: 0 },
  },
  card_refund: {
    icon: 'Card',
    label: 'creditCard',
    withdrawal: { event: events.WITHDRAWAL_CARD_REFUND_SELECTED, time: fewDays },
  },
  domestic_bank_transfer: {
    icon: 'DomesticBankTransfer',
    label: 'domesticBankTransfer',
    withdrawal: { event: events.WITHDRAWAL_WIRE_SELECTED, time: fewDays },
  },
  international_bank_transfer: {
    icon: 'InternationalBankTransfer',
    label: 'internationalBankTransfer',
    withdrawal: { event: events.WITHDRAWAL_WIRE_SELECTED, time: createDayRange(1, 5) },
  },
  nuvei: {
    icon: 'Card',
    label: 'creditCard',
    suffix: nuveiSuffix,
    titles: {
      title: labels.creditCard_kc,
      title_kel: labels.creditCard_kel,
      title_kau: labels.creditCard_kau,
      title_kcan: labels.creditCard_kcan,
    },
    deposit: {
      event: events.DEPOSIT_NUVEI_SELECTED,
      time: 0,
      step: createLazyStep(async () => (await import('../hosted-cards/NuveiDeposit')).NuveiDeposit),
    },
    withdrawal: { event: events.WITHDRAWAL_NUVEI_SELECTED, time: fewDays },
  },
} satisfies Record<TransferMethod, TransferMethodDetails>;

/** All deposit and withdrawal methods. The navigation bar titles for withdrawals are in `withdrawalMethods`. */
export const transferMethods: Readonly<Record<TransferMethod, TransferMethodDetails>> = methods;

/**
 * These must match the property names in the catalogue, because the type below uses them as keys.
 */
type Direction = 'deposit' | 'withdrawal';
/** Payment methods that support deposits or withdrawals, depending on `Way`. */
type MethodWithDirection<Way extends Direction> = {
  /**
   * Maps each method to its own name if its entry has the direction, and to `never` if not. The
   * index at the end turns this into a union, from which `never` disappears. For `withdrawal`,
   * `debit_adjustment` stays and `payflow_ach` drops out.
   */
  [Name in TransferMethod]: (typeof methods)[Name] extends Record<Way, unknown> ? Name : never;
}[TransferMethod];

/**
 * If nothing is missing, `unknown` leaves the list's type as it is. Otherwise the list would need
 * a `lacks` property, which an array doesn't have, so the compile error names the missing method.
 * The brackets keep the condition from distributing over `never`, which would reject complete
 * lists. Duplicates in a list aren't detected.
 */
type MissingMethod<Name> = [Name] extends [never] ? unknown : { lacks: Name };

/** Defines the order of all payment methods for deposits or withdrawals. A missing method causes a compile error. */
const defineMethodOrder = <Way extends Direction, const List extends readonly MethodWithDirection<Way>[]>(
  _direction: Way,
  list: List & MissingMethod<Exclude<MethodWithDirection<Way>, List[number]>>,
): List => list;

const M = TransferMethod;

/** Payment methods in display order. */
export const methodOrder = {
  deposit: defineMethodOrder('deposit', [
    M.PayflowACH,
    M.Spreedly,
    M.DBSPayNow,
    M.DBSFast,
    M.DBSBillPayment,
    M.Wire,
    M.Check,
    M.Ingenico,
    M.Braintree,
    M.PayPal,
    M.PlusDebit,
    M.CreditAdjustment,
    M.Nuvei,
  ]),
  withdrawal: defineMethodOrder('withdrawal', [
    M.Braintree,
    M.Ingenico,
    M.Spreedly,
    M.DBSFast,
    M.Wire,
    M.Check,
    M.PayPal,
    M.PlusDebit,
    M.DebitAdjustment,
    M.CardRefund,
    M.DomesticBankTransfer,
    M.InternationalBankTransfer,
    M.Nuvei,
  ]),
};
