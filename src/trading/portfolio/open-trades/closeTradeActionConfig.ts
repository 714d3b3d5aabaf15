import { type FillType, type TradeDirection } from '../../data/enumerations/trading';
import { type PortfolioTradeRow } from '../../data/portfolio/records';

/** What it takes to close an open trade. */
export type CloseTradeActionConfig = {
  tradeId: string;
  direction: TradeDirection;
  /** All of it is closed. */
  quantity: number;
  /** The instrument's id. */
  symbol: string;
  instrumentName?: string;
  fillType?: FillType;
  displayPrecision?: number;
  minTradeSize?: number;
};

export const buildCloseTradeActionConfig = (trade: PortfolioTradeRow): CloseTradeActionConfig => ({
  tradeId: trade.id,
  direction: trade.direction,
  quantity: trade.quantity,
  symbol: trade.instrument,
  instrumentName: trade.instrumentName,
  fillType: trade.fillType?.[0],
  displayPrecision: trade.displayPrecision,
  minTradeSize: trade.instrumentDetails?.minTradeSize,
});
