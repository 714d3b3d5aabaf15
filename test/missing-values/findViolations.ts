import { type FieldChange } from './interceptResponses';
import { type ScenarioResult } from './runScenario';

/** What stands here more often than there. */
function findAddedTexts(texts: readonly string[], baseline: readonly string[]) {
  const remaining = [...baseline];
  return texts.filter((text) => {
    const index = remaining.indexOf(text);
    if (index >= 0) remaining.splice(index, 1);
    return index < 0;
  });
}

const crashPattern = /TypeError|RangeError|big\.js|above error occurred|without end/;
/** The marks of a missing value, the first day of all clocks, and a limit that nobody has set. */
const invalidTextPattern = /\bnull\b|\bundefined\b|NaN|Infinity|Invalid|\b1970\b|\[object|reached|subaccountLimit/;
const zeroPattern = /^[^\d]*0([.,]0+)?[^\d]*$/;

/** Nothing can be shown, and nothing done, without them. */
const requiredFieldPattern = /(^|[. ])(id|reference|\w+_id|\w*I[dD])$/;
/** These count as nothing where they are missing: prices that haven't come, and figures of bookings and orders. */
const zeroWhenMissingPattern =
  /((prices|transactions) |activities)\[\]\.|portfolio \.|[oO]rders.*\.price$|\.(contractSize|pipLocation|minTradeSize|destination_amount|quantity|priority|margin_avail)$/;

/** Where the customer's accounts tell their currency: none of their money is counted in another one. */
const accountCurrencyPattern = /(user|trading-accounts) .*accounts\[\]\.currency$/;
const knownCurrencyPattern = /[$€£¥]\d/;

/** Where a screen has gone, or says what isn't so. */
export function findViolations(
  { field, isUnknownValue }: FieldChange,
  result: ScenarioResult,
  baseResult: ScenarioResult,
): string[] {
  const failures = findAddedTexts(result.logs, baseResult.logs).filter((log) => crashPattern.test(log));
  if (failures[0]) return [`fails: ${failures[0].replace(/\s+/g, ' ').slice(0, 200)}`];
  if (requiredFieldPattern.test(field)) return [];
  if (isUnknownValue && accountCurrencyPattern.test(field)) {
    const wrongText = result.screenTexts.flat().find((text) => knownCurrencyPattern.test(text));
    return wrongText ? [`still says "${wrongText}"`] : [];
  }
  // Whoever doesn't get on still sees what stood there before.
  return result.screenTexts.flatMap((texts, step) =>
    findAddedTexts(texts, baseResult.screenTexts.slice(0, step + 1).flat())
      .filter(
        (text) => invalidTextPattern.test(text) || (zeroPattern.test(text) && !zeroWhenMissingPattern.test(field)),
      )
      .map((text) => `says "${text}" after step ${step}`),
  );
}
