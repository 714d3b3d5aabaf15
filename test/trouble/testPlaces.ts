import { type Sandbox, startSandbox } from '~sandbox';
import { faultsOf } from './faultsOf';
import { type Place } from './places';

/** Runs the same test on each place. They share a sandbox, which begins its day anew for each opening. */
export function testPlaces(places: Readonly<Record<string, Place>>) {
  let sandbox: Sandbox;
  beforeAll(async () => {
    sandbox = await startSandbox({ held: true });
  });
  afterAll(() => sandbox.close());

  test.each(Object.entries(places))(
    '%s comes back after trouble, and says nothing untrue meanwhile',
    async (_name, place) => {
      expect(await faultsOf(place, sandbox)).toEqual([]);
    },
  );
}
