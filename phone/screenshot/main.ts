// Opens a root screen on the simulated phone, saves a screenshot in .cache/phone and lists layout problems.
// Accepts the URL parameters of the simulated host, and the phone's `system`, `size` and font scale (`letters`).
// `npm run phone -- Deposit`
// `npm run phone -- Deposit system=ios size=320x568 letters=1.3 "account=Live EUR" theme=Light language=de`
// `npm run phone -- all size=320x568 scene=no-mt5`
import { join } from 'node:path';
import { startSandbox, wednesdayNoon } from '~sandbox';
import { cacheFolder } from '../../e2e/support/folders';
import { rootScreens } from '../../host/screens';
import { findLayoutProblems } from '../support/findLayoutProblems';
import { openPhone } from '../support/openPhone';
import { phoneSystems } from '../support/phoneSystems';
import { takeScreenshot } from './takeScreenshot';

async function captureRootScreen(screen: string, choices: string[]) {
  const address = new URLSearchParams(choices.map((choice) => choice.split(/=(.*)/s).slice(0, 2)));
  const system = phoneSystems.find((one) => one === (address.get('system') ?? 'android'));
  if (!system) throw new Error('The system must be "android" or "ios".');
  address.delete('system');
  address.set('screen', screen);

  const sandbox = await startSandbox({ at: wednesdayNoon, held: true });
  const phone = await openPhone(sandbox, system, address.toString());
  try {
    await phone.waitUntilLoaded();
    const path = join(cacheFolder, 'phone', `${screen}-${system}.png`);
    await takeScreenshot(phone, path);
    console.log([path, ...findLayoutProblems(phone.views(), phone.engine.natives)].join('\n'));
  } finally {
    phone.close();
    await sandbox.close();
  }
}

async function main([screen = '', ...choices]: string[]) {
  const all = Object.keys(rootScreens);
  if (screen !== 'all' && !all.includes(screen)) throw new Error(`Specify a root screen (${all.join(', ')}) or "all".`);
  for (const one of screen === 'all' ? all : [screen])
    await captureRootScreen(one, choices).catch((error: Error) => {
      console.error(`${one}: ${error.message}`);
      process.exitCode = 1;
    });
}

main(process.argv.slice(2)).catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
