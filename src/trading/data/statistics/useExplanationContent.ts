/*
 * Builds a translated title and text for each account figure. The key list defines both the type
 * and the entries of the result, so a key added there appears in both.
 */
import { type MessageKey, useLocale } from '~/design-system';

export const explanationStatKeys = [
  'equity',
  'total_pl',
  'balance',
  'margin',
  'free_margin',
  'margin_level',
  'nav',
  'margin_used',
  'margin_available_up',
  'margin_level_percent',
  'cash_balance',
  'crypto_balance',
  'reserved_amount',
] as const;
export type ExplanationStatKey = (typeof explanationStatKeys)[number];

type StatExplanation = { title: string; content: string };

export function useExplanationContent(): Record<ExplanationStatKey, StatExplanation> {
  const { lang } = useLocale();
  const explain = (key: ExplanationStatKey): StatExplanation => {
    // One key differs from its message name: `total_pl` gives `whatis_total_profit_title`, whereas
    // `equity` gives `whatis_equity_title`.
    const text = `whatis_${key === 'total_pl' ? 'total_profit' : key}` as const;
    return { title: lang(`${text}_title` satisfies MessageKey), content: lang(`${text}_content` satisfies MessageKey) };
  };
  return Object.fromEntries(explanationStatKeys.map((key) => [key, explain(key)])) as Record<
    ExplanationStatKey,
    StatExplanation
  >;
}
