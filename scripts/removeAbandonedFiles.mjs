// Commands may run side by side. What each makes for itself is named after its process, as `dist.new.4711`.
import { readdirSync, rmSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

/** Somebody else's process may not be asked, but is there. */
function hasProcessEnded(id) {
  try {
    process.kill(id, 0);
    return false;
  } catch ({ code }) {
    return code === 'ESRCH';
  }
}

/** Removes what broken-off processes have left of what is named so, and gives what others are still at. */
export function removeAbandonedFiles(path) {
  const prefix = `${basename(path)}.`;
  return readdirSync(dirname(path))
    .filter((name) => name.startsWith(prefix) && name !== prefix + process.pid)
    .map((name) => join(dirname(path), name))
    .filter((file) => {
      if (!hasProcessEnded(Number(file.split('.').at(-1)))) return true;
      try {
        rmSync(file, { recursive: true, force: true, maxRetries: 5 });
      } catch {
        // Another user's stays.
      }
      return false;
    });
}
