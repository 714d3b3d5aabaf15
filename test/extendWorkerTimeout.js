const { Worker } = require('jest-worker');

// Jest reports a leak if a worker doesn't exit within 500 ms. After rendering the whole app, a worker uses about a
// gigabyte of memory, and freeing it takes longer on a busy machine. Open sockets and intervals are still reported, but
// not timers that end within this time. Can be removed when jest supports a custom timeout.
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
