// `npm run bench:NAME`: installs and builds what the benchmark needs, then runs it.
import { spawnSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import { buildPhoneScripts, buildWeb, runExpo } from '../build.mjs';
import { ensureInstalled } from '../install.mjs';

const [name] = process.argv.slice(2);

/** Builds a comparison app as a single script. */
const buildComparisonApp = (platform, source, script) =>
  runExpo(
    ...`export:embed --platform ${platform} --dev false --minify ${platform === 'web'}`.split(' '),
    ...`--entry-file scripts/bench/${source} --bundle-output .cache/${script}`.split(' '),
  );

ensureInstalled();
if (name === 'phone') await buildPhoneScripts();
else if (name !== 'prices') await buildWeb();
process.env.WHOLE_LIBRARIES = '1';
if (name === 'start') await buildComparisonApp('web', 'emptyAppPage.tsx', 'emptyApp.js');
if (name === 'phone') await buildComparisonApp('android', 'phoneApps.tsx', 'phoneApps.js');

const benchmarkScript = fileURLToPath(new URL(`${name}.ts`, import.meta.url));
process.exit(spawnSync(process.execPath, ['--import', 'tsx', benchmarkScript], { stdio: 'inherit' }).status ?? 1);
