import { createContext, type ReactNode, useContext } from 'react';
import { useFetchAllOpenPositions } from '../../data/portfolio/useOpenPositions';

const HeldCoinsContext = createContext<ReadonlySet<string>>(new Set());

/** Provides the set of coins that the account holds. Only these coins can be sold. */
export function HeldCoinsProvider({ children }: { children: ReactNode }) {
  const { data } = useFetchAllOpenPositions();
  return <HeldCoinsContext value={new Set(data.map(({ instrument }) => instrument))}>{children}</HeldCoinsContext>;
}

export const useIsCoinHeld = (symbol = ''): boolean => useContext(HeldCoinsContext).has(symbol);
