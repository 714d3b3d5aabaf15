import { type MessageKey, ReasonForClosing as PembloReasonForClosing, TradeLabelType } from '~/design-system';
import { ActivityLabelType as KnownLabelType, type TransactionReason } from '../../data/enumerations/activity';
import {
  ActivityTypeToTradeTypeMap as knownLabels,
  DealTitleMapLegacy as knownTitles,
} from '../../data/enumerations/conversions';

export { isAccountTransaction } from '../../data/portfolio/transactions';

/** What an account booking was for. The gateway has two names for the dividend of an index. */
export const ActivityLabelType = { ...KnownLabelType, INDEX_DIVIDEND: 'INDEX_DIVIDEND' } as const;
export type ActivityLabelType = keyof typeof ActivityLabelType;

/** The title of such a booking. */
export const DealTitleMap: Partial<Record<string, MessageKey>> = { ...knownTitles, INDEX_DIVIDEND: 'dividend_index' };

/** Its badge. */
export const ActivityTypeToTradeTypeMap: Partial<Record<string, TradeLabelType>> = {
  ...knownLabels,
  INDEX_DIVIDEND: TradeLabelType.Dividend,
};

/** Why a trade was closed, as the GraphQL service says it. */
export const ReasonForClosing: Record<TransactionReason, PembloReasonForClosing> = {
  STOPLOSS: PembloReasonForClosing.StopLoss,
  TAKEPROFIT: PembloReasonForClosing.TakeProfit,
  STOPOUT: PembloReasonForClosing.StopOut,
  TRADECLOSED: PembloReasonForClosing.TradeClosed,
  SPLIT: PembloReasonForClosing.Split,
};
