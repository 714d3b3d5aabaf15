import { useState } from 'react';
import { DEFAULT_INSTRUMENT_PRECISION } from '~/design-system';
import { roundToDecimals } from '../../data/calculations/decimal';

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

/** Detects whether an order or trade was changed on another device while the user is editing it. */
export function useDetectExternalChanges(current: EditableValues, displayPrecision = DEFAULT_INSTRUMENT_PRECISION) {
  const [initial] = useState(current);
  const [ownChanges, setOwnChanges] = useState<readonly string[]>([]);

  const serializeLevels = ({ price, takeProfit, stopLoss }: SentLevels) =>
    [price, takeProfit, stopLoss].map((value) => roundToDecimals(value || 0, displayPrecision)).join();
  return {
    hasChanged:
      current.quantity !== initial.quantity ||
      (serializeValues(current) !== serializeValues(initial) && !ownChanges.includes(serializeLevels(current))),
    /** Records values sent from this screen, because they may take effect even if no response arrives. */
    recordOwnChange: (levels: SentLevels) => setOwnChanges((sent) => [...sent, serializeLevels(levels)]),
  };
}
