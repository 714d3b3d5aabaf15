import { screen, within } from '@testing-library/react-native';
import { matchesPathPattern } from '../../../sandbox/world/faults';
import { paymentFlows } from './paymentFlows';
import { isTextShown, pickPossibleAction, pressLabel, pressText, readTexts, type UserAction } from './userActions';
import { type SimulatedDevice } from './createSimulatedDevice';
import { type PaymentIntent } from './createPaymentScenario';
import { getShownOutcome, unconfirmedMessage } from './getShownOutcome';

/** What the customer has heard of his wish. */
export type PaymentAttempt = {
  intent: PaymentIntent;
  reportedOutcome: 'done' | 'unknown' | 'signed out' | 'nothing';
  /** What stood on the screen then. */
  shownTexts: string[];
  violations: string[];
};

/** So many things the customer tries in calm weather. */
const MAX_ATTEMPTS = 200;
/** After so many without an effect he looks for another way. */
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

/** How often the call that moves the money went out, and with which answers. */
function getPaymentCalls({ network }: SimulatedDevice, { flow }: PaymentIntent, since: number) {
  const { paymentCall } = paymentFlows[flow];
  return network.calls
    .slice(since)
    .filter(({ method, path }) => method === 'POST' && matchesPathPattern(paymentCall, path));
}

/** Nobody sees that an event is on its way. */
const isLoading = ({ network }: SimulatedDevice) =>
  network.getPendingCalls().some(({ path }) => !matchesPathPattern('*/tracking', path));

/** The customer tries to have his money moved, until he has heard of it or can't go on. */
export async function attemptPayment(device: SimulatedDevice, intent: PaymentIntent): Promise<PaymentAttempt> {
  const { renderScreen, prepare, getActions } = paymentFlows[intent.flow];
  const before = device.network.calls.length;
  /** Whoever leaves then, knows that nothing was paid. */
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
    // He may press just as the outcome turns out to be unknown, and hasn't read it then.
    if (shouldPressTwice && isTextShown(unconfirmedMessage)) {
      shouldPressTwice = false;
      await device.performAction(
        pickPossibleAction(
          [pressText('CANCEL'), pressLabel('Back'), pressText('Cancel'), pressText('Close')],
          intent.amount,
        ),
      );
    }
    // What was on a phone's screen is gone with it.
    const isScreenGone = intent.hostType === 'phone' && device.screen() !== 'open';
    const outcome = isScreenGone ? undefined : getShownOutcome(intent);
    if (outcome) return end(outcome);
    if (device.screen() !== 'open') {
      // In the history the rows tell what holds.
      if (renderScreen && !isRefused())
        return device.screen() === 'closed' ? end('nothing', 'left without a word') : end('signed out');
      await device.open(intent);
    }
    if (device.areFaultsOver() && ++calmAttempts > MAX_ATTEMPTS) return end('nothing', 'no way on');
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

/** Neither the same button nor a step back and on again sends a payment of which nobody knows what became. */
async function tryToPayAgain(device: SimulatedDevice, intent: PaymentIntent): Promise<string[]> {
  const before = device.network.calls.length;
  const continueActions = [pressText(/^CONFIRM/, 2), pressText('CONTINUE')];
  await device.performAction(pickPossibleAction(continueActions));
  await device.performAction(pressLabel('Back')());
  for (let step = 0; step < 4; step++) await device.performAction(pickPossibleAction(continueActions));
  return getPaymentCalls(device, intent, before).length > 0 ? ['the same payment could be sent again'] : [];
}

/** Back at the beginning, the account shows what the books hold; and the screen can be left. */
export async function returnToStart(device: SimulatedDevice, intent: PaymentIntent): Promise<string[]> {
  const { account, renderScreen, isDone } = paymentFlows[intent.flow];
  if (!renderScreen) return [];
  const getBookBalance = () => (device.books(account) as { summary: { balance: number } }).summary.balance;
  const getShownBalance = () => {
    const [selector] = screen.queryAllByTestId('accountSelector');
    // The first step says it, too, but has nothing to confirm.
    const isFirstStep = selector && !(isTextShown(unconfirmedMessage) && isTextShown(/^CONFIRM/)) && !isDone(intent);
    const balanceText = isFirstStep && readTexts(within(selector)).findLast((text) => /\d/.test(text));
    return balanceText ? Number(balanceText.replace(/[^\d.]/g, '')) : undefined;
  };
  const violations = isTextShown(unconfirmedMessage) ? await tryToPayAgain(device, intent) : [];
  for (let [attempts, calmAttempts] = [0, 0]; getShownBalance() !== getBookBalance(); attempts++) {
    if (device.areFaultsOver() && ++calmAttempts > MAX_ATTEMPTS)
      return [
        ...violations,
        getShownBalance() === undefined
          ? 'no way back'
          : `the account shows ${getShownBalance()}, the books hold ${getBookBalance()}`,
      ];
    if (device.screen() !== 'open') await device.open(intent);
    await device.performAction(
      getShownBalance() === undefined ? pickPossibleAction(leaveActions, attempts) : pickPossibleAction(retryActions),
    );
  }
  // Out of a page of the portal lead its menus.
  if (intent.hostType === 'portal') return violations;
  // A word that has just come stays until it can have been read.
  await device.performAction();
  await device.performAction(pickPossibleAction([pressText('Cancel'), pressText('Close')]));
  return device.screen() === 'open' ? [...violations, 'no way out'] : violations;
}
