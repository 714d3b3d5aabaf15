// Installs the dependencies if the lock file is newer than the last installation. Runs before everything else, so it
// uses only Node's own modules.
import { execSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { removeAbandonedFiles } from './removeAbandonedFiles.mjs';
import { root } from './runTool.mjs';

/**
 * Maximum duration of an installation. An older marker was left by an interrupted one, even if another process now has
 * the same ID.
 */
const INSTALL_TIMEOUT_MS = 300_000;
const isRecentMarker = (marker) =>
  Date.now() - (statSync(marker, { throwIfNoEntry: false })?.mtimeMs ?? 0) < INSTALL_TIMEOUT_MS;

/** Exits with the code that shells use for Ctrl+C. */
const exitAfterCtrlC = () => process.exit(130);

/**
 * Runs one installation at a time, because two at once break each other. After Ctrl+C, npm needs up to a minute to
 * remove what it has installed, and the marker has to stay until then. So this process doesn't exit before npm does.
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
    // If most packages are already there, `npm install` only adds the missing ones.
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

/** Returns the path of the newest Node, or undefined if npm doesn't have it for this machine. */
export function installNewestNode() {
  const folder = `${root}/scripts/newest-node`;
  const { optionalDependencies } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  if (!(`node-${process.platform}-${process.arch}` in optionalDependencies)) return undefined;
  const node = `${folder}/node_modules/.bin/node`;
  // If npm can't fetch an optional package, it reports no error and never tries again.
  if (!existsSync(node)) rmSync(`${folder}/node_modules`, { recursive: true, force: true });
  installPackages(folder, 'the newest Node (once)');
  if (!existsSync(node)) throw new Error("npm couldn't download the newest Node.");
  return node;
}
