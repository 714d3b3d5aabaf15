import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Button, View } from 'react-native';
import { Text } from '~/design-system/funding';
import { PlaceProvider } from '../place';
import { type NavigateOptions, Router, Routes, useGoBack, useLocation, useNavigate, useParams } from '.';

let mounted = 0;
function Deposit() {
  const { accountId } = useParams<'accountId'>();
  useEffect(() => {
    mounted++;
  }, []);
  return <Text>{`Deposit into ${accountId ?? 'any'}`}</Text>;
}

const routes = [
  { path: '/deposit/:accountId?', page: <Deposit /> },
  { path: '/funding/deposit', page: <Text>Portal deposit</Text> },
];

function Where() {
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

const go = (path: string, options?: NavigateOptions) =>
  fireEvent(screen.getByTestId('navigate'), 'touchEnd', path, options);
const where = () => screen.getByTestId('where').props.children as string;

beforeEach(() => (mounted = 0));

function open() {
  render(
    <Router>
      <Where />
      <Routes routes={routes} otherwise={<Text>Not found</Text>} />
    </Router>,
  );
}

test('a page keeps its place while only the account in its path changes, and gets the account decoded', () => {
  open();
  expect(screen.getByText('Not found')).toBeOnTheScreen();
  go('/deposit');
  expect(screen.getByText('Deposit into any')).toBeOnTheScreen();
  go(`/deposit/${encodeURIComponent('a/b 100%25?')}`);
  expect(screen.getByText('Deposit into a/b 100%25?')).toBeOnTheScreen();
  expect(mounted).toBe(1);
});

test('a state goes with its own entry alone, and back leads to the entry before', () => {
  open();
  go('/deposit?status=done', { state: { clearBanner: false } });
  expect(where()).toBe('/deposit?status=done {"clearBanner":false}');
  go('/deposit', { state: { step: 2 } });
  go('/deposit', { state: { step: 3 }, replace: true });
  expect(where()).toBe('/deposit {"step":3}');
  go('/deposit');
  expect(where()).toBe('/deposit null');
  for (const earlier of ['/deposit {"step":3}', '/deposit?status=done {"clearBanner":false}', '/ null', '/ null']) {
    fireEvent.press(screen.getByText('Back'));
    expect(where()).toBe(earlier);
  }
});

test('the portal finds the funding pages below its own path', () => {
  render(
    <PlaceProvider place="portal">
      <Router>
        <Where />
        <Routes routes={routes} />
      </Router>
    </PlaceProvider>,
  );
  go('/deposit');
  expect(screen.getByText('Portal deposit')).toBeOnTheScreen();
  go('/card-profiles?qrCode=QRCode');
  expect(where()).toBe('/funding/card-profiles?qrCode=QRCode null');
  for (const own of ['/accounts', '/funding/transfer', '/deposits']) {
    go(own);
    expect(where()).toBe(`${own} null`);
  }
});
