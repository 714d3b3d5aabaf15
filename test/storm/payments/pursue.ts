import { screen, within } from '@testing-library/react-native';
import { matchesPath } from '../../../sandbox/world/faults';
import { flows } from './flows';
import { firstOf, type Habit, press, pressNamed, read, sees } from './habits';
import { type Phone } from './openPhone';
import { type Wish } from './weather';
import { locked, wordOf } from './word';

/** What the customer has heard of his wish. */
export type Outcome = {
  wish: Wish;
  said: 'done' | 'unknown' | 'signed out' | 'nothing';
  /** What stood on the screen then. */
  shown: string[];
  complaints: string[];
};

/** So many things the customer tries in calm weather. */
const PATIENCE = 200;
/** After so many without an effect he looks for another way. */
const BOREDOM = 6;

const waysOn: readonly Habit[] = [press('Try again'), press('RELOAD')];
const waysBack: readonly Habit[] = [
  press(/ AGAIN$/),
  ...waysOn,
  press('BACK'),
  press('CANCEL'),
  pressNamed('Back'),
  press('Cancel'),
  press('Close'),
  press('Check Funding History'),
];

/** How often the call that moves the money went out, and with which answers. */
function payments({ line }: Phone, { flow }: Wish, since: number) {
  const { pays } = flows[flow];
  return line.calls.slice(since).filter(({ method, path }) => method === 'POST' && matchesPath(pays, path));
}

/** Nobody sees that an event is on its way. */
const isLoading = ({ line }: Phone) => line.waiting().some(({ path }) => !matchesPath('*/tracking', path));

/** The customer tries to have his money moved, until he has heard of it or can't go on. */
export async function pursue(phone: Phone, wish: Wish): Promise<Outcome> {
  const { draw, prepare, habits } = flows[wish.flow];
  const before = phone.line.calls.length;
  /** Whoever leaves then, knows that nothing was paid. */
  const isRefused = () => payments(phone, wish, before).every(({ status = 0 }) => status >= 400 && status < 500);
  const end = (said: Outcome['said'], ...complaints: string[]) => ({ wish, said, shown: read(), complaints });

  await prepare?.(wish, phone);
  phone.expect(wish);
  await phone.open(wish);
  let [look, bored, tired] = ['', 0, 0];
  let isHasty = wish.taps > 1;
  for (;;) {
    // He may press just as the outcome turns out to be unknown, and hasn't read it then.
    if (isHasty && sees(locked)) {
      isHasty = false;
      await phone.pass(firstOf([press('CANCEL'), pressNamed('Back'), press('Cancel'), press('Close')], wish.amount));
    }
    // What was on a phone's screen is gone with it.
    const isGone = wish.place === 'phone' && phone.screen() !== 'open';
    const word = isGone ? undefined : wordOf(wish);
    if (word) return end(word);
    if (phone.screen() !== 'open') {
      // In the history the rows tell what holds.
      if (draw && !isRefused())
        return phone.screen() === 'closed' ? end('nothing', 'left without a word') : end('signed out');
      await phone.open(wish);
    }
    if (phone.isCalm() && ++tired > PATIENCE) return end('nothing', 'no way on');
    const next = read().join();
    bored = next === look && !isLoading(phone) ? bored + 1 : 0;
    look = next;
    await phone.pass(bored > BOREDOM ? firstOf(waysBack, bored) : firstOf([...waysOn, ...habits(wish, phone)]));
  }
}

/** Neither the same button nor a step back and on again sends a payment of which nobody knows what became. */
async function insist(phone: Phone, wish: Wish): Promise<string[]> {
  const before = phone.line.calls.length;
  const goOn = [press(/^CONFIRM/, 2), press('CONTINUE')];
  await phone.pass(firstOf(goOn));
  await phone.pass(pressNamed('Back')());
  for (let step = 0; step < 4; step++) await phone.pass(firstOf(goOn));
  return payments(phone, wish, before).length > 0 ? ['the same payment could be sent again'] : [];
}

/** Back at the beginning, the account shows what the books hold; and the screen can be left. */
export async function goHome(phone: Phone, wish: Wish): Promise<string[]> {
  const { account, draw, isDone } = flows[wish.flow];
  if (!draw) return [];
  const held = () => (phone.books(account) as { summary: { balance: number } }).summary.balance;
  const shown = () => {
    const [selector] = screen.queryAllByTestId('accountSelector');
    // The first step says it, too, but has nothing to confirm.
    const isHome = selector && !(sees(locked) && sees(/^CONFIRM/)) && !isDone(wish);
    const figure = isHome && read(within(selector)).findLast((text) => /\d/.test(text));
    return figure ? Number(figure.replace(/[^\d.]/g, '')) : undefined;
  };
  const complaints = sees(locked) ? await insist(phone, wish) : [];
  for (let [tries, tired] = [0, 0]; shown() !== held(); tries++) {
    if (phone.isCalm() && ++tired > PATIENCE)
      return [
        ...complaints,
        shown() === undefined ? 'no way back' : `the account shows ${shown()}, the books hold ${held()}`,
      ];
    if (phone.screen() !== 'open') await phone.open(wish);
    await phone.pass(shown() === undefined ? firstOf(waysBack, tries) : firstOf(waysOn));
  }
  // Out of a page of the portal lead its menus.
  if (wish.place === 'portal') return complaints;
  // A word that has just come stays until it can have been read.
  await phone.pass();
  await phone.pass(firstOf([press('Cancel'), press('Close')]));
  return phone.screen() === 'open' ? [...complaints, 'no way out'] : complaints;
}
