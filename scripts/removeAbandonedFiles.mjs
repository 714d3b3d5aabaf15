// Commands may run at the same time, so their temporary files end with the process ID, for example `dist.new.4711`.
import { readdirSync, rmSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

/** If the process belongs to another user, `kill` fails with a different code. */
function hasProcessEnded(id) {
  try {
    process.kill(id, 0);
    return false;
  } catch ({ code }) {
    return code === 'ESRCH';
  }
}

/** Removes the temporary files of processes that have ended, and returns those of running processes. */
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
        // Files of other users can't be removed.
      }
      return false;
    });
}
