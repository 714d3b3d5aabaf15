import { type Cancel } from './clock';

/** Runs work that has no visible effect immediately, because phones paint on another thread. */
export function afterPaint(run: () => void): Cancel {
  run();
  return () => undefined;
}
