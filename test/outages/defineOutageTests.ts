import { type Sandbox, startSandbox } from '~sandbox';
import { findOutageViolations } from './findOutageViolations';
import { type TestedPage } from './testedPages';

/** Runs the same test on each place. They share a sandbox, which begins its day anew for each opening. */
export function defineOutageTests(pages: Readonly<Record<string, TestedPage>>) {
  let sandbox: Sandbox;
  beforeAll(async () => {
    sandbox = await startSandbox({ held: true });
  });
  afterAll(() => sandbox.close());

  test.each(Object.entries(pages))(
    '%s recovers after an outage, and shows no wrong information in the meantime',
    async (_name, page) => {
      expect(await findOutageViolations(page, sandbox)).toEqual([]);
    },
  );
}
