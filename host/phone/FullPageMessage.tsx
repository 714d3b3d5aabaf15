import { Wordmark } from '../Wordmark';

type Props = { text: string; action: string; onAction: () => unknown };

/** The host's own say when no root screen is there to show. */
export function FullPageMessage({ text, action, onAction }: Props) {
  return (
    <main className="notice">
      <Wordmark />
      <p>{text}</p>
      <button type="button" className="primary" onClick={onAction}>
        {action}
      </button>
    </main>
  );
}
