import { Wordmark } from '../Wordmark';

type Props = { text: string; action: string; onAction: () => unknown };

/** Message from the host if there is no root screen to show. */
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
