import { type FundingMessage, message } from '../../translations';
import { commonMessages } from '../../core/locales/commonMessages';
import { type Duration } from '../../payment-methods/methods/durations';
import { type MethodIcon } from '../../payment-methods/methods/TransferMethodConfig';
import { type ZelmoAccountPermissions, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';

type Provider = {
  method: ZelmoPaymentProvider;
  icon: MethodIcon;
  label: FundingMessage;
  /** It has another name there. */
  inPoland?: { icon: MethodIcon; label: FundingMessage };
  time: Duration;
  /** The provider's page opens at once, or after a summary; or the customer gets the details of a bank transfer. */
  way: 'card' | 'page' | 'details';
  /** What to know about it. Accounts for shares may have lines of their own. */
  lines: readonly FundingMessage[];
  stocksLines?: readonly FundingMessage[];
};

/** Its placeholder is a link to the regulations. */
export const feesLine = message('zelmo.lines.fees');
const fastLine = message('dbs.FASTTransfer');
const banksLine = message('zelmo.lines.allMajorBanks');
const freeLine = message('zelmo.lines.free');
const unlimitedLine = message('zelmo.lines.unlimited');
const blikLine = message('zelmo.lines.blikWithdrawals');

const names = commonMessages.paymentMethods.method;
const fast = 0.5;

/** All ways to pay, in the order in which they are offered. */
export const providers: readonly Provider[] = [
  {
    method: 'safecharge',
    icon: 'Card',
    label: message('zelmo.cardPayment'),
    time: fast,
    way: 'card',
    lines: [message('zelmo.lines.freeButForIssuer'), message('zelmo.lines.fastProcessing')],
    stocksLines: [feesLine, fastLine],
  },
  {
    method: 'truelayer',
    icon: 'Truelayer',
    label: names.truelayer,
    inPoland: { icon: 'Revolut', label: names.revolut },
    time: fast,
    way: 'page',
    lines: [],
  },
  {
    method: 'bluemedia',
    icon: 'Autopay',
    label: names.autopay,
    time: fast,
    way: 'page',
    lines: [message('zelmo.lines.freeButForBanks'), fastLine, banksLine],
    stocksLines: [feesLine, fastLine, banksLine],
  },
  {
    method: 'dotpay',
    icon: 'Dotpay',
    label: names.dotpay,
    time: fast,
    way: 'page',
    lines: [feesLine, message('zelmo.lines.providerFee'), message('zelmo.lines.quickPayments'), banksLine],
  },
  {
    method: 'mbank',
    icon: 'MBank',
    label: names.mbank,
    time: 1,
    way: 'details',
    lines: [freeLine, message('zelmo.lines.untilEight'), unlimitedLine],
  },
  {
    method: 'banktransfer',
    icon: 'Bank',
    label: names.wireTransfer_kau,
    time: { min: 1, max: 3 },
    way: 'details',
    lines: [freeLine, message('zelmo.lines.currency'), unlimitedLine],
  },
  {
    method: 'blik',
    icon: 'Blik',
    label: names.blik,
    time: fast,
    way: 'page',
    lines: [blikLine],
    stocksLines: [feesLine, blikLine],
  },
  { method: 'ideal', icon: 'Ideal', label: names.ideal, time: fast, way: 'page', lines: [] },
];

export const providerNamed = (method: string | undefined) => providers.find((one) => one.method === method);

/** The providers that may pay into an account. */
export const getAllowedProviders = (permissions?: ZelmoAccountPermissions | null) =>
  providers.filter(({ method }) => permissions?.[`${method}_allowed`]);
