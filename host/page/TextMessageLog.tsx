/*
 * Renders the latest text messages with their codes, or a hint if there are none.
 */
import { useTextMessages } from '../useTextMessages';

/**
 * The first entries are kept, so the hook must return the newest messages first.
 */
const MAX_MESSAGES = 5;

/** Text messages that the user has received, newest first. */
export function TextMessageLog() {
  const messages = useTextMessages() ?? [];
  return (
    <section className="log">
      <h2>Text messages</h2>
      {messages.length === 0 && <p>Codes for confirming payments appear here.</p>}
      <ol>
        {messages.slice(0, MAX_MESSAGES).map(({ time, text, code }) => (
          <li key={time + code}>
            {text}: <code>{code}</code>
          </li>
        ))}
      </ol>
    </section>
  );
}
