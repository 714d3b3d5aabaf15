/*
 * Rides seeds 151-200, beginning where `storm3.test.ts` ends.
 */
import { rideAll } from './rideAll';

rideAll('151-200');
