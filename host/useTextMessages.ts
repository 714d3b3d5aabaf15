import { useEffect, useState } from 'react';

export type TextMessage = {
  time: string;
  text: string;
  code: string;
  /** Whether the code can still be used. */
  isWaiting: boolean;
};

const POLL_INTERVAL_MS = 1000;

/** Returns the text messages that the user has received, newest first, or undefined until they are loaded. */
export function useTextMessages() {
  const [messages, setMessages] = useState<readonly TextMessage[]>();
  useEffect(() => {
    const fetchMessages = async () => {
      const response = await fetch('/control/sms').catch(() => undefined);
      if (response?.ok) setMessages((await response.json()) as TextMessage[]);
    };
    void fetchMessages();
    const timer = window.setInterval(() => void fetchMessages(), POLL_INTERVAL_MS);
    return () => window.clearInterval(timer);
  }, []);
  return messages;
}
