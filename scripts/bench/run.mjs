// `npm run bench:NAME`: installs and builds what the benchmark needs, then runs it.
import { spawnSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import { buildWeb, expo } from '../build.mjs';
import { ensureInstalled } from '../install.mjs';

const [name] = process.argv.slice(2);
const emptyApp = '--entry-file scripts/bench/EmptyApp.tsx --bundle-output .cache/emptyApp.js';

ensureInstalled();
if (name !== 'prices') await buildWeb();
process.env.WHOLE_LIBRARIES = '1';
if (name === 'start') await expo(...`export:embed --platform web --dev false --minify true ${emptyApp}`.split(' '));

const script = fileURLToPath(new URL(`${name}.ts`, import.meta.url));
process.exit(spawnSync(process.execPath, ['--import', 'tsx', script], { stdio: 'inherit' }).status ?? 1);
