import { type Cancel } from './clock';

/** Runs the callback immediately, because phones paint on the UI thread, which JavaScript doesn't block. */
export function afterPaint(run: () => void): Cancel {
  run();
  return () => undefined;
}
