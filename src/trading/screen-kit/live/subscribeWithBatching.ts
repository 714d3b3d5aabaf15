import { runAfter } from '~/platform/clock';

/**
 * Interval at which changes are rendered together, in milliseconds. Batching matters on phones, where every render
 * traverses all parent components.
 */
const BATCH_INTERVAL_MS = 250;

const pendingUpdates = new Set<() => void>();
let batchPhase: 'idle' | 'rendering' | 'collecting' = 'idle';

/** Renders the collected changes. If there are none, the next change is rendered immediately. */
function flushUpdates() {
  const updates = [...pendingUpdates];
  pendingUpdates.clear();
  batchPhase = 'idle';
  updates.forEach(scheduleUpdate);
}

/**
 * Renders the first change immediately, along with all changes that follow synchronously. Later changes are batched and
 * rendered at most four times a second.
 */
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

/** Subscribes a component to a live value. Intermediate values may be skipped, but never the latest one. */
export function subscribeWithBatching(subscribe: (listener: () => void) => () => void, render: () => void) {
  const stop = subscribe(() => scheduleUpdate(render));
  return () => {
    stop();
    pendingUpdates.delete(render);
  };
}
