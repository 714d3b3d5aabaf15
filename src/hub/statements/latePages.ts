/*
 * Wraps three statement screens so that each module is fetched by a dynamic import of its own,
 * which then picks the component by its export name.
 */
import { lateComponent } from '~/platform/lateComponent';
import { type DailyStatementsProps } from './daily/DailyStatements';

// Each report is loaded when it is opened.

export const Statements = lateComponent(async () => (await import('./periodic/Statements')).Statements);
export const DailyStatements = lateComponent<DailyStatementsProps>(
  async () => (await import('./daily/DailyStatements')).DailyStatements,
);
export const TransactionHistory = lateComponent(
  async () => (await import('./history/TransactionHistory')).TransactionHistory,
);
