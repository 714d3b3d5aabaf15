import { type MessageKey, ReasonForClosing as PembloReasonForClosing, TradeLabelType } from '~/design-system';
import { ActivityLabelType as BaseActivityLabelType, type TransactionReason } from '../../data/enumerations/activity';
import {
  ActivityTypeToTradeTypeMap as baseBadges,
  DealTitleMapLegacy as baseTitles,
} from '../../data/enumerations/conversions';

export { isAccountTransaction } from '../../data/portfolio/transactions';

/** Types of account transactions. The gateway uses two names for index dividends. */
export const ActivityLabelType = { ...BaseActivityLabelType, INDEX_DIVIDEND: 'INDEX_DIVIDEND' } as const;
export type ActivityLabelType = keyof typeof ActivityLabelType;

/** Titles by transaction type. */
export const DealTitleMap: Partial<Record<string, MessageKey>> = { ...baseTitles, INDEX_DIVIDEND: 'dividend_index' };

/** Badges by transaction type. */
export const ActivityTypeToTradeTypeMap: Partial<Record<string, TradeLabelType>> = {
  ...baseBadges,
  INDEX_DIVIDEND: TradeLabelType.Dividend,
};

/** Maps the GraphQL service's reasons for closing a trade to those of the design system. */
export const ReasonForClosing: Record<TransactionReason, PembloReasonForClosing> = {
  STOPLOSS: PembloReasonForClosing.StopLoss,
  TAKEPROFIT: PembloReasonForClosing.TakeProfit,
  STOPOUT: PembloReasonForClosing.StopOut,
  TRADECLOSED: PembloReasonForClosing.TradeClosed,
  SPLIT: PembloReasonForClosing.Split,
};
