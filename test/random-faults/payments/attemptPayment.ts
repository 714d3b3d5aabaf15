import { screen, within } from '@testing-library/react-native';
import { matchesPathPattern } from '../../../sandbox/world/faults';
import { paymentFlows } from './paymentFlows';
import { isTextShown, pickPossibleAction, pressLabel, pressText, readTexts, type UserAction } from './userActions';
import { type SimulatedDevice } from './createSimulatedDevice';
import { type PaymentIntent } from './createPaymentScenario';
import { getShownOutcome, unconfirmedMessage } from './getShownOutcome';

/** Payment that the simulated user has tried to make, with the outcome that the app has shown. */
export type PaymentAttempt = {
  intent: PaymentIntent;
  reportedOutcome: 'done' | 'unknown' | 'signed out' | 'nothing';
  /** Text on the screen at that time. */
  shownTexts: string[];
  violations: string[];
};

/** Maximum number of actions after all faults have ended. */
const MAX_ATTEMPTS = 200;
/** After this many actions without an effect, the user tries something else. */
const MAX_ATTEMPTS_WITHOUT_EFFECT = 6;

const retryActions: readonly UserAction[] = [pressText('Try again'), pressText('RELOAD')];
const leaveActions: readonly UserAction[] = [
  pressText(/ AGAIN$/),
  ...retryActions,
  pressText('BACK'),
  pressText('CANCEL'),
  pressLabel('Back'),
  pressText('Cancel'),
  pressText('Close'),
  pressText('Check Funding History'),
];

/** Returns the payment requests that were sent since the given index. */
function getPaymentCalls({ network }: SimulatedDevice, { flow }: PaymentIntent, since: number) {
  const { paymentCall } = paymentFlows[flow];
  return network.calls
    .slice(since)
    .filter(({ method, path }) => method === 'POST' && matchesPathPattern(paymentCall, path));
}

/** Analytics requests don't count, because the user doesn't notice them. */
const isLoading = ({ network }: SimulatedDevice) =>
  network.getPendingCalls().some(({ path }) => !matchesPathPattern('*/tracking', path));

/** Simulates a user who tries to make a payment, until the app shows its outcome or the user can't continue. */
export async function attemptPayment(device: SimulatedDevice, intent: PaymentIntent): Promise<PaymentAttempt> {
  const { renderScreen, prepare, getActions } = paymentFlows[intent.flow];
  const before = device.network.calls.length;
  /**
   * Whether all payment requests were rejected, so that nothing was paid. In that case, the user may leave without a
   * message.
   */
  const isRefused = () =>
    getPaymentCalls(device, intent, before).every(({ status = 0 }) => status >= 400 && status < 500);
  const end = (reportedOutcome: PaymentAttempt['reportedOutcome'], ...violations: string[]) => ({
    intent,
    reportedOutcome,
    shownTexts: readTexts(),
    violations,
  });

  await prepare?.(intent, device);
  device.startIntent(intent);
  await device.open(intent);
  let [texts, attemptsWithoutEffect, calmAttempts] = ['', 0, 0];
  let shouldPressTwice = intent.taps > 1;
  for (;;) {
    // The user may be pressing a button just as the message about an unknown outcome appears, and miss it.
    if (shouldPressTwice && isTextShown(unconfirmedMessage)) {
      shouldPressTwice = false;
      await device.performAction(
        pickPossibleAction(
          [pressText('CANCEL'), pressLabel('Back'), pressText('Cancel'), pressText('Close')],
          intent.amount,
        ),
      );
    }
    // When a screen is closed in the app, its text disappears.
    const isScreenGone = intent.hostType === 'phone' && device.screen() !== 'open';
    const outcome = isScreenGone ? undefined : getShownOutcome(intent);
    if (outcome) return end(outcome);
    if (device.screen() !== 'open') {
      // The funding history is an exception, because its rows show the outcome instead of a message.
      if (renderScreen && !isRefused())
        return device.screen() === 'closed' ? end('nothing', 'the screen closed without a message') : end('signed out');
      await device.open(intent);
    }
    if (device.areFaultsOver() && ++calmAttempts > MAX_ATTEMPTS)
      return end('nothing', 'the user can neither continue nor leave');
    const newTexts = readTexts().join();
    attemptsWithoutEffect = newTexts === texts && !isLoading(device) ? attemptsWithoutEffect + 1 : 0;
    texts = newTexts;
    await device.performAction(
      attemptsWithoutEffect > MAX_ATTEMPTS_WITHOUT_EFFECT
        ? pickPossibleAction(leaveActions, attemptsWithoutEffect)
        : pickPossibleAction([...retryActions, ...getActions(intent, device)]),
    );
  }
}

/**
 * Checks that a payment with an unknown outcome can't be sent again, neither by pressing the same button nor by going
 * back one step and continuing.
 */
async function checkPaymentCannotBeRepeated(device: SimulatedDevice, intent: PaymentIntent): Promise<string[]> {
  const before = device.network.calls.length;
  const continueActions = [pressText(/^CONFIRM/, 2), pressText('CONTINUE')];
  await device.performAction(pickPossibleAction(continueActions));
  await device.performAction(pressLabel('Back')());
  for (let step = 0; step < 4; step++) await device.performAction(pickPossibleAction(continueActions));
  return getPaymentCalls(device, intent, before).length > 0 ? ['the same payment can be sent again'] : [];
}

/**
 * Returns to the first step and checks that the account has the correct balance there. Also checks that the screen can
 * be closed.
 */
export async function checkReturnToFirstStep(device: SimulatedDevice, intent: PaymentIntent): Promise<string[]> {
  const { account, renderScreen, isDone } = paymentFlows[intent.flow];
  if (!renderScreen) return [];
  const getBookBalance = () => (device.books(account) as { summary: { balance: number } }).summary.balance;
  const getShownBalance = () => {
    const [selector] = screen.queryAllByTestId('accountSelector');
    // The first step can also show the message about an unconfirmed payment, but it has no confirm button.
    const isFirstStep = selector && !(isTextShown(unconfirmedMessage) && isTextShown(/^CONFIRM/)) && !isDone(intent);
    const balanceText = isFirstStep && readTexts(within(selector)).findLast((text) => /\d/.test(text));
    return balanceText ? Number(balanceText.replace(/[^\d.]/g, '')) : undefined;
  };
  const violations = isTextShown(unconfirmedMessage) ? await checkPaymentCannotBeRepeated(device, intent) : [];
  for (let [attempts, calmAttempts] = [0, 0]; getShownBalance() !== getBookBalance(); attempts++) {
    if (device.areFaultsOver() && ++calmAttempts > MAX_ATTEMPTS)
      return [
        ...violations,
        getShownBalance() === undefined
          ? 'the user cannot return to the first step'
          : `the account shows a balance of ${getShownBalance()} instead of ${getBookBalance()}`,
      ];
    if (device.screen() !== 'open') await device.open(intent);
    await device.performAction(
      getShownBalance() === undefined ? pickPossibleAction(leaveActions, attempts) : pickPossibleAction(retryActions),
    );
  }
  // Closing the screen isn't tested in the portal, where users leave a page through the menu.
  if (intent.hostType === 'portal') return violations;
  // A message that has just appeared stays for a moment, so that the user can read it.
  await device.performAction();
  await device.performAction(pickPossibleAction([pressText('Cancel'), pressText('Close')]));
  return device.screen() === 'open' ? [...violations, 'the screen cannot be closed'] : violations;
}
