/**
 * Public exports of the funding package. Contains only re-exports, so that importing one name loads only that name's
 * file (see scripts/bundler/directImports.js).
 */

// Screens for the host app, with their providers
export { Bootstrap, type BootstrapProps } from './flow/Bootstrap';
export { Deposit, type DepositProps } from './deposit/DepositRootScreen';
export { Transfer, type TransferProps } from './history-and-transfer/transfer/TransferRootScreen';
export { Withdrawal, type WithdrawalProps } from './withdrawal/WithdrawalRootScreen';
export { type FundingBootstrapProps } from './flow/FlowRoot';
export { HALVIX_ENV } from './core/settings/settings';
export { SettingsProvider, useSettings } from './core/settings/SettingsProvider';
export { FundingAppEnv, HalvixActions, HalvixProvider, useAppEnv } from './core/bootstrap/HalvixProvider';
export { SafeAreaProvider } from './core/ui/SafeAreaProvider';
export { ResponsiveSizeProvider } from './core/ui/ResponsiveSizeProvider';
export { LOCALES } from './core/locales/LOCALES';
export { ChangeVisibilityProvider } from './core/ui/ChangeVisibilityProvider';

// User and division data
export { type FundingApi, FundingApiContext, FundingSource } from './core/api/FundingApiContext';
export { CacheProvider } from './core/api/CacheProvider';
export { UserContext, UserProvider } from './core/user/UserProvider';
export { type FundingUser } from './core/user/FundingUser';
export { DivisionConfigProvider, useDivisionConfig } from './core/user/DivisionConfigProvider';
export { RolloutProvider } from './core/user/RolloutProvider';
export { useTradingAccounts } from './core/accounts/useTradingAccounts';
export { type FundingTradingAccount } from './core/accounts/FundingTradingAccount';

// Errors, logging and analytics
export { useErrorHandling } from './core/errors/useErrorHandling';
export { useLogger } from './core/logging/useLogger';
export { AnalyticsProvider } from './core/analytics/AnalyticsProvider';
export { AnalyticsDataProvider } from './core/analytics/AnalyticsDataProvider';
export { PerformanceMetricsProvider } from './core/analytics/PerformanceMetricsProvider';
export { AppLoader } from './core/pages/AppLoader';

// Providers for pages that embed these screens. The hub's own pages use them as well.
export { AppMode, AppModeProvider, BannerWrapper, DrawerProvider, FundingHubComponentHeader } from '~/page-kit';

// Shared by the portal and the back office
export { redirectToAgreementsPage, redirectToVerifyEmailPage } from './core/api/accountRedirects';
export { translations } from './translations';
export { useCurrentUser } from './core/user/UserProvider';
export { useAnalytics } from './core/analytics/AnalyticsProvider';
export { ErrorHandlingProvider } from './core/errors/ErrorHandlingProvider';
export { PageBannerProvider } from './core/notifications/PageBannerProvider';
export { ErrorBoundary } from './core/pages/ErrorBoundary';
export { ErrorPage } from './core/pages/ErrorPage';

// Portal header, and components shared by all funding screens
export { EnvBadge } from './ui-kit/EnvBadge';
export { ActionButtons, PrintID, sendToPrinter } from './ui-kit/CompletePageButtons';
export { TextField } from './ui-kit/TextField';
export { type ToolLinks } from './ui-kit/tools/tools';
export { CARD_ITEM_STATE, CardStateItem } from './ui-kit/CardStateItem';
export { Header, HeaderLogo, LeftHeader, RightHeader } from './ui-kit/header/Header';
export { HeaderWithActionButton } from './ui-kit/header/HeaderWithActionButton';
export { SwitcherLabel, TradeHubSwitcher } from './ui-kit/header/TradeHubSwitcher';
export { OverlayContext, OverlayProvider, useOverlay } from './ui-kit/OverlayProvider';
export { CustomerService, CustomerServiceContactInfo, SupportCode } from './ui-kit/support/CustomerService';
export { HelpOptionsContextMenuContent } from './ui-kit/support/HelpOptionsContextMenuContent';
export {
  MenuMedium,
  MenuSmallContextMenuContent,
  Sidebar,
  SidebarDesktop,
  type SidebarItemConfig,
  SidebarItemsConfigType,
} from './ui-kit/menus/Sidebar';
export { type MoreMenuProps } from './ui-kit/menus/MenuPages';
export { MoreMenuMedium } from './ui-kit/menus/MoreMenuMedium';
export {
  MoreMenuSmallContextMenuContent,
  SettingsOptionsContextMenuContent,
  ToolsOptionsContextMenuContent,
} from './ui-kit/menus/contextMenuContents';
export {
  HelpOptionsContextMenu,
  MenuMediumButton,
  MenuSmallContextMenu,
  MoreMenuMediumButton,
  MoreMenuSmallContextMenu,
  SettingsOptionsContextMenu,
  ToolsOptionsContextMenu,
} from './ui-kit/menus/menuTriggers';
export { MetaTrader4MFANotificationBanner } from './ui-kit/tools/ToolPage';
export { toolEvents } from './ui-kit/tools/toolEvents';
export {
  UserProfileContextMenu,
  UserProfileContextMenuContent,
  UserProfileHeader,
  UserProfileMedium,
} from './ui-kit/profile/UserProfile';

// Payment flow components
export { AmountField } from './flow/AmountField';
export { type AmountValidator } from './flow/amountValidation';
export { QuickAmounts } from './flow/QuickAmounts';
export { CopyText } from './flow/CopyText';
export { NumberedStep } from './flow/NumberedStep';
export { Summary } from './flow/Summary';
export { ConfirmPage } from './flow/ConfirmPage';
export { type PaymentState } from './flow/usePayment';

// Deposits
export { Deposit as FFDeposit } from './deposit/Deposit';
export { DepositMode } from './payment-methods/DepositConfig';
export { FundingMobile, HubFundingMobile } from './deposit/web-view-page/FundingMobile';
export { FundingInvestBanner } from './deposit/FundingInvestBanner';
export { PaypalStatus } from './payment-methods/paypal/paypalStatus';
export { useNativeAppMessaging } from './payment-methods/web-view/useNativeAppMessaging';
export { useWebViewMessaging } from './payment-methods/web-view/useWebViewMessaging';
export { MainLayoutScrollContext } from './core/ui/MainLayoutScrollContext';
export { HubPage } from './flow/HubPage';

// Withdrawals
export { HubWithdrawal } from './withdrawal/HubWithdrawal';
export { WithdrawalMode } from './withdrawal/WithdrawalConfig';

// Portal pages for deposits, transfers and the history
export { HubDeposit } from './history-and-transfer/hub-pages/HubDeposit';
export { FundingHistory } from './history-and-transfer/history/FundingHistory';
export { HubFundingHistory } from './history-and-transfer/hub-pages/HubFundingHistory';
export { HubTransfer } from './history-and-transfer/hub-pages/HubTransfer';
export { UpgradeProfileCard } from './history-and-transfer/hub-pages/UpgradeProfileCard';

// Pages and screens for the Polish division
export {
  ZelmoHubDeposit,
  ZelmoHubTransfer,
  ZelmoHubWithdrawal,
  ZelmoMobileDeposit,
  ZelmoMobileTransfer,
  ZelmoMobileWithdrawal,
} from './zelmo/pages/lazyPages';

// Bank accounts and cards
export { BankAccountPage } from './bank-accounts/page/BankAccountPage';
export { HubBankAccountsProfiles, HubCreateBankAccount } from './bank-accounts/hubPages';
export { HubCardProfilePage } from './bank-accounts/card-profiles/CardProfilePage';
export { getFirstOrUnconfirmedBankAccount } from './bank-accounts/records/bankAccountRules';
export { PlaidLinkLauncher } from './bank-accounts/bank-link/PlaidLinkLauncher';

// Components embedded in the back office
export { FeAdminCreatBankAccountForm, type FeAdminUser } from './bank-accounts/back-office/FeAdminCreatBankAccountForm';
export { ExternalUserProvider } from './bank-accounts/back-office/ExternalUserProvider';
export {
  AdjustmentTable,
  type BalanceAdjustmentRow,
  FailedTransactionsTable,
  type FailedTransactionRow,
  FileTable,
  type FileRow,
  FileUploadResultTable,
  type FileUploadResultRow,
} from './bank-accounts/back-office/tables';
