import { type Cancel, runAfter } from './clock';

/** Hidden windows get no animation frames, so the work runs after this time instead. */
const FRAME_TIMEOUT_MS = 100;

/** Runs work that has no visible effect after the next paint, so that it doesn't delay the response to a press. */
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
