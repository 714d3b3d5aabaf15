/*
 * Drives the router through its public hooks and checks where it ends up. CurrentLocation is the
 * probe: it prints the path, query and state as one string, and a fake touch event on it passes
 * its arguments straight to the navigate function. The tests navigate, go back and compare that
 * string or the page shown. The mount counter is shared by the whole module, so it is reset before
 * each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Button, View } from 'react-native';
import { Text } from '~/design-system/funding';
import { HostTypeProvider } from '../host-type';
import { type NavigateOptions, Router, Routes, useGoBack, useLocation, useNavigate, useParams } from '.';

let mountCount = 0;
function Deposit() {
  const { accountId } = useParams<'accountId'>();
  // The empty dependency list makes this count mounts, not renders. A new account ID must not
  // raise it.
  useEffect(() => {
    mountCount++;
  }, []);
  return <Text>{`Deposit into ${accountId ?? 'any'}`}</Text>;
}

const routes = [
  { path: '/deposit/:accountId?', page: <Deposit /> },
  { path: '/funding/deposit', page: <Text>Portal deposit</Text> },
];

function CurrentLocation() {
  const { pathname, search, state } = useLocation();
  const goBack = useGoBack();
  const navigate = useNavigate();
  return (
    <>
      <Text testID="where">{`${pathname}${search} ${JSON.stringify(state)}`}</Text>
      <Button title="Back" onPress={goBack} />
      <View testID="navigate" onTouchEnd={navigate as () => void} />
    </>
  );
}

const navigateTo = (path: string, options?: NavigateOptions) =>
  fireEvent(screen.getByTestId('navigate'), 'touchEnd', path, options);
const getCurrentLocation = () => screen.getByTestId('where').props.children as string;

beforeEach(() => (mountCount = 0));

function open() {
  render(
    <Router>
      <CurrentLocation />
      <Routes routes={routes} otherwise={<Text>Not found</Text>} />
    </Router>,
  );
}

test('keeps a page mounted if only the account ID in its path changes', () => {
  open();
  expect(screen.getByText('Not found')).toBeOnTheScreen();
  navigateTo('/deposit');
  expect(screen.getByText('Deposit into any')).toBeOnTheScreen();
  // The ID travels as "a%2Fb%20100%2525%3F". The expected text proves that it is decoded exactly
  // once, because a second decoding would turn "%25" into "%".
  navigateTo(`/deposit/${encodeURIComponent('a/b 100%25?')}`);
  expect(screen.getByText('Deposit into a/b 100%25?')).toBeOnTheScreen();
  expect(mountCount).toBe(1);
});

test('going back restores the state of the previous page', () => {
  open();
  navigateTo('/deposit?status=done', { state: { clearBanner: false } });
  expect(getCurrentLocation()).toBe('/deposit?status=done {"clearBanner":false}');
  navigateTo('/deposit', { state: { step: 2 } });
  navigateTo('/deposit', { state: { step: 3 }, replace: true });
  expect(getCurrentLocation()).toBe('/deposit {"step":3}');
  navigateTo('/deposit');
  expect(getCurrentLocation()).toBe('/deposit null');
  // Step 2 is missing because step 3 replaced its history entry. "/" is the first entry, so going
  // back from there stays there, hence the repeated value.
  for (const earlier of ['/deposit {"step":3}', '/deposit?status=done {"clearBanner":false}', '/ null', '/ null']) {
    fireEvent.press(screen.getByText('Back'));
    expect(getCurrentLocation()).toBe(earlier);
  }
});

test('in the web portal, opens the deposit page and other funding pages under "/funding"', () => {
  render(
    <HostTypeProvider hostType="portal">
      <Router>
        <CurrentLocation />
        <Routes routes={routes} />
      </Router>
    </HostTypeProvider>,
  );
  navigateTo('/deposit');
  expect(screen.getByText('Portal deposit')).toBeOnTheScreen();
  navigateTo('/card-profiles?qrCode=QRCode');
  expect(getCurrentLocation()).toBe('/funding/card-profiles?qrCode=QRCode null');
  // These must stay unchanged: "/funding/transfer" already has the prefix, and "/deposits" merely
  // starts like "/deposit".
  for (const own of ['/accounts', '/funding/transfer', '/deposits']) {
    navigateTo(own);
    expect(getCurrentLocation()).toBe(`${own} null`);
  }
});
