// Runs before anything else and so uses nothing but Node: installs from the lock file when that is newer.
import { execSync } from 'node:child_process';
import { existsSync, statSync, utimesSync } from 'node:fs';
import { root } from './tool.mjs';

const lock = `${root}/package-lock.json`;
const installed = `${root}/node_modules/.package-lock.json`;

export function ensureInstalled() {
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log('Installing what the project needs (once, about a minute) …');
  // Where most is there already, only what is missing comes.
  const way = existsSync(installed) ? 'install --no-save --no-audit --no-fund' : 'ci';
  execSync(`npm ${way} --include=dev --loglevel=error`, { cwd: root, stdio: 'inherit' });
  const now = new Date();
  utimesSync(installed, now, now);
}
