/*
 * Checks which addresses `isSafeUrl` lets through, with one row per address and its expected
 * answer.
 */
import { isSafeUrl } from './url';

// `localhost.torvek.example` only starts like a local name, and the host name must match as a
// whole. An intent has to name the app's package exactly once, so the rows that add a second
// `package` or a second `#` part fail.
test.each([
  ['https://torvek.example/a', true],
  ['mailto:help@torvek.example', true],
  ['tel:+4912345', true],
  ['torvek://deposit', true],
  ['http://localhost:8080/a', true],
  ['http://127.0.0.1/', true],
  ['http://torvek.example/', false],
  ['http://localhost.torvek.example/', false],
  ['javascript:alert(1)', false],
  ['file:///etc/passwd', false],
  ['no address', false],
  ['intent://a#Intent;scheme=torvek;package=example.torvek.trading;end', true],
  ['intent://a#Intent;scheme=https;end', false],
  ['intent://a#Intent;package=example.other;end', false],
  ['intent://a#Intent;package=example.torvek.trading;package=example.other;end', false],
  ['intent://a#Intent;package=example.torvek.trading;end#Intent;package=example.other;end', false],
  ['intent://a#Intent;package=example.torvek.trading;component=example.other/.Main;end', false],
  ['intent://a#Intent;package=example.torvek.trading;S.browser_fallback_url=https%3A%2F%2Fother.example;end', false],
])('returns whether the URL %j is safe to open (%s)', (address, safe) => expect(isSafeUrl(address)).toBe(safe));
