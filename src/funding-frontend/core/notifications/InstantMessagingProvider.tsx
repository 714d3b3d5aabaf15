import { type ReactNode, useState } from 'react';
import { useAsyncWithRetry } from '~/page-kit';
import { useAjax } from '../api/useAjax';
import { GeneralInstantMessage } from './GeneralInstantMessage';
import { InstantMessage } from './InstantMessage';
import { type InstantMessages, InstantMessageType } from './instantMessages';
import { InstantMessagingContext } from './InstantMessagingContext';

export function useInstantMessagingAPI() {
  const { get } = useAjax();
  return { getInstantMessaging: () => get<InstantMessages>('/api/v1/instant-messaging') };
}

type Props = {
  children?: ReactNode;
  /** Called to open a link in the server's general message. If omitted, the link is opened by `redirectTo`. */
  openUrl?: (url: string) => void;
  /** Whether to show the server's general message on the page instead of in a banner. */
  inlineNotification?: boolean;
};

/** Loads the server's messages about the funding screens and shows the general one. */
export function InstantMessagingProvider({ children, openUrl, inlineNotification = false }: Props) {
  const { getInstantMessaging } = useInstantMessagingAPI();
  const [messages, setMessages] = useState<InstantMessages | null>(null);
  useAsyncWithRetry(
    getInstantMessaging,
    (response) => setMessages(response ?? {}),
    () => setMessages({}),
    [],
  );
  return (
    <InstantMessagingContext value={messages}>
      {inlineNotification ? (
        <InstantMessage type={InstantMessageType.GENERAL} />
      ) : (
        <GeneralInstantMessage openUrl={openUrl} />
      )}
      {children}
    </InstantMessagingContext>
  );
}
