/*
 * Fetches the instant messages when the provider is mounted and shares them through a context. The
 * request comes from `useInstantMessagingAPI`, its outcome goes into the provider's state, and
 * `useInstantMessaging` reads that state. A consumer must handle null until the request has ended.
 */
import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAsyncWithRetry } from '~/page-kit';
import { useAjax } from '../api/useAjax';

type MessageText = { id?: string; defaultMessage?: string };

export type InstantMessageEntry = {
  type?: string;
  message?: MessageText;
  title?: MessageText;
  action?: { label?: MessageText; url?: string };
};

/** Messages by operating system. "all" is the fallback. */
export type InstantMessages = { [system: string]: { general?: InstantMessageEntry } | undefined };

/** Null while loading, and an empty object if there are no messages or the request failed. */
const InstantMessagingContext = createContext<InstantMessages | null>(null);

export const useInstantMessaging = () => useContext(InstantMessagingContext);

export function useInstantMessagingAPI() {
  const { get } = useAjax();
  return { getInstantMessaging: () => get<InstantMessages>('v1/instant-messaging') };
}

export function InstantMessagingProvider({ children }: { children?: ReactNode }) {
  const { getInstantMessaging } = useInstantMessagingAPI();
  const [messages, setMessages] = useState<InstantMessages | null>(null);
  // A missing response is stored as an empty object, because null would look like loading forever.
  // The empty dependency list keeps a new `getInstantMessaging` function, created on each render,
  // from starting another request.
  useAsyncWithRetry(
    getInstantMessaging,
    (response) => setMessages(response ?? {}),
    () => setMessages({}),
    [],
  );
  return <InstantMessagingContext value={messages}>{children}</InstantMessagingContext>;
}
