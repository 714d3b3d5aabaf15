import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { type PortfolioTransaction } from '../../data/portfolio/records';
import { getTransactionAmount } from '../activity/getTransactionAmount';
import { calculateTradeProfit } from './calculateTradeProfit';
import { isTruthy, matchesInstrument, matchesOrderType, matchesStatus } from './filterMatchers';
import { type FilterCategory, type ListRecord, type SortFilterConfig, type SortOption } from './SortFilterConfig';

export const SORT_OPEN_DATE: SortOption = { key: 'creationTime', labelKey: 'open_date' };

export const SORT_INSTRUMENT_NAME: SortOption = {
  key: 'instrument',
  labelKey: 'instrument_name',
  readValue: ({ instrument, instrumentDetails }) => (instrumentDetails as InstrumentDetails | null)?.name ?? instrument,
};

export const FILTER_DIRECTION: FilterCategory = {
  key: 'direction',
  labelKey: 'direction',
  options: [
    { key: 'LONG', labelKey: 'buy' },
    { key: 'SHORT', labelKey: 'sell' },
  ],
};

export const FILTER_RESULT: FilterCategory = {
  key: 'result',
  labelKey: 'result',
  options: [
    { key: 'gains', labelKey: 'gains', customValueFn: (profit: number) => profit >= 0, params: ['profit'] },
    { key: 'losses', labelKey: 'losses', customValueFn: (profit: number) => profit < 0, params: ['profit'] },
  ],
};

const profitFilterParams = {
  params: ['instrument', 'direction', 'quantity', 'price', 'instrumentDetails'],
  needsPrice: true,
} as const;
type TradeProfitParams = Parameters<typeof calculateTradeProfit>;

export const FILTER_POSITION_STATE: FilterCategory = {
  key: 'position_state',
  labelKey: 'position_state',
  options: [
    {
      ...profitFilterParams,
      key: 'in_profit',
      labelKey: 'in_profit',
      customValueFn: (...trade: TradeProfitParams) => (calculateTradeProfit(...trade) ?? 0) > 0,
    },
    {
      ...profitFilterParams,
      key: 'in_loss',
      labelKey: 'in_loss',
      customValueFn: (...trade: TradeProfitParams) => (calculateTradeProfit(...trade) ?? 0) < 0,
    },
  ],
};

export const FILTER_RISK_SETUP: FilterCategory = {
  key: '*',
  labelKey: 'risk_setup',
  options: [
    { key: 'stopLoss', labelKey: 'stop_loss', customValueFn: isTruthy, params: ['stopLoss'] },
    { key: 'takeProfit', labelKey: 'take_profit', customValueFn: isTruthy, params: ['takeProfit'] },
  ],
};

const instruments: FilterCategory = {
  key: 'instruments',
  labelKey: 'instruments',
  options: [
    { key: 'gbp_usd', labelKey: 'GBP/USD' },
    { key: 'btc_usd', labelKey: 'BTC/USD' },
  ],
  isMatch: matchesInstrument,
  showAllLink: true,
  showAllLabelKey: 'show_all_instruments',
};

const quantity: SortOption = { key: 'quantity', labelKey: 'trading_volume' };
const price: SortOption = { key: 'price', labelKey: 'order_price' };

export const openPositionsConfig: SortFilterConfig = {
  sortOptions: [SORT_OPEN_DATE, quantity, SORT_INSTRUMENT_NAME],
  filterCategories: [instruments, FILTER_POSITION_STATE, FILTER_DIRECTION, FILTER_RISK_SETUP],
  showViewModeToggle: true,
  viewModeDescriptions: { groupedKey: 'trades_grouped_by_instrument', singleKey: 'each_trade_shown_separately' },
};

export const pendingOrdersConfig: SortFilterConfig = {
  sortOptions: [SORT_OPEN_DATE, price, quantity, SORT_INSTRUMENT_NAME],
  filterCategories: [
    instruments,
    {
      key: 'order_state',
      labelKey: 'position_status',
      options: [
        { key: 'pending', labelKey: 'pending' },
        { key: 'partially_filled', labelKey: 'partially_filled' },
      ],
      isMatch: matchesStatus,
    },
    {
      key: 'order_type',
      labelKey: 'position_type',
      options: [
        { key: 'TAKE_PROFIT', labelKey: 'take_profit' },
        { key: 'STOP_LOSS', labelKey: 'stop_loss' },
        { key: 'MARKET_CLOSE', labelKey: 'market' },
      ],
      isMatch: matchesOrderType,
    },
    FILTER_DIRECTION,
  ],
  showViewModeToggle: false,
};

export const closedPositionsConfig: SortFilterConfig = {
  sortOptions: [
    { key: 'creationTime', labelKey: 'closing_date' },
    { key: 'profit', labelKey: 'net_profit' },
    quantity,
    SORT_INSTRUMENT_NAME,
  ],
  filterCategories: [
    instruments,
    FILTER_RESULT,
    // The record is the deal that closed the trade, so its direction is the opposite of the trade's.
    { ...FILTER_DIRECTION, isMatch: ({ direction }, key) => direction === (key === 'LONG' ? 'SHORT' : 'LONG') },
  ],
  showViewModeToggle: false,
};

export const activityConfig: SortFilterConfig = {
  sortOptions: [
    { key: 'creationTime', labelKey: 'event_date' },
    // Sorts by amount, because transactions that don't belong to a trade have no lots.
    {
      key: 'quantity',
      labelKey: 'amount',
      readValue: (row) => getTransactionAmount(row as ListRecord & PortfolioTransaction),
    },
  ],
  filterCategories: [],
  showViewModeToggle: false,
};

export const ordersHistoryConfig: SortFilterConfig = {
  sortOptions: [SORT_OPEN_DATE, { key: 'executionTime', labelKey: 'execution_time' }, price, SORT_INSTRUMENT_NAME],
  defaultSort: 'executionTime',
  filterCategories: [
    instruments,
    FILTER_DIRECTION,
    {
      key: 'status',
      labelKey: 'status',
      options: [
        { key: 'FILLED', labelKey: 'filled' },
        { key: 'CANCELED', labelKey: 'cancelled' },
        { key: 'REJECTED', labelKey: 'rejected' },
      ],
    },
  ],
  showViewModeToggle: false,
};

export const defaultConfig: SortFilterConfig = {
  sortOptions: [SORT_OPEN_DATE, SORT_INSTRUMENT_NAME],
  filterCategories: [FILTER_DIRECTION],
  showViewModeToggle: false,
};

export const tabConfigs: Record<PortfolioViewKey, SortFilterConfig> = {
  open_positions: openPositionsConfig,
  pending_orders: pendingOrdersConfig,
  closed_positions: closedPositionsConfig,
  activity: activityConfig,
  orders_history: ordersHistoryConfig,
};

export const getDefaultSortKey = ({ defaultSort, sortOptions }: SortFilterConfig): string =>
  defaultSort ?? sortOptions[0]?.key ?? '';

export const useSortFilterConfig = (view: PortfolioViewKey): SortFilterConfig => tabConfigs[view] ?? defaultConfig;
