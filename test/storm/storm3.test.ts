/*
 * Rides seeds 101-150 in a test file of its own, which Jest can give to another worker.
 */
import { rideAll } from './rideAll';

rideAll('101-150');
