import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { clearInstrumentsServices, getInstrumentsService, type InstrumentsService } from './InstrumentsService';
import { clearInstrumentStore } from './instrumentStore';

const InstrumentsServiceContext = createContext<InstrumentsService | undefined>(undefined);

/**
 * Provides the selected account's instruments, and clears the caches of all accounts when the trading app is closed.
 */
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

/** Returns undefined until the account has loaded. */
export const useInstrumentsService = (): InstrumentsService | undefined => useContext(InstrumentsServiceContext);
