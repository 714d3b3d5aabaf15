import { useState } from 'react';
import { type SubscriptionKey } from '../../data/prices/subscriptionStore';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';

type Row = { instrument: string };

const flags = { includeDailyChanges: true, includeLastPrice: true, includeHomeConversions: true };

/** Until the list has told what is on the screen, its first rows count as that. */
const FIRST_ROWS = 6;

/** Streams the prices of the rows on the screen, or of all of them. Gives what hears of the rows on the screen. */
export function useRowPrices(rows: readonly Row[], key: SubscriptionKey, isWhole: boolean) {
  const [visible, setVisible] = useState<readonly Row[]>([]);
  const streamed = isWhole ? rows : visible.length > 0 ? visible : rows.slice(0, FIRST_ROWS);
  useSubscribeForInstruments(streamed.map(({ instrument }) => instrument).filter(Boolean), flags, key);
  return setVisible;
}
