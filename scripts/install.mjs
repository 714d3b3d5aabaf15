// Runs before anything else and so uses nothing but Node: installs from the lock file when that is newer.
import { execSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { clearLeftovers } from './leftovers.mjs';
import { root } from './tool.mjs';

/** None takes longer. The number on an older mark, of one that was broken off, may since be another process's. */
const longest = 300_000;
const isRecent = (mark) => Date.now() - (statSync(mark, { throwIfNoEntry: false })?.mtimeMs ?? 0) < longest;

/** Two installations at once break each other: whoever meets another one steps back and tries again. */
function alone(install) {
  const mark = `${root}/.cache/install`;
  const own = `${mark}.${process.pid}`;
  mkdirSync(`${root}/.cache`, { recursive: true });
  for (;;) {
    writeFileSync(own, '');
    if (!clearLeftovers(mark).some(isRecent)) break;
    rmSync(own, { force: true });
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500 + 500 * Math.random());
  }
  try {
    install();
  } finally {
    rmSync(own, { force: true });
  }
}

function install(folder, what) {
  const lock = `${folder}/package-lock.json`;
  const installed = `${folder}/node_modules/.package-lock.json`;
  const isInstalled = () => existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs;
  if (isInstalled()) return;
  console.log(`Installing ${what} …`);
  alone(() => {
    if (isInstalled()) return;
    // Where most is there already, only what is missing comes.
    const way = existsSync(installed) ? 'install --no-save --no-audit --no-fund' : 'ci';
    execSync(`npm ${way} --include=dev --loglevel=error`, { cwd: folder, stdio: 'inherit' });
    if (!existsSync(installed)) return;
    const now = new Date();
    utimesSync(installed, now, now);
  });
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
