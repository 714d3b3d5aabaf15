/*
 * Checks how the environment cookie selects the default environment in browsers.
 */
import { deviceInfo } from '~/platform/deviceInfo';
import { webEnvironment } from './useEnvironment';

afterEach(() => jest.restoreAllMocks());

// LIVE wins even if UAT comes first. The value "constructor" must not match a property that plain
// objects inherit.
test.each([
  ['environment=UAT; environment=LIVE', 'production'],
  ['theme=dark; environment=STAGE', 'staging'],
  ['environment=UAT', 'uat'],
  ['environment=constructor', 'development'],
  ['', 'development'],
])('a web page with the cookies "%s" uses the %s environment', (cookie, environment) => {
  jest.replaceProperty(deviceInfo, 'platform', 'web');
  Object.defineProperty(globalThis, 'document', { value: { cookie }, configurable: true });
  expect(webEnvironment()).toBe(environment);
  Reflect.deleteProperty(globalThis, 'document');
});
