import { type Cancel } from './clock';

/** Runs what can't be seen, at once: a phone paints on another thread. */
export function afterPaint(run: () => void): Cancel {
  run();
  return () => undefined;
}
