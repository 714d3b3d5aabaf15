import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** The script of each tool. The commands in `.bin` need a shell on Windows, which can't handle spaces in a path. */
const toolScripts = {
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  oxfmt: 'oxfmt/bin/oxfmt',
  oxlint: 'oxlint/bin/oxlint',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
};

/** Returns the path of the script that Node runs for a tool. */
export const getToolScript = (name) => join('node_modules', toolScripts[name]);

/**
 * Runs one of the project's tools, with the current Node unless another one is given. Returns whether it passed, and
 * its output unless `shown` prints it directly.
 */
export function runTool(name, args, { shown = false, env = {}, node = process.execPath } = {}) {
  const stream = shown ? 'inherit' : 'pipe';
  const child = spawn(node, [getToolScript(name), ...args], {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', stream, stream],
  });
  let output = '';
  child.stdout?.on('data', (text) => (output += text));
  child.stderr?.on('data', (text) => (output += text));
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (code) => resolve({ passed: code === 0, output }));
  });
}
