import { useEffect, useState } from 'react';

export type TextMessage = {
  time: string;
  text: string;
  code: string;
  /** The code can still be used. */
  isWaiting: boolean;
};

const interval = 1000;

/** The text messages that the customer has got, the newest first; nothing before they were asked for. */
export function useTextMessages() {
  const [messages, setMessages] = useState<readonly TextMessage[]>();
  useEffect(() => {
    const look = async () => {
      const answer = await fetch('/control/sms').catch(() => undefined);
      if (answer?.ok) setMessages((await answer.json()) as TextMessage[]);
    };
    void look();
    const timer = window.setInterval(() => void look(), interval);
    return () => window.clearInterval(timer);
  }, []);
  return messages;
}
