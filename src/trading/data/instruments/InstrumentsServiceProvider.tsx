import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { forgetInstruments, type InstrumentsService, instrumentsServiceOf } from './InstrumentsService';
import { clearInstrumentStore } from './instrumentStore';

const InstrumentsServiceContext = createContext<InstrumentsService | undefined>(undefined);

/** Gives the selected account's instruments, and forgets all of them when the trading app ends. */
export function InstrumentsServiceProvider({ children }: { children?: ReactNode }) {
  const account = useGatewayAccount();
  useEffect(
    () => () => {
      forgetInstruments();
      clearInstrumentStore();
    },
    [],
  );
  return (
    <InstrumentsServiceContext value={account && instrumentsServiceOf(account)}>{children}</InstrumentsServiceContext>
  );
}

/** Nothing while the account isn't known. */
export const useInstrumentsService = (): InstrumentsService | undefined => useContext(InstrumentsServiceContext);
