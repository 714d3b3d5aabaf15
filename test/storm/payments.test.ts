/*
 * Runs the payment rides, with seeds 1-40 unless `STORM_SEEDS` names others.
 */
import { rideOut } from './payments/rideOut';
import { testRides } from './testRides';

testRides(process.env.STORM_SEEDS ?? '1-40', 'each wish moves money at most once, and the screen says so', rideOut);
