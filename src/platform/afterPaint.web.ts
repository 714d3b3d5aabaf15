import { after, type Cancel } from './clock';

/** A window out of sight gets no frames, but its work has to be done all the same. */
const PATIENCE_MS = 100;

/** Runs what can't be seen as soon as the answer to a press has been painted, which it would only delay. */
export function afterPaint(run: () => void): Cancel {
  let cancel = after(PATIENCE_MS, run);
  const frame = requestAnimationFrame(() => {
    cancel();
    cancel = after(0, run);
  });
  return () => {
    cancelAnimationFrame(frame);
    cancel();
  };
}
