import { useState } from 'react';
import { DEFAULT_INSTRUMENT_PRECISION } from '~/design-system';
import { roundToDecimals } from '../../data/calculations/decimal';

/** What can be changed of an order or trade. */
type EditableValues = {
  price: number;
  quantity: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  expiryTime?: number | null;
};

const serializeValues = ({ price, takeProfit, stopLoss, expiryTime }: EditableValues) =>
  [price, takeProfit || 0, stopLoss || 0, expiryTime || 0].join();

type SentLevels = Pick<EditableValues, 'takeProfit' | 'stopLoss'> & { price?: number };

/** Tells whether somebody else has changed what the user is about to change. */
export function useDetectExternalChanges(current: EditableValues, displayPrecision = DEFAULT_INSTRUMENT_PRECISION) {
  const [initial] = useState(current);
  const [ownChanges, setOwnChanges] = useState<readonly string[]>([]);

  const serializeLevels = ({ price, takeProfit, stopLoss }: SentLevels) =>
    [price, takeProfit, stopLoss].map((value) => roundToDecimals(value || 0, displayPrecision)).join();
  return {
    hasChanged:
      current.quantity !== initial.quantity ||
      (serializeValues(current) !== serializeValues(initial) && !ownChanges.includes(serializeLevels(current))),
    /** What the user is sending from here, which may arrive without an answer. */
    recordOwnChange: (levels: SentLevels) => setOwnChanges((sent) => [...sent, serializeLevels(levels)]),
  };
}
