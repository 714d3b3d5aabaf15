/*
 * Shares the host's listener ref through context, so that nested components can handle host events
 * without getting the ref as a prop. Outside a provider, or without a ref, the handler hook
 * receives `undefined`.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { type DispatchListenerRef, type HostEventHandler, useHostEventHandler } from '~/app-shell/host-messages';

export const HalvixActions = { APP_FOREGROUND: 'APP_FOREGROUND' } as const;

const HostEventsContext = createContext<DispatchListenerRef | undefined>(undefined);

type Props = { dispatchListenerRef?: DispatchListenerRef; children?: ReactNode };

export const HostEventsProvider = ({ dispatchListenerRef, children }: Props) => (
  <HostEventsContext value={dispatchListenerRef}>{children}</HostEventsContext>
);

export const useHostEvents = (handler: HostEventHandler) => useHostEventHandler(useContext(HostEventsContext), handler);
