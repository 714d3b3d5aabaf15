export { DailyFinancing } from './details/DailyFinancing';
export { OrderFill, type TransactionDetailsProps } from './details/OrderFill';
export { InstrumentInfo, type InstrumentInfoProps } from './instrument/InstrumentInfo';
export { Splash } from './Splash';
export { SupportCode } from './SupportCode';
export { Transactions, type TransactionsProps } from './transactions/Transactions';

export { HalvixModuleConfig, useModuleConfig } from './engine/HalvixModuleConfig';
export { useAccountInfoQuery } from './engine/useAccountInfoQuery';
export { useAccountsQuery } from './engine/useAccountsQuery';
export { useInstrumentInfoQuery } from './engine/useInstrumentInfoQuery';
export { useInstrumentsQuery } from './engine/useInstrumentsQuery';
export { useSupportCodeQuery } from './engine/useSupportCodeQuery';
export { useTransactionsQuery } from './engine/useTransactionsQuery';
export { TransactionReason, TransactionType } from './engine/engineApi';

export { KELCFDDocumentLink, KELSpreadBetCFDDocumentLink, KEMCFDDocumentLink } from './documentLinks';
export {
  Division,
  NativeTransactionDetailsActionType,
  SplashScreenMode,
  TradeChangeType,
  TransactionLabel,
  TransactionsActionType,
} from './enumerations';
export { translations } from './translations';
export { defaultTranslations, isLokaliseKey } from './translations/defaultTranslations';

// Providers for the screens, and functions that format their values.
export {
  CurrencyCode,
  CurrencySignPosition,
  DateFormat,
  formatCurrencyNumber,
  formatNumber,
  formatPercentageNumber,
  getCurrencyFormatDetails,
  getNumberTranslator,
  Locale,
  LocaleProvider,
  ModalProvider,
  PembloProvider,
  PortalProvider,
  Side,
  ToastProvider,
  useLocale,
  ZoneProvider,
} from '~/design-system/older';
