// The quick loop: formatting, types for web and phone, lint, and the tests that the uncommitted changes touch.
// `npm run check -- src/trading` looks at one folder only.
import { spawn } from 'node:child_process';
import { ensureInstalled } from './install.mjs';

ensureInstalled();

const folders = process.argv.slice(2);
const inScope = (line) => folders.length === 0 || folders.some((folder) => line.includes(folder));

const run = (name, args) =>
  new Promise((resolve) => {
    const child = spawn('npx', ['--no-install', name, ...args], { stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => resolve({ code, output }));
  });

/** The type checker always reads the whole project, so its findings elsewhere are left to their owners. */
const types = async (config) => {
  const { output } = await run('tsc', ['--pretty', 'false', '-p', config]);
  const findings = output.split('\n').filter((line) => line.includes('error TS') && inScope(line));
  return { code: findings.length > 0 ? 1 : 0, output: findings.join('\n') };
};

const tests = folders.length > 0 ? [...folders, '--passWithNoTests'] : ['--onlyChanged', '--passWithNoTests'];
const checks = {
  format: run('oxfmt', ['--check', ...folders]),
  'types (web)': types('tsconfig.json'),
  'types (phone)': types('tsconfig.native.json'),
  lint: run('oxlint', ['--type-aware', ...folders]),
  tests: run('jest', ['--selectProjects', 'app', 'sandbox', '--silent=false', ...tests]),
};

let failed = false;
for (const [name, pending] of Object.entries(checks)) {
  const { code, output } = await pending;
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name}`);
  if (code !== 0) console.log(output.trim());
  failed ||= code !== 0;
}
process.exit(failed ? 1 : 0);
