/*
 * Runs the order fault tests for seeds 151 to 200.
 */
import { defineOrderFaultTests } from './defineOrderFaultTests';

defineOrderFaultTests('151-200');
