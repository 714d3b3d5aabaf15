const { Worker } = require('jest-worker');

// Jest gives a worker 500 ms to end and calls it a leak otherwise. On a busy machine the system alone needs longer to
// take back the gigabyte of one that has drawn the whole app. A timer or socket left open outlasts any wait, so it is
// still reported. This can go when jest lets us set the time.
const WORKER_EXIT_TIMEOUT_MS = 30_000;

// oxlint-disable-next-line typescript/unbound-method
const { end } = Worker.prototype;
Worker.prototype.end = function endPatiently() {
  const { setTimeout } = globalThis;
  globalThis.setTimeout = (giveUp) => setTimeout(giveUp, WORKER_EXIT_TIMEOUT_MS);
  try {
    return end.call(this);
  } finally {
    globalThis.setTimeout = setTimeout;
  }
};
