import { type PortfolioTradeRow } from '../../data/portfolio/records';

export type InstrumentTradeGroup = { instrumentId?: string; positions: PortfolioTradeRow[] };

/** One group for each instrument, in the order in which they first appear. */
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
