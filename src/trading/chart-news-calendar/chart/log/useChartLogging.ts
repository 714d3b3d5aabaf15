import { useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { now } from '~/platform/clock';

export type ChartLogEntry = {
  timestamp: number;
  /** "DEBUG", "INFO", "WARN", "ERROR" or "CRITICAL". */
  severity: string;
  /** JSON for messages to or from the chart page. */
  message: string;
  /** Messages from the chart page are incoming. */
  direction?: 'incoming' | 'outgoing';
};
export type LogMessage = (entry: Omit<ChartLogEntry, 'timestamp'>) => void;

const MAX_LOG_ENTRIES = 500;
const noEntries: readonly ChartLogEntry[] = [];

/** Keeps a chart's latest log entries. New entries only re-render the component if `isVisible` is set. */
export function useChartLogging(isVisible = true) {
  const [log$] = useState(() => createStore<readonly ChartLogEntry[]>(() => noEntries));
  const logMessage: LogMessage = (entry) =>
    log$.setState((entries) => [...entries.slice(1 - MAX_LOG_ENTRIES), { ...entry, timestamp: now() }], true);
  return { logs: useStore(log$, (entries) => (isVisible ? entries : noEntries)), logMessage };
}
