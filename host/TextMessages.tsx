import { useEffect, useState } from 'react';

type TextMessage = { time: string; text: string; code: string };

const interval = 1000;

/** The customer's telephone: the newest text message with a code that came while the page was open. */
export function TextMessages() {
  const [newest, setNewest] = useState<TextMessage>();
  const [seen, setSeen] = useState<string>();
  useEffect(() => {
    const look = async () => {
      const answer = await fetch('/control/sms').catch(() => undefined);
      if (!answer?.ok) return undefined;
      const [message] = (await answer.json()) as TextMessage[];
      setNewest(message);
      return message;
    };
    void look().then((old) => setSeen(old?.code));
    const timer = window.setInterval(() => void look(), interval);
    return () => window.clearInterval(timer);
  }, []);
  if (!newest || newest.code === seen) return null;
  return (
    <aside className="text-message" role="status" aria-label="Text message">
      <p>
        {newest.text}. Your code: <strong>{newest.code}</strong>
      </p>
      <button type="button" aria-label="Put the message away" onClick={() => setSeen(newest.code)}>
        ×
      </button>
    </aside>
  );
}
