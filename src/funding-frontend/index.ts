/**
 * What the funding package offers. Lists of names only: whoever imports one loads its file and no other
 * (scripts/bundler/directImports.js).
 */

// The screens of the host app, and what stands around them.
export { Bootstrap, type BootstrapProps } from './flow/Bootstrap';
export { Deposit, type DepositProps } from './deposit/rootScreen';
export { Transfer, type TransferProps } from './history-and-transfer/transfer/rootScreen';
export { Withdrawal, type WithdrawalProps } from './withdrawal/rootScreen';
export { type FundingBootstrapProps } from './flow/FlowRoot';
export { HALVIX_ENV } from './core/settings/settings';
export { SettingsProvider, useSettings } from './core/settings/SettingsProvider';
export { AppMode, AppModeProvider } from './core/bootstrap/AppModeProvider';
export { FundingAppEnv, HalvixActions, HalvixProvider, useAppEnv } from './core/bootstrap/HalvixProvider';
export { SafeAreaProvider } from './core/ui/SafeAreaProvider';
export { ResponsiveSizeProvider } from './core/ui/ResponsiveSizeProvider';
export { LOCALES } from './core/locales/LOCALES';
export { lowerFirst } from './core/locales/lowerFirst';
export { ChangeVisibilityProvider } from './core/ui/ChangeVisibilityProvider';

// What the screens know.
export { type FundingApi, FundingApiContext, FundingSource } from './core/api/FundingApiContext';
export { CacheProvider } from './core/api/CacheProvider';
export { UserContext, UserProvider } from './core/user/UserProvider';
export { type FundingUser } from './core/user/FundingUser';
export { DivisionConfigProvider, useDivisionConfig } from './core/user/DivisionConfigProvider';
export { RolloutProvider } from './core/user/RolloutProvider';
export { useTradingAccounts } from './core/accounts/useTradingAccounts';
export { type FundingTradingAccount } from './core/accounts/FundingTradingAccount';

// What they tell.
export { useErrorHandling } from './core/errors/useErrorHandling';
export { useLogger } from './core/logging/useLogger';
export { AnalyticsProvider } from './core/analytics/AnalyticsProvider';
export { AnalyticsDataProvider } from './core/analytics/AnalyticsDataProvider';
export { PerformanceMetricsProvider } from './core/analytics/PerformanceMetricsProvider';
export { AppLoader } from './core/pages/AppLoader';
export { BannerWrapper } from './core/notices/BannerWrapper';

// What the hub builds on. None of these needs the router, the providers or the texts of funding.
export { type AnswerCache, type CacheEntry, type CacheState, createAnswerCache } from './core/api/answerCache';
export { type ClientCache, createRestClient, joinAddress, type ReadOptions, RequestError } from './core/api/restClient';
export { isClientError, useSendOnce } from './core/api/useSendOnce';
export { useLoad } from './flow/useLoad';
export { LoadFailed } from './flow/LoadFailed';
export { createLogger, type Logger } from './core/logging/createLogger';
export { plainRecord } from './core/logging/plainRecord';
export { createTrack, type Track } from './core/analytics/createTrack';
export { getDeviceId } from './core/analytics/deviceId';
export { useAsync } from './core/user/useAsync';
export { isRolledOut, type RolloutEntry } from './core/user/rollout';
export { divisions, FundingDivision, getLabel } from './core/errors/divisions';
export { formatMoney, formatShortMoney } from './core/locales/money';
export { COOKIE_LANGUAGE, getLocale, languages, setLocale } from './core/locales/languages';
export { type ClientIdentificationCode, isForcedToDesk, requestSupportCode } from './core/support/requestSupportCode';
export { useSupportCode } from './core/support/useSupportCode';
export { openLink } from './core/ui/openLink';
export { TextArea } from './core/ui/TextArea';
export { useDebounced } from './core/ui/useDebounced';
export { useOneTask } from './core/ui/useOneTask';
export { makeResponsiveStyles, ScreenSize, useResponsive } from './core/ui/useResponsive';
export { FailureBoundary } from './core/pages/FailureBoundary';
export { NavigationBar } from './core/pages/NavigationBar';

// What the portal and the back office stand on.
export { Router, Routes, useLeave, useLocation, useNavigate, useParams, type PageRoute } from './core/router';
export { PlaceProvider, usePlace } from './core/place';
export { useSystemName } from './core/place/useSystemName';
export { redirectToAgreementsPage, redirectToVerifyEmailPage } from './core/api/accountPages';
export { COOKIE_THEME } from './core/settings/constants';
export { translations } from './translations';
export { useCurrentUser } from './core/user/UserProvider';
export { useAnalytics } from './core/analytics/AnalyticsProvider';
export { ErrorHandlingProvider } from './core/errors/ErrorHandlingProvider';
export { PageBanners } from './core/notices/PageBanners';
export { BannerActionType, useBannerDispatch } from './core/notices/bannerStack';
export { ErrorBoundary } from './core/pages/ErrorBoundary';
export { ErrorPage } from './core/pages/ErrorPage';

// The parts of the portal's header, and what all funding screens share.
export { ResponsiveSelect, SelectDrawerHeight, SelectHeaderSize } from './ui-kit/select/ResponsiveSelect';
export { SearchableSelect } from './ui-kit/select/SearchableSelect';
export { SelectSkeleton } from './ui-kit/select/SelectSkeleton';
export { SelectContext, SelectProvider, useSelect } from './ui-kit/select/SelectProvider';
export {
  AccountSelector,
  AccountSelectorSkeleton,
  NEW_ACCOUNT_OPTION_ID,
} from './ui-kit/account-selector/AccountSelector';
export { AccountSelectorOption, type SelectorAccount } from './ui-kit/account-selector/AccountSelectorOption';
export { Badge, BadgeType } from './ui-kit/Badge';
export { AmountAvailableBone, AmountBone, Bone, Bones } from './ui-kit/Bone';
export { EnvBadge } from './ui-kit/EnvBadge';
export { ActionButtons, PrintID, sendToPrinter } from './ui-kit/LastPageButtons';
export { type ToolLinks } from './ui-kit/tools/tools';
export { useDrawerDispatch, DrawerAction } from './ui-kit/DrawerProvider';
export { AccountItemWithInfoList } from './ui-kit/list-items/AccountItemWithInfoList';
export { UserItemWithInfoList } from './ui-kit/list-items/UserItemWithInfoList';
export { CARD_ITEM_STATE, CardStateItem } from './ui-kit/list-items/CardStateItem';
export { ROW_HEIGHT, tableHeight, TableSkeleton } from './ui-kit/TableSkeleton';
export { StaticBanner } from './ui-kit/StaticBanner';
export { Header, HeaderLogo, LeftHeader, RightHeader } from './ui-kit/header/Header';
export { FundingHubComponentHeader } from './ui-kit/header/FundingHubComponentHeader';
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
} from './ui-kit/menus/triggers';
export { MetaTrader4MFANotificationBanner } from './ui-kit/tools/ToolPage';
export { toolEvents } from './ui-kit/tools/toolEvents';
export {
  UserProfileContextMenu,
  UserProfileContextMenuContent,
  UserProfileHeader,
  UserProfileMedium,
} from './ui-kit/profile/UserProfile';
export { DrawerProvider } from './ui-kit/DrawerProvider';

// What the flows of money are made of.
export { AmountField } from './flow/AmountField';
export { type AmountCheck } from './flow/amountChecks';
export { QuickAmounts } from './flow/QuickAmounts';
export { CopyText } from './flow/CopyText';
export { NumberedStep } from './flow/NumberedStep';
export { Summary } from './flow/Summary';
export { ConfirmPage } from './flow/ConfirmPage';
export { type PaymentState } from './flow/usePayment';

// Deposits.
export { Deposit as FFDeposit } from './deposit/Deposit';
export { DepositMode } from './payment-methods/DepositConfig';
export { FundingMobile, HubFundingMobile } from './deposit/web-page/FundingMobile';
export { FundingInvestBanner } from './deposit/FundingInvestBanner';
export { PaypalStatus } from './payment-methods/paypal/paypalStatus';
export { useNativeAppMessaging } from './payment-methods/web-view/useNativeAppMessaging';
export { useWebViewMessaging } from './payment-methods/web-view/useWebViewMessaging';
export { MainLayoutScrollContext } from './core/ui/MainLayoutScrollContext';
export { HubPage } from './flow/HubPage';

// Withdrawals.
export { HubWithdrawal } from './withdrawal/HubWithdrawal';
export { WithdrawalMode } from './withdrawal/WithdrawalConfig';

// The portal's pages of deposits, transfers and the history.
export { HubDeposit } from './history-and-transfer/hub-pages/HubDeposit';
export { MarkedOption } from './history-and-transfer/history/MarkedOption';
export { FundingHistory } from './history-and-transfer/history/FundingHistory';
export { HubFundingHistory } from './history-and-transfer/hub-pages/HubFundingHistory';
export { HubTransfer } from './history-and-transfer/hub-pages/HubTransfer';
export { UpgradeProfileCard } from './history-and-transfer/hub-pages/UpgradeProfileCard';

// The brokerage division's own pages and screens.
export {
  ZelmoHubDeposit,
  ZelmoHubTransfer,
  ZelmoHubWithdrawal,
  ZelmoMobileDeposit,
  ZelmoMobileTransfer,
  ZelmoMobileWithdrawal,
} from './zelmo/pages/latePages';

// Bank accounts and cards.
export { BankAccountPage } from './bank-accounts/page/BankAccountPage';
export { HubBankAccountsProfiles, HubCreateBankAccount } from './bank-accounts/hubPages';
export { HubCardProfilePage } from './bank-accounts/card-profiles/CardProfilePage';
export { getFirstOrUnconfirmedBankAccount } from './bank-accounts/records/bankAccountRules';
export { PlaidLinkLauncher } from './bank-accounts/bank-link/PlaidLinkLauncher';

// What the back office embeds.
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
