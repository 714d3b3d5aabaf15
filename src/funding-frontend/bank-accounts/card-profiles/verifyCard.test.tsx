/*
 * Tests card verification from three sides: `VerifyCard` receives results from a host,
 * `useCardVerification` is called directly with scans, and the card profiles page is opened with
 * saved cards. The `control` object of the test setup supplies data, injects faults and lists the
 * requests. The tests can therefore check what the user sees as well as which requests were made,
 * and in which order.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BannerWrapper } from '~/page-kit';
import { openPortalPage } from '../../../../test/openPortalPage';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { FeatureType } from '../records/featureTypes';
import { type CardProfile, type CardScanResult, type HostCardScanResult } from './cardProfile';
import { formatCardHolderName } from './formatCardHolderName';
import { useCardVerification } from './useCardVerification';
import { VerifyCard } from './VerifyCard';

const visa: CardScanResult = {
  brand: 'visa',
  firstSix: '411111',
  lastFour: '1111',
  cardholderName: 'Alex Morgan',
  cardImages: [{ name: 'first.jpg', data: '/9j/' }],
};
/**
 * Has other digits than `visa`, so the two get different card keys: `555555*4444` and
 * `411111*1111`.
 */
const mastercard = { ...visa, brand: 'mastercard', firstSix: '555555', lastFour: '4444' };

/**
 * The name is in capitals on purpose: the last test looks for its formatted version.
 */
const createProfile = (card_profile_id: number, status: string, scan = visa): CardProfile => ({
  card_profile_id,
  status,
  brand: scan.brand!,
  cardholder_name: "JEAN-LUC O'NEIL",
  first_six_digits: scan.firstSix,
  last_four_digits: scan.lastFour,
});

test('shows the result of a card verification even if the list of cards cannot be reloaded', async () => {
  const { control, render } = await setUpFundingTest({ division: 1 });
  const onCreated = jest.fn();
  const step = (result?: HostCardScanResult) => (
    <BannerWrapper>
      <VerifyCard
        isNative
        feature={FeatureType.Withdrawal}
        cardScanResult={result}
        cardProfileCreated={onCreated}
        goBack={jest.fn()}
        cancel={jest.fn()}
      />
    </BannerWrapper>
  );
  const { rerender } = render(step());
  // The fault affects the first reload only. The next one succeeds without any reset, as the calls
  // to `onCreated` show.
  control.fault({ path: '*/card-profiles', kind: 'status', status: 422 });
  rerender(step({ status: 'unconfirmed' }));
  await screen.findByText('Card verification failed');
  expect(screen.getByText(/make a withdrawal urgently/)).toBeOnTheScreen();
  // The hook skips `onDone` if the list couldn't be loaded, although the outcome has been
  // reported.
  expect(onCreated).not.toHaveBeenCalled();

  // The status is the same as before, but `step` gets a new object, which has to count as a new
  // result.
  rerender(step({ status: 'unconfirmed' }));
  await waitFor(() => expect(onCreated).toHaveBeenCalledTimes(1));
  rerender(step({ status: 'confirmed' }));
  await screen.findByText('Card Verified Successfully');
  // The brand comes from the reloaded list, as the host's result contains only a status. The
  // second argument is true because that status is `confirmed`.
  await waitFor(() =>
    expect(onCreated).toHaveBeenLastCalledWith([expect.objectContaining({ brand: 'mastercard' })], true),
  );
  expect(screen.getByTestId('verifyCardBackButton')).toBeEnabled();
  // One GET for each of the three results. There is no POST, because a profile is only created
  // from a scan, not from a status.
  expect(control.calls('*/card-profiles').map(({ method }) => method)).toEqual(['GET', 'GET', 'GET']);
});

// Each case lists the existing profiles, the scan, the expected requests in order and the expected
// text. The limit in the test settings has to be 5: four profiles pass the check (4 >= 5 is
// false), while five stop the verification before any request. A confirmed profile also stops it,
// whatever the number of duplicates. In the last case the POST fails, but the list is still
// reloaded.
test.each<[string, CardProfile[], CardScanResult, string[], string]>([
  [
    'a card with four previous attempts',
    [1, 2, 3, 4].map((id) => createProfile(id, 'unconfirmed')),
    visa,
    ['POST', 'GET'],
    'Card Verified Successfully',
  ],
  [
    'a card with five previous attempts',
    [1, 2, 3, 4, 5].map((id) => createProfile(id, 'unconfirmed')),
    visa,
    [],
    'We encountered some issues with this card',
  ],
  [
    'a card that is already verified',
    [createProfile(1, 'confirmed', mastercard)],
    mastercard,
    [],
    'This card has already been confirmed.',
  ],
  ['a card without readable digits', [], { ...visa, firstSix: '' }, ['POST', 'GET'], 'Incomplete Card Scan'],
])('shows the user the result of scanning %s', async (_name, profiles, scan, methods, expectedText) => {
  const { control, render } = await setUpFundingTest({ division: 1 });
  // Gives the test access to the hook. `Scanner` replaces the value on each render, so `busy` has
  // to be read from here again and not from a saved copy.
  const verification = { current: undefined as ReturnType<typeof useCardVerification> | undefined };
  function Scanner() {
    const current = useCardVerification({ profiles, feature: FeatureType.Deposit, onDone: jest.fn() });
    verification.current = current;
    return null;
  }
  render(
    <BannerWrapper>
      <Scanner />
    </BannerWrapper>,
  );
  await act(() => verification.current!.report(scan));
  await screen.findByText(expectedText);
  expect(control.calls('*/card-profiles').map(({ method }) => method)).toEqual(methods);
  await waitFor(() => expect(verification.current?.busy).toBe(false));
});

test('shows each saved card only once', async () => {
  // An apostrophe doesn't separate parts of a name, so the letter after it stays in lower case.
  expect(["JEAN-LUC O'NEIL", null].map(formatCardHolderName)).toEqual(["Jean-Luc O'neil", '']);
  const { control } = await openPortalPage('/funding/card-profiles', { division: 1 });
  control.funding({
    cardProfiles: [
      createProfile(1, 'unconfirmed'),
      createProfile(2, 'disabled', mastercard),
      createProfile(3, 'confirmed'),
      createProfile(4, 'unconfirmed', mastercard),
    ] as never,
  });
  await screen.findAllByText("Jean-Luc O'neil");
  const badges = screen
    .getAllByText(/^(Verified|Rejected|Pending)$/)
    .map(({ props }) => (props as { children: string }).children);
  // Matches the result of `deduplicateCards`. For the first card, profile 3 is confirmed and hides
  // profile 1. The second card has no confirmed profile, so rejected profile 2 is followed by
  // waiting profile 4.
  expect(badges).toEqual(['Verified', 'Rejected', 'Pending']);
  expect(screen.getByText('411111**********1111')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('411111**********1111'));
  fireEvent.press(await screen.findByText('DEPOSIT FUNDS'));
  await waitFor(() => expect(screen.queryByText('Your Debit Cards')).toBeNull());
});
