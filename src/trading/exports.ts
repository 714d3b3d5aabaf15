/**
 * Exports for apps that embed the trading package as a whole. Our own screens import individual files instead, so that
 * each root screen loads only the code that it needs.
 */
export {
  AppConfig,
  EnvironmentType,
  INVALID_DIVISION,
  Module,
  TradingAccountType,
  useAppConfig,
} from '~/app-shell/trading-config';
export { AccountContext, AccountProvider, useAccount } from './data/account/AccountProvider';
export { accountUpdateStore$, INITIAL_ACCOUNT_STATE, useAccountBalance } from './data/account/accountUpdateStore';
export { mapServerAndTagsToType } from './data/account/mapServerAndTagsToType';
export { useAccountUpdate, useAccountUpdateV2 } from './data/account/useAccountUpdate';
export { useAccountUpdateV3 } from './data/account/useAccountUpdateV3';
export { useUserExtendedQuery } from './data/account/useUserExtendedQuery';
export {
  calculateOnePipValue,
  calculatePriceValidation,
  calculateTradeValue,
  calculateUnitToCurrencyPairValidations,
  calculateVolumeValidation,
} from './data/calculations/marginOrderCalculations';
export {
  expiryDurations,
  getExpiryTimestamp,
  ORDER_EXPIRY_SELECTOR_CHOICES,
  OrderExpiryDate,
  OrderExpiryDates,
} from './data/calculations/orderExpiry';
export {
  calculatePrecision,
  ceilStep,
  DEFAULT_CRYPTO_PRECISION,
  getCurrencyAndUnitValues,
  getOrderPriceValue,
  getPriceValidatorErrorMessage,
  isMarketOrder,
  isSideBuy,
  isStopOrder,
  isTakeProfit,
  numberFixedDecimals,
  numberTypeFieldChecker,
  roundStep,
  shouldCalculateForOrderType,
  UNITS_TO_LOTS,
} from './data/calculations/orderUtilities';
export { calculateAddPipsToPrice, calculateProfitLoss, getPipsMultiplier } from './data/calculations/pips';
export {
  calculatePositionMetrics,
  getConvertedProfitLoss,
  useCalculateOpenPositionsProfitLoss,
} from './data/calculations/positionProfit';
export {
  calculateSpotOrderEstimates,
  getInstrumentCommissionFee,
} from './data/calculations/calculateSpotOrderEstimates';
export { useDisplayExpiryText } from './data/calculations/useDisplayExpiryText';
export { useOrderCalculations, useSpotPriceCalculation } from './data/calculations/useOrderCalculations';
export { useSpotOrderCalculation, useSpotOrderEstimates } from './data/calculations/useSpotOrderCalculation';
export {
  generateAmountValidationMessage,
  generatePriceValidationMessage,
  generateVolumeValidationMessage,
} from './data/calculations/validationMessages';
export {
  balanceFieldValidator,
  combineValidators,
  createValidator,
  marginPendingOrderPriceValidator,
  noValidation,
  positiveValueValidator,
  priceValidator,
  spotPendingOrderPriceValidator,
  stopLossPriceValidator,
  takeProfitPriceValidator,
  unitToCurrencyCurrencyValidator,
  unitToCurrencyUnitValidator,
  volumeValidator,
} from './data/calculations/validators';
export { isPlatformWeb } from './data/common/isPlatformWeb';
export { useDeveloperMenu } from './data/developerMenu/useDeveloperMenu';
export { Currency } from './data/enumerations/Currency';
export { DivisionId } from './data/enumerations/DivisionId';
export {
  ASSET_CLASS_ICONS,
  AssetClass,
  assetClassesTranslationsMap,
  AvailableAssetClasses,
  isShareCfd,
} from './data/enumerations/assetClasses';
export { CandlesIntervalMap } from './data/enumerations/candles';
export {
  getInstrumentListsByCategory,
  INSTRUMENT_LIST_ICONS,
  InstrumentListCategory,
  instrumentListCategoryMap,
  InstrumentListId,
  instrumentListTranslationsMap,
  isShareCfdList,
} from './data/enumerations/instrumentLists';
export { MarginPortfolioTabs } from './data/enumerations/portfolioTabs';
export {
  Cfds,
  ChartMode,
  DEBOUNCE_MS,
  ITradeMode,
  MarketHourType,
  PriceMovement,
  PriceMovementToPembloPriceMovement,
  ReduceTradeField,
  TradeDirection,
  TradeDirectionToOppositeSide,
  TradeDirectionToPembloSide,
  UnitToCurrencyField,
} from './data/enumerations/trading';
export { ValidationErrorMessages, ValidationTranslationMap } from './data/enumerations/validation';
export { mobileCdnAssetUrl } from './data/environment/mobileCdnAssetUrl';
export { useEnvironment } from './data/environment/useEnvironment';
export { useFavouriteInstruments, useFavouriteInstrumentsStorage } from './data/favourites/useFavouriteInstruments';
export { formatNumericValue, getCurrencyParameters, mapToCurrencyCode } from './data/formatting/amounts';
export { formatLongName, getInitials } from './data/formatting/names';
export {
  getPrecisionForSymbol,
  PRECISION_FOR_WORKAROUND_SYMBOLS,
  selectDependingOnSymbolType,
  WORKAROUND_PRECISION_SYMBOLS,
} from './data/formatting/symbols';
export { graphql } from './data/graphql/documents';
export { GraphQLProvider, GraphQLSessionGate, useGraphQLClient } from './data/graphql/GraphQLProvider';
export {
  useBooksUpdate,
  useLazyQuery,
  useMutation,
  usePendingOrdersUpdate,
  useQuery,
  useSubscription,
  useHoldingsUpdate,
  useTradesUpdate,
} from './data/graphql/hooks';
export { useProfileStorage } from './data/graphql/useProfileStorage';
export {
  useOrdersStatus,
  useTradesStatus,
  useTradingStatus,
  useTransactionsStatus,
} from './data/graphql/useTradingStatus';
export { gatewayUrls, getUrlWithParams, mutationGatewayUrls } from './data/gateway/gatewayUrls';
export { deleteData, fetchData, getDefaultRequestHeaders, postData, putData } from './data/gateway/requests';
export { useExecutionUrl } from './data/gateway/useExecutionUrl';
export { getInstrumentsService, InstrumentsService } from './data/instruments/InstrumentsService';
export { InstrumentsServiceProvider, useInstrumentsService } from './data/instruments/InstrumentsServiceProvider';
export { fetchInstruments, fetchInstrumentsByCategory, isPriceDelay } from './data/instruments/fetchInstruments';
export { fetchPageByAssetClassWithPrices, fetchPageByIdsWithPrices } from './data/instruments/fetchInstrumentPages';
export { isMarketOpenNow, transformMarketHoursNew } from '~/design-system';
export { useAvailableAssetClassesQuery } from './data/instruments/useAvailableAssetClassesQuery';
export {
  fetchInstrumentLists,
  getInstrumentListsQueryKey,
  useInstrumentListsQuery,
} from './data/instruments/useInstrumentListsQuery';
export {
  useFavouriteInstrumentsWithPricesQuery,
  useInstrumentsByAssetClassWithPricesQuery,
  usePaginatedInstrumentsByIdsQuery,
  useUserInstrumentsQuery,
} from './data/instruments/useInstrumentPages';
export {
  useInstrumentsBase,
  useInstrumentsBaseByIds,
  useInstrumentsBaseReady,
  useInstrumentsBaseStatus,
  useIsMarketOpen,
} from './data/instruments/useInstrumentStore';
export { useInstrumentStream } from './data/instruments/useInstrumentStream';
export {
  fetchInstrumentsBase,
  INSTRUMENTS_BASE_MIN_SEARCH_LENGTH,
  useInstrumentsBaseInfiniteQuery,
} from './data/instruments/useInstrumentsBaseInfiniteQuery';
export { fetchInstrumentsDetails, useInstrumentsDetailsQuery } from './data/instruments/useInstrumentsDetailsQuery';
export { useInstrumentsSearchQuery } from './data/instruments/useInstrumentsSearchQuery';
export { useLoader, useLoaderState } from './data/loader/loaders';
export { navigationStore$ } from './data/navigation/navigationStore';
export { resolveOrderPreviewFillType } from './data/orders/fillType';
export {
  useCancelOrderMutation,
  useCloseTradeMutation,
  useCreateOrderMutation,
  useModifyOrderMutation,
  useModifyTradeMutation,
} from './data/orders/useOrderMutations';
export { withAdjust } from './data/orders/withAdjust';
export { eventEmitter, Events } from './data/portfolio/events';
export { handlePortfolioUpdates } from './data/portfolio/handlePortfolioUpdates';
export {
  fetchTradeAndInstrumentDetails,
  getOpenPositionsQueryKey,
  getTradesWithPL,
  useFetchAllOpenPositions,
  useOpenPositionsQuery,
  usePortfolioPositionByInstrumentQuery,
  useTradeDetails,
} from './data/portfolio/useOpenPositions';
export {
  fetchAllPendingOrders,
  reservedQuantityFromPendingOrdersForInstrument,
  useOrderData,
  usePendingOrdersQuery,
  usePortfolioHistoryQuery,
  useReservedFromPendingOrdersQuery,
} from './data/portfolio/usePortfolioOrders';
export { usePortfolioTabRefetch } from './data/portfolio/usePortfolioTabRefetch';
export { usePortfolioUpdate } from './data/portfolio/usePortfolioUpdate';
export {
  fetchOrderClosedTransactions,
  getAccountTransactionBalance,
  getAccountTransactionBalanceChange,
  isAccountTransaction,
  useOrderClosedTransactionsQuery,
} from './data/portfolio/transactions';
export {
  buildOrderPreviewRequestBody,
  fetchOrderPreview,
  getOrderPreviewQueryKey,
  isOrderPreviewInputReady,
} from './data/preview/orderPreview';
export { useOrderPreview, useOrderPreviewQuery } from './data/preview/useOrderPreview';
export { PriceProvider, usePriceContext, withPrices } from './data/prices/provider/PriceProvider';
export { priceStore$ } from './data/prices/priceStore';
export { subscriptionStore$ } from './data/prices/subscriptionStore';
export { usePriceQuery } from './data/prices/usePriceQuery';
export {
  useCurrentPrice,
  useHomeConversion,
  usePrice,
  usePriceAsk,
  usePriceBid,
  usePriceChartPrice,
  usePriceDailyChanges,
} from './data/prices/usePrices';
export { useSubscribeForInstruments } from './data/prices/useSubscribeForInstruments';
export {
  useInstrumentsCategoriesQuery,
  useShouldShowCFDsPromo,
  useShouldShowEtfCfdsPromo,
  useStoreAccessStatusToSharesCFDs,
} from './data/promotions/usePromotions';
export { PAGINATION_LIMIT } from './data/queryCache/pages';
export { useUpdateInfiniteCache } from './data/queryCache/useUpdateInfiniteCache';
export { explanationStatKeys, useExplanationContent } from './data/statistics/useExplanationContent';
export { useAsyncStorage } from './data/storage/useAsyncStorage';
export { useStream, useStreamV2 } from './data/streams/useStream';
export { ContactOptionsSection, ContactOptionsType, useContactUsQuery } from './data/support/useContactUsQuery';
export { addNavigationBreadcrumb } from './data/tracking/addNavigationBreadcrumb';
export { initMonitoring } from './data/tracking/initMonitoring';
export { usePrevious } from './data/common/usePrevious';
export { computeVwap } from './data/tracking/computeVwap';
export { useAdjust } from './data/tracking/useAdjust';
export { useBaseLatencyTracker, useOrderLatencyTracker, useTimeTracker } from './data/tracking/useLatencyTracker';
export { useAppState } from './screen-kit/device/useAppState';
export { useSafeArea } from './screen-kit/device/useSafeArea';
export { useScreenStatus } from './screen-kit/device/useScreenStatus';
export { withSafeArea } from './screen-kit/device/withSafeArea';
export { useMaintenanceWindow } from './data/account/useMaintenanceWindow';
export {
  GlobalToastsDataContext,
  GlobalToastsProvider,
  useGlobalToasts,
} from './screen-kit/toasts/GlobalToastsProvider';
export { AccountTypeName, getAccountSubTypes, TradingEngines } from './portfolio/accounts/accountTypes';

// Shared components.
export { ActivitySummary, LegacyActivitySummary } from './components/activity-summary/ActivitySummary';
export { LegacyClosedTradeSummary } from './components/closed-trade-summary/LegacyClosedTradeSummary';
export { HoldingSummary } from './components/holding-summary/HoldingSummary';
export { HistoryCryptoOrderSummary } from './components/order-summary/HistoryCryptoOrderSummary';
export { HistoryOrderSummary } from './components/order-summary/HistoryOrderSummary';
export { OrderSummary } from './components/order-summary/OrderSummary';
export { PendingCryptoOrderSummary } from './components/order-summary/PendingCryptoOrderSummary';
export { PositionSummary } from './components/position-summary/PositionSummary';
export { useLocalizedTradeSummaryData } from './components/trade-summary/localizeTradeSummary';
export { TradeSummary } from './components/trade-summary/TradeSummary';
export { VintageTradeSummary } from './components/trade-summary/VintageTradeSummary';
export { TradeDirectionHeader } from './components/trade-direction-header/TradeDirectionHeader';
export { InstrumentInfo } from './components/instrument-info/InstrumentInfo';
export {
  DelayedPriceText,
  InstrumentInfoHeader,
  MarketStatusLabel,
} from './components/instrument-info/InstrumentInfoHeader';
export {
  InformationRow,
  InstrumentInformationSection,
} from './components/instrument-info/InstrumentInformationSection';
export { KeyInformationLink } from './components/instrument-info/KeyInformationLink';
export { FinancingCosts, FinancingCostsCommission, FinancingCostsRow, MarketHours, SupportCode } from '~/design-system';
export { SettingsItem, SettingsItemSpacing, SettingsItemWrapper } from './components/settings/SettingsItem';
export { SettingsSection } from './components/settings/SettingsSection';
export { ExplanationDialog } from './components/explanation/ExplanationDialog';
export { LegendStatExplanationDialog } from './components/explanation/LegendStatExplanationDialog';
export { EtfCfdsPromo } from './components/promotions/EtfCfdsPromo';
export { SharesCFDsPromo } from './components/promotions/SharesCFDsPromo';
export { Disable2FA } from './components/two-factor/Disable2FA';
export { Enable2FA, PlatformOS } from './components/two-factor/Enable2FA';
export { Step } from './components/two-factor/Step';
export { WebView } from './components/web-view/WebView';
export { usePushNotificationsRegistration } from './frame/account/usePushNotificationsRegistration';
export { PortfolioUpdateManager } from './frame/portfolio/PortfolioUpdateManager';
export { AccountUpdateManager, InstrumentStreamManager, PriceStreamManager } from './frame/root/streamManagers';
export { FavouriteInstruments } from './markets/lists/FavouriteInstruments';
export { InstrumentRate } from './markets/rate/InstrumentRate';
export { ZelmoInstrumentRateComponent } from './markets/rate/ZelmoInstrumentRateComponent';
export { SwipeableListItem } from './markets/rows/SwipeableListItem';
export { WatchlistItem } from './markets/watchlists/WatchlistItem';
export { OrderConfirmSuccess } from './order-actions/confirmation/OrderConfirmSuccess';
export { OrderBounds } from './order-controls/OrderBounds';
export { OrderTypePicker } from './order-controls/OrderTypePicker';
export { OrderRiskManagement } from './order-controls/levels/OrderRiskManagement';
export { OrderMargin } from './order-controls/metrics/OrderMargin';
export { OrderEntryPrice } from './order-controls/price/OrderEntryPrice';
export { CollapsibleHeader } from './order-entry/ticket/CollapsibleHeader';
export { useLocalTicketValidation } from './order-entry/validation/useLocalTicketValidation';
export { validateMarginTicketFields } from './order-entry/validation/validateMarginTicketFields';
export { AccountCard } from './portfolio/accounts/AccountCard';
export { CloseAccountDrawer } from './portfolio/accounts/CloseAccountDrawer';
export { CreateMT5Account } from './portfolio/accounts/CreateMT5Account';
export { MarginBar } from './components/account-stats/MarginBar';
export { InstrumentsHeader } from './portfolio/headers/InstrumentsHeader';
export { PortfolioHeader } from './portfolio/headers/PortfolioHeader';
export { SortFilter } from './portfolio/sort-filter/SortFilter';
export { CashListHeader } from './spot/lists/CashListHeader';
export { AmountCard } from './spot/order-screen/HoldingAmountCard';

// Chart, news, calendar and sentiment.
export { CandleService } from './chart-news-calendar/chart/CandleService';
export { Chart } from './chart-news-calendar/chart/Chart';
export { FullScreenChart } from './chart-news-calendar/chart/FullScreenChart';
export { ChartLogList } from './chart-news-calendar/chart/log/ChartLogList';
export { useChartLogging } from './chart-news-calendar/chart/log/useChartLogging';
export { useCandleInterval } from './chart-news-calendar/chart/useCandleInterval';
export { useCandleService } from './chart-news-calendar/chart/useCandleService';
export { EconomicCalendar } from './chart-news-calendar/calendar/EconomicCalendar';
export {
  ECONOMIC_CALENDAR_ALL_LEVELS_SIZE,
  economicCalendarStore$,
} from './chart-news-calendar/calendar/economicCalendarStore';
export { Labs } from './chart-news-calendar/labs-news/Labs';
export { News } from './chart-news-calendar/labs-news/News';
export { NewsDetail } from './chart-news-calendar/labs-news/NewsDetail';
export { NewsHeader } from './chart-news-calendar/labs-news/NewsHeader';
export { useNewsQuery } from './chart-news-calendar/labs-news/useNewsQuery';
export { TradersSentiment } from './chart-news-calendar/sentiment/TradersSentiment';
export {
  HottestMarkets as TradersSentimentHottestMarkets,
  MostActive as TradersSentimentMostActive,
  TopMovers as TradersSentimentTopMovers,
} from './chart-news-calendar/sentiment/sentimentListScreens';
