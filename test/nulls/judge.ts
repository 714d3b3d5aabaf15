import { type Change } from './tapAnswers';
import { type Seen } from './visit';

/** What stands here more often than there. */
function newIn(texts: readonly string[], known: readonly string[]) {
  const left = [...known];
  return texts.filter((text) => {
    const place = left.indexOf(text);
    if (place >= 0) left.splice(place, 1);
    return place < 0;
  });
}

const broken = /TypeError|RangeError|big\.js|above error occurred|without end/;
/** The marks of a missing value, the first day of all clocks, and a limit that nobody has set. */
const untrue = /\bnull\b|\bundefined\b|NaN|Infinity|Invalid|\b1970\b|\[object|reached|subaccountLimit/;
const nothing = /^[^\d]*0([.,]0+)?[^\d]*$/;

/** Nothing can be shown, and nothing done, without them. */
const isNeeded = /(^|[. ])(id|reference|\w+_id|\w*I[dD])$/;
/** These count as nothing where they are missing: prices that haven't come, and figures of bookings and orders. */
const countsAsNothing =
  /((prices|transactions) |activities)\[\]\.|portfolio \.|[oO]rders.*\.price$|\.(contractSize|pipLocation|minTradeSize|destination_amount|quantity|priority|margin_avail)$/;

/** Where the customer's accounts tell their currency: none of their money is counted in another one. */
const isOwnCurrency = /(user|trading-accounts) .*accounts\[\]\.currency$/;
const inKnownCurrency = /[$€£¥]\d/;

/** Where a screen has gone, or says what isn't so. */
export function judge({ field, isNewWord }: Change, seen: Seen, usual: Seen): string[] {
  const failures = newIn(seen.logs, usual.logs).filter((log) => broken.test(log));
  if (failures[0]) return [`fails: ${failures[0].replace(/\s+/g, ' ').slice(0, 200)}`];
  if (isNeeded.test(field)) return [];
  if (isNewWord && isOwnCurrency.test(field)) {
    const wrong = seen.sights.flat().find((text) => inKnownCurrency.test(text));
    return wrong ? [`still says "${wrong}"`] : [];
  }
  // Whoever doesn't get on still sees what stood there before.
  return seen.sights.flatMap((texts, step) =>
    newIn(texts, usual.sights.slice(0, step + 1).flat())
      .filter((text) => untrue.test(text) || (nothing.test(text) && !countsAsNothing.test(field)))
      .map((text) => `says "${text}" after step ${step}`),
  );
}
