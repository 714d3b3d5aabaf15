import { useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { now } from '~/platform/clock';

export type ChartLogEntry = {
  timestamp: number;
  /** "DEBUG", "INFO", "WARN", "ERROR" or "CRITICAL". */
  severity: string;
  /** Of a protocol message its JSON text. */
  message: string;
  /** From the chart page, or to it. */
  direction?: 'incoming' | 'outgoing';
};
export type LogMessage = (entry: Omit<ChartLogEntry, 'timestamp'>) => void;

const MAX_LOG_ENTRIES = 500;
const noEntries: readonly ChartLogEntry[] = [];

/** The messages of one chart, the newest of them. Only who shows them is drawn again with each. */
export function useChartLogging(isVisible = true) {
  const [log$] = useState(() => createStore<readonly ChartLogEntry[]>(() => noEntries));
  const logMessage: LogMessage = (entry) =>
    log$.setState((entries) => [...entries.slice(1 - MAX_LOG_ENTRIES), { ...entry, timestamp: now() }], true);
  return { logs: useStore(log$, (entries) => (isVisible ? entries : noEntries)), logMessage };
}
