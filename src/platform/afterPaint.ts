import { type Cancel } from './clock';

/** Runs the callback immediately, because phones paint on another thread. */
export function afterPaint(run: () => void): Cancel {
  run();
  return () => undefined;
}
