import { type PortfolioTradeRow } from '../../data/portfolio/records';

export type InstrumentTradeGroup = { instrumentId?: string; positions: PortfolioTradeRow[] };

/** Groups trades by instrument, in the order in which the instruments first appear. */
export function groupTradesByInstrument(trades: readonly PortfolioTradeRow[] | undefined): InstrumentTradeGroup[] {
  const groups = new Map<string, InstrumentTradeGroup>();
  for (const trade of trades ?? []) {
    const key = trade.instrument ?? '';
    const group = groups.get(key) ?? { instrumentId: trade.instrument, positions: [] };
    groups.set(key, group);
    group.positions.push(trade);
  }
  return [...groups.values()];
}
