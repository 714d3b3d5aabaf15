import { type Sandbox, startSandbox } from '~sandbox';
import { findOutageViolations } from './findOutageViolations';
import { type TestedPage } from './testedPages';

/** Defines the same test for each page. The tests share a sandbox that is reset whenever a page is opened. */
export function defineOutageTests(pages: Readonly<Record<string, TestedPage>>) {
  let sandbox: Sandbox;
  beforeAll(async () => {
    sandbox = await startSandbox({ held: true });
  });
  afterAll(() => sandbox.close());

  test.each(Object.entries(pages))(
    'the page "%s" shows no incorrect information during a server outage',
    async (_name, page) => {
      expect(await findOutageViolations(page, sandbox)).toEqual([]);
    },
  );
}
