import { useState } from 'react';
import { type TextMessage, useTextMessages } from './useTextMessages';

/**
 * Simulates text messages on the user's phone. Shows the newest message received since the page was opened, until its
 * code is used or the user dismisses it.
 */
export function TextMessages() {
  const messages = useTextMessages();
  return messages && <NewestTextMessage message={messages[0]} />;
}

function NewestTextMessage({ message }: { message: TextMessage | undefined }) {
  const [dismissedCode, setDismissedCode] = useState(message?.code);
  if (!message?.isWaiting || message.code === dismissedCode) return null;
  return (
    <aside className="text-message" role="status" aria-label="Text message">
      <p>
        {message.text}. Your code: <strong>{message.code}</strong>
      </p>
      <button type="button" aria-label="Dismiss message" onClick={() => setDismissedCode(message.code)}>
        ×
      </button>
    </aside>
  );
}
