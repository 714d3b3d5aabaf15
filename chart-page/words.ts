import { type CandlesInterval } from '../src/trading/data/enumerations/candles';

export type Words = { chart: string; close: string; intervals: Record<CandlesInterval, string> };

/** Put in by the build, from the app's catalogues. */
declare const CHART_WORDS: Record<string, Words>;

export const wordsIn = (locale: string): Words => CHART_WORDS[locale] ?? CHART_WORDS.en!;
