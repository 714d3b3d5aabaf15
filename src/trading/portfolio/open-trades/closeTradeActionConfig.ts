import { type FillType, type TradeDirection } from '../../data/enumerations/trading';
import { type PortfolioTradeRow } from '../../data/portfolio/records';

/** Data needed to close an open trade. */
export type CloseTradeActionConfig = {
  tradeId: string;
  direction: TradeDirection;
  /** Quantity of the whole trade, because the trade is closed completely. */
  quantity: number;
  /** Instrument ID. */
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
