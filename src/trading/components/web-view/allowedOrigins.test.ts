/*
 * Checks the default patterns against subdomains, look-alike hosts, plain HTTP, an embedded URL
 * and a user-info prefix. The string without a scheme fails URL parsing, which counts as not
 * allowed.
 */
import { isOriginAllowed, TORVEK_ORIGINS } from './allowedOrigins';

test.each([
  ['https://torvek.example/a', true],
  ['https://help.torvek.example/a', true],
  ['http://torvek.example', false],
  ['https://eviltorvek.example', false],
  ['https://torvek.example.evil.example', false],
  ['https://evil.example/https://torvek.example', false],
  ['https://torvek.example@evil.example', false],
  ['torvek.example', false],
])('for the URL %s, isOriginAllowed returns %s', (address, isAllowed) => {
  expect(isOriginAllowed(TORVEK_ORIGINS, address)).toBe(isAllowed);
});
