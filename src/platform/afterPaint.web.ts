import { type Cancel, runAfter } from './clock';

/** A window out of sight gets no frames, but its work has to be done all the same. */
const FRAME_TIMEOUT_MS = 100;

/** Runs what can't be seen as soon as the answer to a press has been painted, which it would only delay. */
export function afterPaint(run: () => void): Cancel {
  let cancel = runAfter(FRAME_TIMEOUT_MS, run);
  const frame = requestAnimationFrame(() => {
    cancel();
    cancel = runAfter(0, run);
  });
  return () => {
    cancelAnimationFrame(frame);
    cancel();
  };
}
