/*
 * Defers the modules of three statement screens to separate dynamic imports. Each loader returns
 * the named component from its module rather than a default export.
 */
import { lazyComponent } from '~/platform/lazyComponent';
import { type DailyStatementsProps } from './daily/DailyStatements';

// Lazy-loaded, because users open only one report at a time.

export const Statements = lazyComponent(async () => (await import('./periodic/Statements')).Statements);
export const DailyStatements = lazyComponent<DailyStatementsProps>(
  async () => (await import('./daily/DailyStatements')).DailyStatements,
);
export const TransactionHistory = lazyComponent(
  async () => (await import('./history/TransactionHistory')).TransactionHistory,
);
