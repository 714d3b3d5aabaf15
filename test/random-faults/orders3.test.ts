/*
 * Runs the order fault tests for seeds 101 to 150.
 */
import { defineOrderFaultTests } from './defineOrderFaultTests';

defineOrderFaultTests('101-150');
