import { runAfter } from '~/platform/clock';

/** So long figures wait for each other: with each drawing React Native passes all that stands above them. */
const BATCH_INTERVAL_MS = 250;

const pendingUpdates = new Set<() => void>();
let batchPhase: 'idle' | 'rendering' | 'collecting' = 'idle';

/** What has changed in the meantime is drawn, and the next changes are gathered; after a quiet while nothing is. */
function flushUpdates() {
  const updates = [...pendingUpdates];
  pendingUpdates.clear();
  batchPhase = 'idle';
  updates.forEach(scheduleUpdate);
}

/** Draws at once all that changes in this turn. What comes after it is drawn together, at most four times a second. */
function scheduleUpdate(render: () => void) {
  if (batchPhase === 'collecting') {
    pendingUpdates.add(render);
    return;
  }
  render();
  if (batchPhase === 'rendering') return;
  batchPhase = 'rendering';
  queueMicrotask(() => {
    batchPhase = 'collecting';
    runAfter(BATCH_INTERVAL_MS, flushUpdates);
  });
}

/** Follows a figure for a view that shows it: hears of its last change, and of few of those before. */
export function subscribeWithBatching(subscribe: (listener: () => void) => () => void, render: () => void) {
  const stop = subscribe(() => scheduleUpdate(render));
  return () => {
    stop();
    pendingUpdates.delete(render);
  };
}
