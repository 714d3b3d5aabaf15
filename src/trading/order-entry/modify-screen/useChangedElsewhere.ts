import { useState } from 'react';
import { DEFAULT_INSTRUMENT_PRECISION } from '~/design-system';
import { roundTo } from '../../data/calculations/decimal';

/** What can be changed of an order or trade. */
type Changeable = {
  price: number;
  quantity: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  expiryTime?: number | null;
};

const all = ({ price, takeProfit, stopLoss, expiryTime }: Changeable) =>
  [price, takeProfit || 0, stopLoss || 0, expiryTime || 0].join();

type Levels = Pick<Changeable, 'takeProfit' | 'stopLoss'> & { price?: number };

/** Tells whether somebody else has changed what the user is about to change. */
export function useChangedElsewhere(current: Changeable, displayPrecision = DEFAULT_INSTRUMENT_PRECISION) {
  const [first] = useState(current);
  const [own, setOwn] = useState<readonly string[]>([]);

  const levelsOf = ({ price, takeProfit, stopLoss }: Levels) =>
    [price, takeProfit, stopLoss].map((value) => roundTo(value || 0, displayPrecision)).join();
  return {
    hasChanged:
      current.quantity !== first.quantity || (all(current) !== all(first) && !own.includes(levelsOf(current))),
    /** What the user is sending from here, which may arrive without an answer. */
    noteOwn: (levels: Levels) => setOwn((sent) => [...sent, levelsOf(levels)]),
  };
}
