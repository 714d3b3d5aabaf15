/*
 * Rides seeds 51-100, which follow on from the default 1-50 of `storm.test.ts`.
 */
import { rideAll } from './rideAll';

rideAll('51-100');
