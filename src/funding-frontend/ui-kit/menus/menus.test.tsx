import { fireEvent, render, screen } from '@testing-library/react-native';
import { Theme, ThemeProvider } from '~/design-system/funding-ui-kit';
import { type HostType, HostTypeProvider, Router } from '~/page-kit';
import { browser } from '~/platform/browser';
import * as opener from '~/platform/opener';
import { ActionButtons } from '../CompletePageButtons';
import { type ToolsProps } from '../tools/tools';
import { toolEvents } from '../tools/toolEvents';
import { ToolsOptionsContextMenuContent } from './contextMenuContents';
import { isActiveLink, Sidebar, SidebarItemsConfigType } from './Sidebar';

const links = { androidURL: 'https://store.example/android', iosURL: 'https://store.example/ios' };
const onTrack = jest.fn((_event: string, then: () => void) => then());
const tools: ToolsProps = {
  user: {},
  brevonUrl: 'https://news.example',
  webPlatformURL: 'https://trade.example',
  onPressTorvekApi: jest.fn(),
  onTrack,
  events: toolEvents,
  torvekMobileURLs: links,
  tradingViewURLs: links,
  mt5URLs: links,
  mt4URLs: { ...links, windowsURL: 'https://store.example/windows' },
  torvekDesktopURLs: links,
};
let system: 'android' | 'ios' | undefined;
let replacedPageUrl: string | undefined;
beforeEach(() => {
  onTrack.mockClear();
  system = undefined;
  jest.spyOn(browser, 'getMobileOS').mockImplementation(() => system);
  jest.spyOn(browser, 'replacePage').mockImplementation((address) => void (replacedPageUrl = address));
});

const Tools = (props: Partial<ToolsProps>) => (
  <ThemeProvider theme={Theme.Dark}>
    <ToolsOptionsContextMenuContent {...tools} {...props} onClose={jest.fn()} />
  </ThemeProvider>
);
const hasText = (text: string) => screen.queryByText(text) !== null;

test.each([
  ['a computer', undefined, {}, ['TORVEK Desktop App', 'TORVEK Web Platform', 'MetaTrader 4']],
  [
    'a computer without access to the desktop app',
    undefined,
    { stopOfferingLurvo: true },
    ['TORVEK Web Platform', 'MetaTrader 4'],
  ],
  ['a phone', 'android', {}, ['MetaTrader 4 app']],
] as const)('offers only the trading apps that are available on %s', (_, mobileOS, user_status, expectedTools) => {
  system = mobileOS;
  render(<Tools user={{ user_status }} />);
  const toolNames = ['TORVEK Desktop App', 'TORVEK Web Platform', 'MetaTrader 4', 'MetaTrader 4 app', 'MetaTrader 5'];
  expect(toolNames.filter(hasText)).toEqual(expectedTools);
});

test('opens the app store when a trading app is selected on a phone', () => {
  system = 'ios';
  const view = render(<Tools />);
  fireEvent.press(screen.getByText('MetaTrader 4 app'));
  expect(onTrack).toHaveBeenCalledWith('Action | Download MetaTrader 4 for iOS', expect.any(Function));
  expect(replacedPageUrl).toBe(links.iosURL);
  view.unmount();

  system = undefined;
  render(<Tools />);
  fireEvent.press(screen.getByText('MetaTrader 4'));
  fireEvent.press(screen.getByText('Windows'));
  expect(replacedPageUrl).toBe('https://store.example/windows');
  expect(screen.getByText('macOS*')).toBeOnTheScreen();
});

test.each([
  ['/', '/', true],
  ['/', '/accounts', false],
  ['/funding', '/funding-history', true],
  ['/reports/daily', '/hub/reports/daily', true],
  ['/reports/daily', '/reports/daily/7', false],
])('highlights a menu link only on its own page and related pages (link %s, page %s)', (link, path, isActive) =>
  expect(isActiveLink(link, path)).toBe(isActive),
);

test('opens an external link without waiting for analytics', () => {
  const open = jest.spyOn(opener, 'openUrl').mockResolvedValue(true);
  const label = { id: 'help', defaultMessage: 'Help' };
  const link = 'https://help.example';
  render(
    <Router>
      <Sidebar
        sidebarConfig={[{ type: SidebarItemsConfigType.LINK, label, link, event: 'help' }]}
        onTrack={jest.fn()}
      />
    </Router>,
  );
  fireEvent.press(screen.getByText('Help'));
  expect(open).toHaveBeenCalledWith(link);
});

test.each<[HostType, typeof system, string[]]>([
  ['phone', undefined, ['DEPOSIT AGAIN']],
  ['portal', undefined, ['BACK TO ACCOUNTS', 'DEPOSIT AGAIN', 'PRINT']],
  ['portal', 'ios', ['BACK TO ACCOUNTS', 'DEPOSIT AGAIN']],
  ['webView', undefined, ['BACK TO ACCOUNTS', 'DEPOSIT AGAIN']],
])('after a payment in the %s with the mobile system %s, offers the buttons %j', (hostType, mobileOS, expected) => {
  system = mobileOS;
  render(
    <HostTypeProvider hostType={hostType}>
      <ActionButtons backToAccountsOnClick={jest.fn()} onCompleteClick={jest.fn()} printOnClick={jest.fn()} />
    </HostTypeProvider>,
  );
  expect(['BACK TO ACCOUNTS', 'DEPOSIT AGAIN', 'PRINT'].filter(hasText)).toEqual(expected);
});
