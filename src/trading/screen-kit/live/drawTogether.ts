import { after } from '~/platform/clock';

/** So long figures wait for each other: with each drawing React Native passes all that stands above them. */
const WAIT_MS = 250;

const waiting = new Set<() => void>();
let phase: 'idle' | 'drawing' | 'gathering' = 'idle';

/** What has changed in the meantime is drawn, and the next changes are gathered; after a quiet while nothing is. */
function drawAll() {
  const draws = [...waiting];
  waiting.clear();
  phase = 'idle';
  draws.forEach(drawSoon);
}

/** Draws at once all that changes in this turn. What comes after it is drawn together, at most four times a second. */
function drawSoon(draw: () => void) {
  if (phase === 'gathering') {
    waiting.add(draw);
    return;
  }
  draw();
  if (phase === 'drawing') return;
  phase = 'drawing';
  queueMicrotask(() => {
    phase = 'gathering';
    after(WAIT_MS, drawAll);
  });
}

/** Follows a figure for a view that shows it: hears of its last change, and of few of those before. */
export function followTogether(subscribe: (listener: () => void) => () => void, draw: () => void) {
  const stop = subscribe(() => drawSoon(draw));
  return () => {
    stop();
    waiting.delete(draw);
  };
}
