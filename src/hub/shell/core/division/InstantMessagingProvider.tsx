import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAsyncWithRetry } from '~/page-kit';
import { useAjax } from '../api/useAjax';

type MessageText = { id?: string; defaultMessage?: string };

/** Message from the back office to users. */
export type InstantMessageEntry = {
  type?: string;
  message?: MessageText;
  title?: MessageText;
  action?: { label?: MessageText; url?: string };
};

/** Messages by operating system. Those under "all" are the fallback. */
export type InstantMessages = { [system: string]: { general?: InstantMessageEntry } | undefined };

/** Null until the first response, and an empty object if there are no messages or loading has failed. */
const InstantMessagingContext = createContext<InstantMessages | null>(null);

export const useInstantMessaging = () => useContext(InstantMessagingContext);

export function useInstantMessagingAPI() {
  const { get } = useAjax();
  return { getInstantMessaging: () => get<InstantMessages>('v1/instant-messaging') };
}

export function InstantMessagingProvider({ children }: { children?: ReactNode }) {
  const { getInstantMessaging } = useInstantMessagingAPI();
  const [messages, setMessages] = useState<InstantMessages | null>(null);
  useAsyncWithRetry(
    getInstantMessaging,
    (response) => setMessages(response ?? {}),
    () => setMessages({}),
    [],
  );
  return <InstantMessagingContext value={messages}>{children}</InstantMessagingContext>;
}
