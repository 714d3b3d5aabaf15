import { findInstalledBrowser } from './browser';

afterEach(() => jest.restoreAllMocks());

test.each<[NodeJS.Platform, string, object | undefined]>([
  ['darwin', '', { channel: 'chrome' }],
  ['win32', '', { channel: 'chrome' }],
  ['win32', 'D:\\Chromium\\chrome.exe', { executablePath: 'D:\\Chromium\\chrome.exe' }],
  ['linux', '', undefined],
])(
  'on %s with CHROMIUM_PATH="%s" and no browser in the PATH, returns the launch options %j',
  (system, path, browser) => {
    jest.replaceProperty(process, 'env', { ...process.env, PATH: '/nowhere', CHROMIUM_PATH: path });
    expect(findInstalledBrowser(system)).toEqual(browser);
  },
);
