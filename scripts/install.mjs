// Runs before anything else and so uses nothing but Node: installs from the lock file when that is newer.
import { execSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { removeAbandonedFiles } from './removeAbandonedFiles.mjs';
import { root } from './runTool.mjs';

/** None takes longer. The number on an older mark, of one that was broken off, may since be another process's. */
const INSTALL_TIMEOUT_MS = 300_000;
const isRecentMarker = (marker) =>
  Date.now() - (statSync(marker, { throwIfNoEntry: false })?.mtimeMs ?? 0) < INSTALL_TIMEOUT_MS;

/** Exits with the code that shells use for Ctrl+C. */
const exitAfterCtrlC = () => process.exit(130);

/**
 * Runs one installation at a time, because two at once break each other. After Ctrl+C, npm needs up to a minute to remove
 * what it has installed, and the mark has to stay until then. So this process doesn't exit before npm does.
 */
function runExclusively(install) {
  const marker = `${root}/.cache/install`;
  const ownMarker = `${marker}.${process.pid}`;
  mkdirSync(`${root}/.cache`, { recursive: true });
  for (;;) {
    writeFileSync(ownMarker, '');
    if (!removeAbandonedFiles(marker).some(isRecentMarker)) break;
    rmSync(ownMarker, { force: true });
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500 + 500 * Math.random());
  }
  process.on('SIGINT', exitAfterCtrlC);
  try {
    install();
  } finally {
    rmSync(ownMarker, { force: true });
    // execSync blocks the event loop, so the handler runs when Node next polls for events. That can be after the first
    // setImmediate callback, but not after the second.
    setImmediate(() => setImmediate(() => process.off('SIGINT', exitAfterCtrlC)));
  }
}

function installPackages(folder, description) {
  const lock = `${folder}/package-lock.json`;
  const installed = `${folder}/node_modules/.package-lock.json`;
  const isInstalled = () => existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs;
  if (isInstalled()) return;
  console.log(`Installing ${description}. After Ctrl+C, npm can take another minute to stop …`);
  runExclusively(() => {
    if (isInstalled()) return;
    // Where most is there already, only what is missing comes.
    const command = existsSync(installed) ? 'install --no-save --no-audit --no-fund' : 'ci';
    execSync(`npm ${command} --include=dev --loglevel=error`, { cwd: folder, stdio: 'inherit' });
    if (!existsSync(installed)) return;
    const now = new Date();
    utimesSync(installed, now, now);
  });
}

export function ensureInstalled() {
  try {
    installPackages(root, 'the dependencies (once, about a minute)');
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

/** The newest Node; nothing on machines for which npm has none. */
export function installNewestNode() {
  const folder = `${root}/scripts/newest-node`;
  const { optionalDependencies } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  if (!(`node-${process.platform}-${process.arch}` in optionalDependencies)) return undefined;
  const node = `${folder}/node_modules/.bin/node`;
  // npm is content without an optional package that it couldn't fetch, and would never ask for it again.
  if (!existsSync(node)) rmSync(`${folder}/node_modules`, { recursive: true, force: true });
  installPackages(folder, 'the newest Node (once)');
  if (!existsSync(node)) throw new Error('npm could not fetch the newest Node.');
  return node;
}
