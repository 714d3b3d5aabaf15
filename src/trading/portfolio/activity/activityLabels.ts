import { type MessageKey, ReasonForClosing as PembloReasonForClosing, TradeLabelType } from '~/design-system';
import { ActivityLabelType as KnownLabelType, type TransactionReason } from '../../data/enumerations/activity';
import {
  ActivityTypeToTradeTypeMap as knownLabels,
  DealTitleMapLegacy as knownTitles,
} from '../../data/enumerations/conversions';

export { isAccountTransaction } from '../../data/portfolio/transactions';

/** Types of account transactions. The gateway uses two names for index dividends. */
export const ActivityLabelType = { ...KnownLabelType, INDEX_DIVIDEND: 'INDEX_DIVIDEND' } as const;
export type ActivityLabelType = keyof typeof ActivityLabelType;

/** Titles of the transaction types. */
export const DealTitleMap: Partial<Record<string, MessageKey>> = { ...knownTitles, INDEX_DIVIDEND: 'dividend_index' };

/** Badges of the transaction types. */
export const ActivityTypeToTradeTypeMap: Partial<Record<string, TradeLabelType>> = {
  ...knownLabels,
  INDEX_DIVIDEND: TradeLabelType.Dividend,
};

/** Reasons for closing a trade, by their names in the GraphQL service. */
export const ReasonForClosing: Record<TransactionReason, PembloReasonForClosing> = {
  STOPLOSS: PembloReasonForClosing.StopLoss,
  TAKEPROFIT: PembloReasonForClosing.TakeProfit,
  STOPOUT: PembloReasonForClosing.StopOut,
  TRADECLOSED: PembloReasonForClosing.TradeClosed,
  SPLIT: PembloReasonForClosing.Split,
};
