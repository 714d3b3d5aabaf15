/**
 * Public API of the hub package. Contains only re-exports, so that the bundler can resolve each import to its source
 * file (see scripts/bundler/directImports.js).
 */

// App screens and their providers.
export { BootstrapHubModule, type BootstrapHubModuleProps } from './shell/core/bootstrap/BootstrapHubModule';
export { CryptoActivationForm, type CryptoActivationFormProps } from './shell/crypto-activation/CryptoActivationForm';
export {
  CryptoActivationStatus,
  type CryptoActivationStatusProps,
} from './shell/crypto-activation/CryptoActivationStatus';
export { HalvixIHSFlow, type HalvixIHSFlowProps } from './shell/marketing/HalvixIHSFlow';
export { HalvixMarketingManager, type HalvixMarketingManagerProps } from './shell/marketing/HalvixMarketingManager';
export { HalvixAddNewAccountForm, type HalvixAddNewAccountFormProps } from './account-opening/HalvixAddNewAccountForm';

// Portal components and translations.
export { translations as hubTranslations } from './translations';
export { CardProvider } from './shell/marketing/CardProvider';
export { PortalMarketingManager } from './shell/marketing/PortalMarketingManager';
export { AddAccountButton } from './account-opening/AddAccountButton';
export { AddMt5Account } from './account-opening/AddMt5Account';

// Portal report pages.
export { DailyStatements, Statements, TransactionHistory } from './statements/lazyPages';

// Components embedded in the back office.
export { type FeAdminErrorHandler, type FeAdminUser } from './statements/back-office/feAdminTypes';
export {
  FeAdminDailyStatements,
  FeAdminMultipleAccountsStatementsProvider,
  FeAdminSelectUserModalProvider,
  FeAdminSingleUserStatementsProvider,
  FeAdminStatementsHeaderProvider,
  FeAdminTransactionHistory,
} from './statements/back-office/lazyFeAdminComponents';
export {
  type FeAdminStatementAccount,
  type FeAdminStatementsApi,
  type StatementBatchItem,
} from './statements/back-office/statementBatch';
export { filename as statementFilename } from './statements/requests/statement';
