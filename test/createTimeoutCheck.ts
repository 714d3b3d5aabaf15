import { performance } from 'node:perf_hooks';

/** Maximum time in milliseconds that a single blocking task counts towards a timeout. */
const MAX_BLOCKING_MS = 3000;

/**
 * Returns how long this process has been working or idle, in milliseconds. Time during which other processes used the
 * CPU isn't included.
 */
function getProcessTime() {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000 + performance.eventLoopUtilization().idle;
}

/**
 * Creates a function that returns whether a timeout has expired. Measures the time of this process, so that tests don't
 * fail on a busy machine. Long blocking tasks only count up to a limit, because they may be caused by compiling code.
 * Call the function frequently.
 */
export function createTimeoutCheck(ms: number) {
  let remaining = ms;
  let previousTime = getProcessTime();
  return () => {
    const currentTime = getProcessTime();
    remaining -= Math.min(currentTime - previousTime, MAX_BLOCKING_MS);
    previousTime = currentTime;
    return remaining <= 0;
  };
}
