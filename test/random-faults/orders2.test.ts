/*
 * Runs the order fault tests for seeds 51 to 100.
 */
import { defineOrderFaultTests } from './defineOrderFaultTests';

defineOrderFaultTests('51-100');
