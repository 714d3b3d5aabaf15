/*
 * Tests how the hook reads the account from the URL, corrects the URL on opening and updates it on
 * selection. A small page prints the current address and account as one line of text, so each test
 * compares both at once.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Router, Routes, useLocation } from '~/page-kit';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { FundingHubTab, useFundingInHub } from './useFundingInHub';

function Page() {
  const { accountId, onAccountIdChange } = useFundingInHub();
  const { pathname, search } = useLocation();
  // Returns a press handler for the given number. The cast is enough here, because the hook reads
  // only display_account_id from the account.
  const choose = (display_account_id: string) => () =>
    onAccountIdChange({ display_account_id } as FundingTradingAccount, FundingHubTab.Transfer);
  return (
    <>
      <Text>{`${pathname}${search} for ${accountId}`}</Text>
      <Text onPress={choose('45/6')}>Another account</Text>
      <Text onPress={choose('')}>An account without a number</Text>
    </>
  );
}

/**
 * The fallback route renders the same page, so the hook also runs for "/funding", which the
 * pattern doesn't match.
 */
async function open(address: string) {
  const { render } = await setUpFundingTest({ hostType: 'portal' });
  render(
    <Router start={address}>
      <Routes routes={[{ path: '/funding/:tab/:accountId?', page: <Page /> }]} otherwise={<Page />} />
    </Router>,
  );
}

// The slash in "45/6" stays encoded in the URL, as it would otherwise split the account into two
// segments. The payment return address is left alone, including its query string.
test.each([
  ['/funding/transfer/123', '/funding/transfer/123 for 123'],
  ['/funding/transfer/45%2F6', '/funding/transfer/45%2F6 for 45/6'],
  ['/funding/deposit/', '/funding/deposit for undefined'],
  ['/funding', '/funding/deposit for undefined'],
  ['/funding/deposit/paypal_success?objid=7', '/funding/deposit/paypal_success?objid=7 for paypal_success'],
])('normalises the URL %s and reads the account from it (%s)', async (address, expected) => {
  await open(address);
  await screen.findByText(expected);
});

test('updates the URL when another account is selected', async () => {
  await open('/funding/transfer/123');
  fireEvent.press(screen.getByText('An account without a number'));
  // An empty number is ignored, so the address can be checked without waiting.
  expect(screen.getByText('/funding/transfer/123 for 123')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Another account'));
  await screen.findByText('/funding/transfer/45%2F6 for 45/6');
});
