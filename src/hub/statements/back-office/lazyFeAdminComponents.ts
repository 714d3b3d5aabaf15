/*
 * Exports the back office components through `lazyComponent`, giving each a function that imports
 * the module and returns the component of the same name. The four statement components come from
 * one module, which is evaluated once however many of them are used. Only types are imported
 * statically, because a normal import of a component would load its code up front.
 */
import { lazyComponent } from '~/platform/lazyComponent';
import { type FeAdminClientProps } from './feAdminTypes';
import { type SearchByHeaderProps } from './SearchByHeader';
import { type SelectUserModalProps } from './SelectUserModal';
import { type FeAdminSingleUserStatementsProps } from './feAdminStatementProviders';

// Lazy-loaded, because the back office shows only one kind of report at a time.

const importStatementProviders = () => import('./feAdminStatementProviders');

export const FeAdminSingleUserStatementsProvider = lazyComponent<FeAdminSingleUserStatementsProps>(
  async () => (await importStatementProviders()).FeAdminSingleUserStatementsProvider,
);
export const FeAdminStatementsHeaderProvider = lazyComponent<SearchByHeaderProps>(
  async () => (await importStatementProviders()).FeAdminStatementsHeaderProvider,
);
export const FeAdminSelectUserModalProvider = lazyComponent<SelectUserModalProps>(
  async () => (await importStatementProviders()).FeAdminSelectUserModalProvider,
);
export const FeAdminMultipleAccountsStatementsProvider = lazyComponent(
  async () => (await importStatementProviders()).FeAdminMultipleAccountsStatementsProvider,
);
/**
 * Imports its own module, like the transaction history below, so that showing one report doesn't
 * load the other through this path.
 */
export const FeAdminDailyStatements = lazyComponent<FeAdminClientProps>(
  async () => (await import('./FeAdminDailyStatements')).FeAdminDailyStatements,
);
export const FeAdminTransactionHistory = lazyComponent<FeAdminClientProps>(
  async () => (await import('./FeAdminTransactionHistory')).FeAdminTransactionHistory,
);
