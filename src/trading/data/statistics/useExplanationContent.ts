import { type TextKey, useLocale } from '~/design-system';

/** The account figures that can be explained. */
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

type Explanation = { title: string; content: string };

/** What each figure means, in the user's language. */
export function useExplanationContent(): Record<ExplanationStatKey, Explanation> {
  const { lang } = useLocale();
  const explain = (key: ExplanationStatKey): Explanation => {
    const text = `whatis_${key === 'total_pl' ? 'total_profit' : key}` as const;
    return { title: lang(`${text}_title` satisfies TextKey), content: lang(`${text}_content` satisfies TextKey) };
  };
  return Object.fromEntries(explanationStatKeys.map((key) => [key, explain(key)])) as Record<
    ExplanationStatKey,
    Explanation
  >;
}
