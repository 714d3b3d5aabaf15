import { openDoor } from '~/trading/data/graphql/door';
import { rideOut } from './rideOut';
import { testRides } from './testRides';

/** The storms of the orders. Jest gives each file a core, so the seeds stand in several. */
export const rideAll = (range: string) =>
  testRides(range, 'each wish makes at most one order, and the figures come right again', rideOut, openDoor);
