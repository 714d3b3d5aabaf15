import { type FundingMessage, message } from '../../translations';
import { commonMessages } from '../../core/locales/commonMessages';
import { type Duration } from '../../payment-methods/methods/durations';
import { type MethodIconName } from '../../payment-methods/methods/TransferMethodConfig';
import { type ZelmoAccountPermissions, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';

type PaymentProvider = {
  method: ZelmoPaymentProvider;
  icon: MethodIconName;
  label: FundingMessage;
  /** Overrides the name and icon for users in Poland. */
  inPoland?: { icon: MethodIconName; label: FundingMessage };
  time: Duration;
  /**
   * "card" opens the provider's page immediately, "page" opens it after a summary, and "details" shows the details for
   * a bank transfer.
   */
  nextStep: 'card' | 'page' | 'details';
  /** Notes about the payment provider. For accounts that hold shares, `stocksLines` is used instead, if it is set. */
  lines: readonly FundingMessage[];
  stocksLines?: readonly FundingMessage[];
};

/** Message with a placeholder for the link to the regulations. */
export const feesLine = message('zelmo.lines.fees');
const fastLine = message('dbs.FASTTransfer');
const banksLine = message('zelmo.lines.allMajorBanks');
const freeLine = message('zelmo.lines.free');
const unlimitedLine = message('zelmo.lines.unlimited');
const blikLine = message('zelmo.lines.blikWithdrawals');

const methodNames = commonMessages.paymentMethods.method;
const fast = 0.5;

/** All payment providers, in display order. */
export const paymentProviders: readonly PaymentProvider[] = [
  {
    method: 'safecharge',
    icon: 'Card',
    label: message('zelmo.cardPayment'),
    time: fast,
    nextStep: 'card',
    lines: [message('zelmo.lines.freeButForIssuer'), message('zelmo.lines.fastProcessing')],
    stocksLines: [feesLine, fastLine],
  },
  {
    method: 'truelayer',
    icon: 'Truelayer',
    label: methodNames.truelayer,
    inPoland: { icon: 'Revolut', label: methodNames.revolut },
    time: fast,
    nextStep: 'page',
    lines: [],
  },
  {
    method: 'bluemedia',
    icon: 'Autopay',
    label: methodNames.autopay,
    time: fast,
    nextStep: 'page',
    lines: [message('zelmo.lines.freeButForBanks'), fastLine, banksLine],
    stocksLines: [feesLine, fastLine, banksLine],
  },
  {
    method: 'dotpay',
    icon: 'Dotpay',
    label: methodNames.dotpay,
    time: fast,
    nextStep: 'page',
    lines: [feesLine, message('zelmo.lines.providerFee'), message('zelmo.lines.quickPayments'), banksLine],
  },
  {
    method: 'mbank',
    icon: 'MBank',
    label: methodNames.mbank,
    time: 1,
    nextStep: 'details',
    lines: [freeLine, message('zelmo.lines.untilEight'), unlimitedLine],
  },
  {
    method: 'banktransfer',
    icon: 'Bank',
    label: methodNames.wireTransfer_kau,
    time: { min: 1, max: 3 },
    nextStep: 'details',
    lines: [freeLine, message('zelmo.lines.currency'), unlimitedLine],
  },
  {
    method: 'blik',
    icon: 'Blik',
    label: methodNames.blik,
    time: fast,
    nextStep: 'page',
    lines: [blikLine],
    stocksLines: [feesLine, blikLine],
  },
  { method: 'ideal', icon: 'Ideal', label: methodNames.ideal, time: fast, nextStep: 'page', lines: [] },
];

export const findPaymentProvider = (method: string | undefined) =>
  paymentProviders.find((provider) => provider.method === method);

/** Returns the payment providers that are allowed for an account. */
export const getAllowedPaymentProviders = (permissions?: ZelmoAccountPermissions | null) =>
  paymentProviders.filter(({ method }) => permissions?.[`${method}_allowed`]);
