import { performance } from 'node:perf_hooks';

/** The most that work in one piece counts. */
const MAX_BLOCKING_MS = 3000;

/** What this process has had of the machine, in milliseconds: time at work, and time in which it had nothing to do. */
function getProcessTime() {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000 + performance.eventLoopUtilization().idle;
}

/**
 * Tells, each time it is asked, whether a wait has lasted long enough, by this process's own time: by the machine's it
 * would fail wherever others keep the machine busy. Of work in one piece only the beginning counts, for that may be code
 * being translated. Ask often.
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
