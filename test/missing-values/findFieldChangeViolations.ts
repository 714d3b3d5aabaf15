import { type FieldChange } from './interceptResponses';
import { type ScenarioResult } from './runScenario';

/** Returns the strings that appear more often than in the baseline. */
function findAddedTexts(texts: readonly string[], baseline: readonly string[]) {
  const remaining = [...baseline];
  return texts.filter((text) => {
    const index = remaining.indexOf(text);
    if (index >= 0) remaining.splice(index, 1);
    return index < 0;
  });
}

const crashPattern = /TypeError|RangeError|big\.js|above error occurred|keeps sending requests/;
/**
 * Matches text that indicates a missing value, such as "undefined" or a date in 1970, and messages about a limit that
 * doesn't exist.
 */
const invalidTextPattern = /\bnull\b|\bundefined\b|NaN|Infinity|Invalid|\b1970\b|\[object|reached|subaccountLimit/;
const zeroPattern = /^[^\d]*0([.,]0+)?[^\d]*$/;

/** Required fields, without which the app can't show or do anything. */
const requiredFieldPattern = /(^|[. ])(id|reference|\w+_id|\w*I[dD])$/;
/**
 * The app treats missing values in these fields as 0: prices that haven't arrived yet, and amounts in transactions and
 * orders.
 */
const zeroWhenMissingPattern =
  /((prices|transactions) |activities)\[\]\.|portfolio \.|[oO]rders.*\.price$|\.(contractSize|pipLocation|minTradeSize|destination_amount|quantity|priority|margin_avail)$/;

/** Account currency. If it is unknown, the app must not display the account's amounts in another currency. */
const accountCurrencyPattern = /(user|trading-accounts) .*accounts\[\]\.currency$/;
const knownCurrencyPattern = /[$€£¥]\d/;

/** Returns the errors and incorrect text that the changed field has caused. */
export function findFieldChangeViolations(
  { field, isUnknownValue }: FieldChange,
  result: ScenarioResult,
  baseResult: ScenarioResult,
): string[] {
  const failures = findAddedTexts(result.logs, baseResult.logs).filter((log) => crashPattern.test(log));
  if (failures[0]) return [`fails: ${failures[0].replace(/\s+/g, ' ').slice(0, 200)}`];
  if (requiredFieldPattern.test(field)) return [];
  if (isUnknownValue && accountCurrencyPattern.test(field)) {
    const wrongText = result.screenTexts.flat().find((text) => knownCurrencyPattern.test(text));
    return wrongText ? [`still shows "${wrongText}"`] : [];
  }
  // Compares the text with the baseline for this step and all earlier ones, because text from earlier steps is still on
  // the screen if the scenario can't continue.
  return result.screenTexts.flatMap((texts, step) =>
    findAddedTexts(texts, baseResult.screenTexts.slice(0, step + 1).flat())
      .filter(
        (text) => invalidTextPattern.test(text) || (zeroPattern.test(text) && !zeroWhenMissingPattern.test(field)),
      )
      .map((text) => `shows "${text}" after step ${step}`),
  );
}
