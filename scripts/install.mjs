// Runs before anything else and so uses nothing but Node: installs from the lock file when that is newer.
import { execSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import { root } from './tool.mjs';

function install(folder, what) {
  const lock = `${folder}/package-lock.json`;
  const installed = `${folder}/node_modules/.package-lock.json`;
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log(`Installing ${what} …`);
  // Where most is there already, only what is missing comes.
  const way = existsSync(installed) ? 'install --no-save --no-audit --no-fund' : 'ci';
  execSync(`npm ${way} --include=dev --loglevel=error`, { cwd: folder, stdio: 'inherit' });
  if (!existsSync(installed)) return;
  const now = new Date();
  utimesSync(installed, now, now);
}

export const ensureInstalled = () => install(root, 'what the project needs (once, about a minute)');

/** The newest Node; nothing on machines for which npm has none. */
export function newestNode() {
  const folder = `${root}/scripts/newest-node`;
  const { optionalDependencies } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  if (!(`node-${process.platform}-${process.arch}` in optionalDependencies)) return undefined;
  const node = `${folder}/node_modules/.bin/node`;
  // npm is content without an optional package that it couldn't fetch, and would never ask for it again.
  if (!existsSync(node)) rmSync(`${folder}/node_modules`, { recursive: true, force: true });
  install(folder, 'the newest Node (once)');
  if (!existsSync(node)) throw new Error('npm could not fetch the newest Node.');
  return node;
}
