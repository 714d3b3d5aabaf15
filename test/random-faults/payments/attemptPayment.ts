import { screen, within } from '@testing-library/react-native';
import { matchesPathPattern } from '../../../sandbox/world/faults';
import { paymentFlows } from './paymentFlows';
import { isTextShown, pickPossibleAction, pressLabel, pressText, readTexts, type UserAction } from './userActions';
import { type SimulatedDevice } from './createSimulatedDevice';
import { type PaymentIntent } from './createPaymentScenario';
import { getShownOutcome, unconfirmedMessage } from './getShownOutcome';

/** What the customer has heard of his wish. */
export type PaymentAttempt = {
  wish: PaymentIntent;
  said: 'done' | 'unknown' | 'signed out' | 'nothing';
  /** What stood on the screen then. */
  shown: string[];
  complaints: string[];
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
function getPaymentCalls({ line }: SimulatedDevice, { flow }: PaymentIntent, since: number) {
  const { pays } = paymentFlows[flow];
  return line.calls.slice(since).filter(({ method, path }) => method === 'POST' && matchesPathPattern(pays, path));
}

/** Nobody sees that an event is on its way. */
const isLoading = ({ line }: SimulatedDevice) =>
  line.getPendingCalls().some(({ path }) => !matchesPathPattern('*/tracking', path));

/** The customer tries to have his money moved, until he has heard of it or can't go on. */
export async function attemptPayment(phone: SimulatedDevice, wish: PaymentIntent): Promise<PaymentAttempt> {
  const { draw, prepare, habits } = paymentFlows[wish.flow];
  const before = phone.line.calls.length;
  /** Whoever leaves then, knows that nothing was paid. */
  const isRefused = () => getPaymentCalls(phone, wish, before).every(({ status = 0 }) => status >= 400 && status < 500);
  const end = (said: PaymentAttempt['said'], ...complaints: string[]) => ({
    wish,
    said,
    shown: readTexts(),
    complaints,
  });

  await prepare?.(wish, phone);
  phone.expect(wish);
  await phone.open(wish);
  let [look, bored, tired] = ['', 0, 0];
  let isHasty = wish.taps > 1;
  for (;;) {
    // He may press just as the outcome turns out to be unknown, and hasn't read it then.
    if (isHasty && isTextShown(unconfirmedMessage)) {
      isHasty = false;
      await phone.pass(
        pickPossibleAction(
          [pressText('CANCEL'), pressLabel('Back'), pressText('Cancel'), pressText('Close')],
          wish.amount,
        ),
      );
    }
    // What was on a phone's screen is gone with it.
    const isGone = wish.place === 'phone' && phone.screen() !== 'open';
    const word = isGone ? undefined : getShownOutcome(wish);
    if (word) return end(word);
    if (phone.screen() !== 'open') {
      // In the history the rows tell what holds.
      if (draw && !isRefused())
        return phone.screen() === 'closed' ? end('nothing', 'left without a word') : end('signed out');
      await phone.open(wish);
    }
    if (phone.isCalm() && ++tired > MAX_ATTEMPTS) return end('nothing', 'no way on');
    const next = readTexts().join();
    bored = next === look && !isLoading(phone) ? bored + 1 : 0;
    look = next;
    await phone.pass(
      bored > MAX_ATTEMPTS_WITHOUT_EFFECT
        ? pickPossibleAction(leaveActions, bored)
        : pickPossibleAction([...retryActions, ...habits(wish, phone)]),
    );
  }
}

/** Neither the same button nor a step back and on again sends a payment of which nobody knows what became. */
async function tryToPayAgain(phone: SimulatedDevice, wish: PaymentIntent): Promise<string[]> {
  const before = phone.line.calls.length;
  const goOn = [pressText(/^CONFIRM/, 2), pressText('CONTINUE')];
  await phone.pass(pickPossibleAction(goOn));
  await phone.pass(pressLabel('Back')());
  for (let step = 0; step < 4; step++) await phone.pass(pickPossibleAction(goOn));
  return getPaymentCalls(phone, wish, before).length > 0 ? ['the same payment could be sent again'] : [];
}

/** Back at the beginning, the account shows what the books hold; and the screen can be left. */
export async function returnToStart(phone: SimulatedDevice, wish: PaymentIntent): Promise<string[]> {
  const { account, draw, isDone } = paymentFlows[wish.flow];
  if (!draw) return [];
  const held = () => (phone.books(account) as { summary: { balance: number } }).summary.balance;
  const shown = () => {
    const [selector] = screen.queryAllByTestId('accountSelector');
    // The first step says it, too, but has nothing to confirm.
    const isHome = selector && !(isTextShown(unconfirmedMessage) && isTextShown(/^CONFIRM/)) && !isDone(wish);
    const figure = isHome && readTexts(within(selector)).findLast((text) => /\d/.test(text));
    return figure ? Number(figure.replace(/[^\d.]/g, '')) : undefined;
  };
  const complaints = isTextShown(unconfirmedMessage) ? await tryToPayAgain(phone, wish) : [];
  for (let [tries, tired] = [0, 0]; shown() !== held(); tries++) {
    if (phone.isCalm() && ++tired > MAX_ATTEMPTS)
      return [
        ...complaints,
        shown() === undefined ? 'no way back' : `the account shows ${shown()}, the books hold ${held()}`,
      ];
    if (phone.screen() !== 'open') await phone.open(wish);
    await phone.pass(
      shown() === undefined ? pickPossibleAction(leaveActions, tries) : pickPossibleAction(retryActions),
    );
  }
  // Out of a page of the portal lead its menus.
  if (wish.place === 'portal') return complaints;
  // A word that has just come stays until it can have been read.
  await phone.pass();
  await phone.pass(pickPossibleAction([pressText('Cancel'), pressText('Close')]));
  return phone.screen() === 'open' ? [...complaints, 'no way out'] : complaints;
}
