/*
 * Turns the static table of transfer methods into what the user sees: labels, processing times and
 * notes in the user's language. The division, the ACH advance and the one-step flow are gathered
 * into one conditions object, which table entries may use to compute a time or an extra line. The
 * order of the methods comes from `methodOrder`, separately for deposits and withdrawals. Results
 * depend on the current user, so callers get an empty list or undefined until there is one.
 */
import { useLocale } from '~/design-system';
import { getLabel } from '~/page-kit';
import { type TransferMethod } from '../../core/accounts/TransferMethod';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { type FundingMessage } from '../../translations';
import { type Duration, formatDuration, isInstantDuration } from './durations';
import {
  getPaypalProcessingTime,
  methodOrder,
  type TransferMethodConditions,
  transferMethods,
} from './transferMethods';
import { type TransferMethodConfig } from './TransferMethodConfig';

const labels: Readonly<Record<string, FundingMessage>> = commonMessages.paymentMethods.method;
/**
 * A `Duration` can be an object too, such as `{ max: 5 }`, so the `id` key is what tells a message
 * apart from it.
 */
const isMessage = (time: Duration | FundingMessage): time is FundingMessage => typeof time === 'object' && 'id' in time;

function useTransferMethodConditions(isAchAdvanceEnabled: boolean): TransferMethodConditions {
  return {
    division: useCurrentUser()?.division_id,
    isAchAdvanceEnabled,
    isOneStep: !!useDivisionConfig()?.oneStepDepositFlow,
  };
}

function useFormatProcessingTime() {
  const { lang } = useLocale();
  return (time: Duration | FundingMessage) => (isMessage(time) ? lang(time) : formatDuration(lang, time));
}

type Direction = keyof typeof methodOrder;

/**
 * A time in the table is either fixed or a function of the conditions; both end up as a plain
 * value here. The result is undefined if the method has no entry for the direction.
 */
const getProcessingTime = (method: TransferMethod, direction: Direction, conditions: TransferMethodConditions) => {
  const time = transferMethods[method][direction]?.time;
  return typeof time === 'function' ? time(conditions) : time;
};

/**
 * Returns all payment methods as presented in the user's division. Use `getAllowedPaymentMethods` to filter them for an
 * account.
 */
export function useTransferMethodConfig(isAchAdvanceEnabled = false) {
  const { lang } = useLocale();
  const format = useFormatProcessingTime();
  const conditions = useTransferMethodConditions(isAchAdvanceEnabled);
  const hasUser = useCurrentUser() !== null;

  const list = (direction: Direction) =>
    !hasUser
      ? []
      : methodOrder[direction].map((method): TransferMethodConfig => {
          const { icon, label, suffix, ...directions } = transferMethods[method];
          // The assertion relies on `transferMethods` having an entry for the direction of each
          // method listed in `methodOrder`. A method added to the order without one would throw
          // here.
          const { event, extraLine, hasPlainLabel } = directions[direction]!;
          const time = getProcessingTime(method, direction, conditions)!;
          const extra = extraLine?.(conditions);
          // A plain label is looked up without a division, which bypasses the wording for the
          // division. `suffix` and `additionalInfoDescription` are left out entirely when there is
          // no text for them.
          return {
            method,
            icon,
            label: lang(getLabel(labels, label, hasPlainLabel ? undefined : conditions.division)!),
            processingTime: format(time),
            isInstant: isInstantDuration(time),
            event,
            ...(suffix && { suffix: lang(suffix) }),
            ...(extra && { additionalInfoDescription: lang(extra) }),
          };
        });
  return {
    getDepositTransferMethodConfig: () => list('deposit'),
    getWithdrawalTransferMethodConfig: () => list('withdrawal'),
  };
}

/** Returns the processing time of each payment method, or undefined until the user has loaded. */
export function useProcessingTimeIntl({ isAchAdvanceEnabled = false }: { isAchAdvanceEnabled?: boolean }) {
  const { lang } = useLocale();
  const format = useFormatProcessingTime();
  const conditions = useTransferMethodConditions(isAchAdvanceEnabled);
  // The early return comes after the other hooks, because React needs the same hooks to run in the
  // same order on each render.
  if (!useCurrentUser()) return undefined;
  const times = (direction: Direction): Partial<Record<TransferMethod, string>> =>
    Object.fromEntries(
      methodOrder[direction].map((method) => [method, format(getProcessingTime(method, direction, conditions)!)]),
    );
  return {
    deposit: times('deposit'),
    withdrawal: times('withdrawal'),
    days: (value: unknown) => formatDuration(lang, value),
    paypalDepositTime: () => format(getPaypalProcessingTime(conditions)),
  };
}

/** Returns a function that returns the navigation bar title for a payment method. */
export function useGetTransferMethodTitle() {
  const { lang } = useLocale();
  const division = useCurrentUser()?.division_id;
  return (method: TransferMethod) => {
    const { titles, label } = transferMethods[method];
    // A method's own titles are tried first, for the user's division. If it has none, or none is
    // found, the general label serves, without regard to the division.
    return lang((titles && getLabel(titles, 'title', division)) ?? labels[label]!);
  };
}
