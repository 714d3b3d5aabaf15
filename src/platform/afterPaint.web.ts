import { type Cancel, runAfter } from './clock';

/** Fallback delay for hidden windows, which don't receive animation frames. */
const FRAME_TIMEOUT_MS = 100;

/**
 * Runs the callback after the next paint, so that work without a visible effect doesn't delay the response to a press.
 */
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
