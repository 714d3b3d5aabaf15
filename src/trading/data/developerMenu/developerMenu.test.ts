/*
 * Runs a table of email addresses and suffixes, each with its expected staff result, including one
 * row without an address.
 */
import { isStaff } from './useDeveloperMenu';

test.each([
  [' Kim@Staff.Example ', '@staff.example', true],
  ['kim@customer.example', '@staff.example', false],
  ['kim@staff.example.org', '@staff.example', false],
  [undefined, '@staff.example', false],
  ['kim@customer.example', '', false],
])('whether "%s" belongs to the staff of "%s": %s', (email, suffix, expected) => {
  expect(isStaff(email, suffix)).toBe(expected);
});
