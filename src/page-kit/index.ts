/**
 * What the pages of funding and hub share. Lists of names only: whoever imports one loads its file and no other
 * (scripts/bundler/directImports.js).
 */

// Who shows the page.
export { AppMode, AppModeProvider, useAppMode } from './place/AppModeProvider';
export { type Place, PlaceProvider, usePlace } from './place';
export { useSystemName } from './place/useSystemName';
export { COOKIE_THEME } from './place/COOKIE_THEME';

// Its language and words.
export { divisions, FundingDivision, getLabel } from './locales/divisions';
export {
  COOKIE_LANGUAGE,
  getAuth0Locale,
  getBraintreeLocale,
  getLocale,
  getPlaidLocale,
  keyOfLocale,
  type Language,
  languageKey,
  languageKeys,
  languages,
  setLocale,
  type SupportedLocale,
} from './locales/languages';
export { lowerFirst } from './locales/lowerFirst';
export { decimalsOf, formatMoney, formatShortMoney, withDecimalMark } from './locales/money';
export { sharedMessages } from './locales/sharedMessages';

// What it reads and sends.
export { type CacheEntry, type CacheState } from './api/answerCache';
export { createAnswerContext } from './api/createAnswerContext';
export { type ClientIdentificationCode, isForcedToDesk, requestSupportCode } from './api/requestSupportCode';
export { type Answer, type ClientCache, createRestClient, type ReadOptions, RequestError } from './api/restClient';
export { isRolledOut, type RolloutEntry } from './api/rollout';
export { useAsync } from './api/useAsync';
export { READ_AGAIN_MS, useAsyncUntilThere } from './api/useAsyncUntilThere';
export { useLoad } from './api/useLoad';
export { isClientError, type SendOutcome, type SendState, useSendOnce } from './api/useSendOnce';
export { useSupportCode } from './api/useSupportCode';

// What it reports.
export { createLogger, type Logger } from './logging/createLogger';
export { plainRecord } from './logging/plainRecord';
export { createTrack, type Track } from './analytics/createTrack';
export { getDeviceId } from './analytics/deviceId';

// Where it leads.
export { type PageRoute, Router, Routes, useLeave, useLocation, useNavigate, useParams, useStayWhile } from './router';

// What it is laid out with.
export { Badge, BadgeType } from './ui/Badge';
export { AmountAvailableBone, AmountBone, Bone, Bones } from './ui/Bone';
export { DrawerAction, DrawerProvider, useDrawerDispatch } from './ui/DrawerProvider';
export { StaticBanner } from './ui/StaticBanner';
export { ROW_HEIGHT, tableHeight, TableSkeleton } from './ui/TableSkeleton';
export { TextArea } from './ui/TextArea';
export { openLink } from './ui/openLink';
export { getWebStyles } from './ui/platformStyles';
export { FlowTitleContext, focusable, useInheritedFocus, useStartAtHeading, useStartAtTitle } from './ui/stepFocus';
export { useDebounced } from './ui/useDebounced';
export { useOneTask } from './ui/useOneTask';
export { getResponsiveSize, makeResponsiveStyles, ScreenSize, useResponsive } from './ui/useResponsive';

// What is chosen from.
export { BottomDrawerPicker } from './select/BottomDrawerPicker';
export { type SelectOption } from './select/DrawerSelectContent';
export { MarkedOption } from './select/MarkedOption';
export { ResponsiveSelect, SelectDrawerHeight, SelectHeaderSize } from './select/ResponsiveSelect';
export { SearchableSelect } from './select/SearchableSelect';
export { SelectContext, SelectProvider, useSelect } from './select/SelectProvider';
export { SelectSkeleton } from './select/SelectSkeleton';

// Accounts, to choose or to tick.
export { AccountItemWithInfoList } from './accounts/AccountItemWithInfoList';
export { AccountSelector, AccountSelectorSkeleton, NEW_ACCOUNT_OPTION_ID } from './accounts/AccountSelector';
export { AccountSelectorOption, type SelectorAccount } from './accounts/AccountSelectorOption';
export { UserItemWithInfoList } from './accounts/UserItemWithInfoList';

// What is told above it.
export { BannerWrapper } from './notices/BannerWrapper';
export {
  type BannerAction,
  BannerActionType,
  BannerContext,
  type BannerItem,
  bannerReducer,
  useBannerDispatch,
} from './notices/bannerStack';
export { createNoticeReducer, INSTANT_MESSAGE_BANNER_ID, type NoticeAction } from './notices/noticeStack';

// What stands at its head, or in its place.
export { type ErrorBody, ErrorHandlingContext, useErrorDisplay } from './pages/ErrorHandlingContext';
export { FailureBoundary } from './pages/FailureBoundary';
export { FundingHubComponentHeader } from './pages/FundingHubComponentHeader';
export { LoadFailed } from './pages/LoadFailed';
export { NavigationBar } from './pages/NavigationBar';
