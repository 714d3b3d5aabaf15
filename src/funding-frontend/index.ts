/**
 * What the funding package offers. Lists of names only: whoever imports one loads its file and no other
 * (scripts/bundler/directImports.js).
 */

// The screens of the host app, and what stands around them.
export { Bootstrap, type BootstrapProps } from './flow/Bootstrap';
export {
  Deposit,
  type DepositProps,
  Transfer,
  type TransferProps,
  Withdrawal,
  type WithdrawalProps,
} from './flow/rootScreens';
export { type FundingBootstrapProps } from './flow/FlowRoot';
export { HALVIX_ENV } from './core/settings/settings';
export { SettingsProvider, useSettings } from './core/settings/SettingsProvider';
export { AppMode, AppModeProvider } from './core/bootstrap/AppModeProvider';
export { FundingAppEnv, HalvixActions, HalvixProvider } from './core/bootstrap/HalvixProvider';
export { SafeAreaProvider } from './core/ui/SafeAreaProvider';
export { ResponsiveSizeProvider } from './core/ui/ResponsiveSizeProvider';
export { LOCALES } from './core/locales/LOCALES';

// What the screens know.
export { type FundingApi, FundingApiContext, FundingSource } from './core/api/FundingApiContext';
export { CacheProvider } from './core/api/CacheProvider';
export { UserContext, UserProvider } from './core/user/UserProvider';
export { type FundingUser } from './core/user/FundingUser';
export { DivisionConfigProvider } from './core/user/DivisionConfigProvider';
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
export { type CacheEntry, type CacheState, createAnswerCache } from './core/api/answerCache';
export { createRestClient, joinAddress, RequestError } from './core/api/restClient';
export { useSendOnce } from './core/api/useSendOnce';
export { createLogger } from './core/logging/createLogger';
export { plainRecord } from './core/logging/plainRecord';
export { createTrack, type Track } from './core/analytics/createTrack';
export { getDeviceId } from './core/analytics/deviceId';
export { useAsync } from './core/user/useAsync';
export { isRolledOut, type RolloutEntry } from './core/user/rollout';
export { divisions, FundingDivision, getLabel } from './core/errors/divisions';
export { getLocale, languageKey, languages, setLocale } from './core/locales/languages';
export { openLink } from './core/ui/openLink';
export { TextArea } from './core/ui/TextArea';
export { makeResponsiveStyles, ScreenSize, useResponsive } from './core/ui/useResponsive';
export { FailureBoundary } from './core/pages/FailureBoundary';
