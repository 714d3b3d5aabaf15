import { type Sandbox, type SandboxOptions, startSandbox, wednesdayNoon } from '~sandbox';
import type { PhoneSystem } from '../natives/engineEnvironment';
import { openPhone } from './openPhone';
import type { Phone } from './phone';

type PhoneJourneyContext = {
  sandbox: Sandbox;
  /** Opens a phone on a root screen, for example `open('screen=Deposit&theme=Light')`. */
  open: (address?: string) => Promise<Phone>;
};

/**
 * Defines a test on a simulated phone with its own sandbox. The test also fails if the script reports an error or a
 * warning, or if a screen has layout problems at the end.
 */
export function phoneJourney(
  title: string,
  system: PhoneSystem,
  run: (journey: PhoneJourneyContext) => Promise<void>,
  options: SandboxOptions = {},
) {
  test(`${title} (${system})`, async () => {
    const sandbox = await startSandbox({ at: wednesdayNoon, ...options });
    const phones: Awaited<ReturnType<typeof openPhone>>[] = [];
    try {
      await run({
        sandbox,
        async open(address) {
          const phone = await openPhone(sandbox, system, address);
          phones.push(phone);
          return phone;
        },
      });
      for (const phone of phones) await phone.waitForValidLayout();
      const reports = phones.flatMap(({ engine }) => engine.reports);
      expect(reports.filter(({ kind }) => kind !== 'system').map(({ text }) => text)).toEqual([]);
    } finally {
      for (const phone of phones) phone.close();
      await sandbox.close();
    }
  });
}
