/*
 * Renders the messages that the host has recorded, leaving out token requests. A message with
 * fields can be expanded to show them as JSON.
 */
import type { HostMessage } from '~/platform/hostBridge';

/** Filters out token requests, because each call to a back end sends one. */
const isNotTokenRequest = ({ type }: HostMessage) => type !== 'AUTH_REQUEST';

/**
 * Applied after filtering, so token requests don't use up the limit.
 */
const MAX_ENTRIES = 100;

/** Messages that the screens have sent to the host, newest first. */
export function ActionLog({ actions, onClear }: { actions: readonly HostMessage[]; onClear: () => void }) {
  // The index is taken before filtering and serves as the React key, so an expanded entry stays
  // expanded when a message is appended. For example, a token request between two messages leaves
  // keys 0 and 2, shown as 2, 0.
  const entries = actions
    .map((action, index) => ({ action, index }))
    .filter(({ action }) => isNotTokenRequest(action))
    .slice(-MAX_ENTRIES)
    .toReversed();
  return (
    <section className="log">
      <header>
        <h2>Messages to the host</h2>
        {entries.length > 0 && (
          <button type="button" className="quiet" onClick={onClear}>
            Clear
          </button>
        )}
      </header>
      {entries.length === 0 && <p>Messages from the screens appear here.</p>}
      <ol>
        {entries.map(({ action, index }) => (
          <li key={index}>
            <Entry action={action} />
          </li>
        ))}
      </ol>
    </section>
  );
}

function Entry({ action: { type, ...fields } }: { action: HostMessage }) {
  // Without fields there is nothing to expand.
  if (Object.keys(fields).length === 0) return <code>{type}</code>;
  return (
    <details>
      <summary>
        <code>{type}</code>
      </summary>
      <pre>{JSON.stringify(fields, null, 2)}</pre>
    </details>
  );
}
