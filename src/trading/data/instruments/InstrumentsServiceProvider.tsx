import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { clearInstrumentsServices, getInstrumentsService, type InstrumentsService } from './InstrumentsService';
import { clearInstrumentStore } from './instrumentStore';

const InstrumentsServiceContext = createContext<InstrumentsService | undefined>(undefined);

/** Gives the selected account's instruments, and forgets all of them when the trading app ends. */
export function InstrumentsServiceProvider({ children }: { children?: ReactNode }) {
  const account = useGatewayAccount();
  useEffect(
    () => () => {
      clearInstrumentsServices();
      clearInstrumentStore();
    },
    [],
  );
  return (
    <InstrumentsServiceContext value={account && getInstrumentsService(account)}>{children}</InstrumentsServiceContext>
  );
}

/** Nothing while the account isn't known. */
export const useInstrumentsService = (): InstrumentsService | undefined => useContext(InstrumentsServiceContext);
