import { Wordmark } from '../Wordmark';

type Props = { text: string; action: string; onAction: () => unknown };

/** Message that the host shows instead of a root screen. */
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
