/*
 * Wraps the back office components in `lateComponent`, each with a function that imports its
 * module and picks one export. The four statement components share the `statementRoots` import, so
 * loading one of them also loads the code of the others. The props are imported as types, which
 * are erased and therefore don't pull in the components.
 */
import { lateComponent } from '~/platform/lateComponent';
import { type FeAdminClientProps } from './feAdminHost';
import { type SearchByHeaderProps } from './SearchByHeader';
import { type SelectUserModalProps } from './SelectUserModal';
import { type FeAdminSingleUserStatementsProps } from './statementRoots';

// The back office shows them one at a time.

const statementRoots = () => import('./statementRoots');

export const FeAdminSingleUserStatementsProvider = lateComponent<FeAdminSingleUserStatementsProps>(
  async () => (await statementRoots()).FeAdminSingleUserStatementsProvider,
);
export const FeAdminStatementsHeaderProvider = lateComponent<SearchByHeaderProps>(
  async () => (await statementRoots()).FeAdminStatementsHeaderProvider,
);
export const FeAdminSelectUserModalProvider = lateComponent<SelectUserModalProps>(
  async () => (await statementRoots()).FeAdminSelectUserModalProvider,
);
export const FeAdminMultipleAccountsStatementsProvider = lateComponent(
  async () => (await statementRoots()).FeAdminMultipleAccountsStatementsProvider,
);
/**
 * Has an import of its own, as does the transaction history, so neither needs the module of the
 * statement components.
 */
export const FeAdminDailyStatements = lateComponent<FeAdminClientProps>(
  async () => (await import('./FeAdminDailyStatements')).FeAdminDailyStatements,
);
export const FeAdminTransactionHistory = lateComponent<FeAdminClientProps>(
  async () => (await import('./FeAdminTransactionHistory')).FeAdminTransactionHistory,
);
