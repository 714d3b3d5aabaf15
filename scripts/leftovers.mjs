// Commands may run side by side. What each makes for itself is named after its process: `dist.4711` beside `dist`.
import { readdirSync, rmSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

/** Somebody else's process may not be asked, but is there. */
function hasEnded(id) {
  try {
    process.kill(id, 0);
    return false;
  } catch ({ code }) {
    return code === 'ESRCH';
  }
}

/** Removes what broken-off processes have left beside the path, and names what others are still at. */
export function clearLeftovers(path) {
  const start = `${basename(path)}.`;
  return readdirSync(dirname(path)).filter((name) => {
    const id = Number(name.slice(start.length));
    if (!name.startsWith(start) || id === process.pid) return false;
    if (!hasEnded(id)) return true;
    rmSync(join(dirname(path), name), { recursive: true, force: true, maxRetries: 5 });
    return false;
  });
}
