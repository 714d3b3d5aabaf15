import { type CandlesInterval } from '../src/trading/data/enumerations/candles';

export type ChartLabels = { chart: string; close: string; intervals: Record<CandlesInterval, string> };

/** Defined at build time from the app's translations. */
declare const CHART_LABELS: Record<string, ChartLabels>;

export const getChartLabels = (locale: string): ChartLabels => CHART_LABELS[locale] ?? CHART_LABELS.en!;
