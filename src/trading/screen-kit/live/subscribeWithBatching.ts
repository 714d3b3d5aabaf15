import { runAfter } from '~/platform/clock';

/**
 * How long changes are collected before they are rendered together, in milliseconds. On phones, every render has to go
 * through all parent components.
 */
const BATCH_INTERVAL_MS = 250;

const pendingUpdates = new Set<() => void>();
let batchPhase: 'idle' | 'rendering' | 'collecting' = 'idle';

/**
 * Renders the collected changes and starts to collect the next ones. If there are none, the next change is rendered
 * immediately.
 */
function flushUpdates() {
  const updates = [...pendingUpdates];
  pendingUpdates.clear();
  batchPhase = 'idle';
  updates.forEach(scheduleUpdate);
}

/**
 * Renders all changes of the current turn immediately. Later changes are rendered together, at most four times a
 * second.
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

/** Subscribes a component to a live value. The component may miss changes in between, but never the last one. */
export function subscribeWithBatching(subscribe: (listener: () => void) => () => void, render: () => void) {
  const stop = subscribe(() => scheduleUpdate(render));
  return () => {
    stop();
    pendingUpdates.delete(render);
  };
}
