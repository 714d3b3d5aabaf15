import { runAfter } from '~/platform/clock';

/** So long figures wait for each other: with each drawing React Native passes all that stands above them. */
const BATCH_INTERVAL_MS = 250;

const pendingUpdates = new Set<() => void>();
let batchPhase: 'idle' | 'drawing' | 'gathering' = 'idle';

/** What has changed in the meantime is drawn, and the next changes are gathered; after a quiet while nothing is. */
function flushUpdates() {
  const draws = [...pendingUpdates];
  pendingUpdates.clear();
  batchPhase = 'idle';
  draws.forEach(scheduleUpdate);
}

/** Draws at once all that changes in this turn. What comes after it is drawn together, at most four times a second. */
function scheduleUpdate(draw: () => void) {
  if (batchPhase === 'gathering') {
    pendingUpdates.add(draw);
    return;
  }
  draw();
  if (batchPhase === 'drawing') return;
  batchPhase = 'drawing';
  queueMicrotask(() => {
    batchPhase = 'gathering';
    runAfter(BATCH_INTERVAL_MS, flushUpdates);
  });
}

/** Follows a figure for a view that shows it: hears of its last change, and of few of those before. */
export function subscribeWithBatching(subscribe: (listener: () => void) => () => void, draw: () => void) {
  const stop = subscribe(() => scheduleUpdate(draw));
  return () => {
    stop();
    pendingUpdates.delete(draw);
  };
}
