/**
 * Public exports of the hub package. Contains only re-exports, so that importing one name loads only that name's file
 * (see scripts/bundler/directImports.js).
 */

// Screens of the host app, and their providers.
export { BootstrapHubModule, type BootstrapHubModuleProps } from './shell/core/bootstrap/BootstrapHubModule';
export { CryptoActivationForm, type CryptoActivationFormProps } from './shell/crypto-activation/CryptoActivationForm';
export {
  CryptoActivationStatus,
  type CryptoActivationStatusProps,
} from './shell/crypto-activation/CryptoActivationStatus';
export { HalvixIHSFlow, type HalvixIHSFlowProps } from './shell/marketing/HalvixIHSFlow';
export { HalvixMarketingManager, type HalvixMarketingManagerProps } from './shell/marketing/HalvixMarketingManager';
export { HalvixAddNewAccountForm, type HalvixAddNewAccountFormProps } from './account-opening/HalvixAddNewAccountForm';

// Components and translations for the portal.
export { translations as hubTranslations } from './translations';
export { CardProvider } from './shell/marketing/CardProvider';
export { PortalMarketingManager } from './shell/marketing/PortalMarketingManager';
export { AddAccountButton } from './account-opening/AddAccountButton';
export { AddMt5Account } from './account-opening/AddMt5Account';

// Report pages of the portal.
export { DailyStatements, Statements, TransactionHistory } from './statements/lazyPages';

// Components for the back office, which embeds them.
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
