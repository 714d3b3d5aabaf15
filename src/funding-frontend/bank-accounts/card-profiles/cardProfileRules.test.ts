import { parseCardNumber } from './cardNumber';
import { type CardProfile, type CardScanResult } from './cardProfile';
import { deduplicateCards, getDuplicatesCount, transformNativeResult, transformResult } from './cardProfileRules';

test.each([
  ['4111 1111 1111 1', 'visa'],
  ['501812345678', 'maestro'],
  ['50181234567', null],
  ['2720999999999999', 'mastercard'],
  ['2721000000000000', null],
  ['2220999999999999', null],
  ['371449635398431', 'amex'],
  ['36000000000000', 'diners'],
  ['3530111333300000', 'jcb'],
  ['6011-0009-9013-9424', 'discover'],
  ['411111', null],
])('identifies the brand of the card number %s as %s', (number, brand) => {
  const digits = number.replace(/\D/g, '');
  expect(parseCardNumber(number)).toEqual({ brand, firstSix: digits.slice(0, 6), lastFour: digits.slice(-4) });
});

const createProfile = (id: number, status: string, card: 'visa' | 'mastercard' = 'visa'): CardProfile => ({
  card_profile_id: id,
  status,
  ...(card === 'visa'
    ? { first_six_digits: '411111', last_four_digits: '1111' }
    : { first_six_digits: '555555', last_four_digits: '4444' }),
});

test.each<[string, CardProfile[], number[]]>([
  [
    'only the first confirmed profile',
    [createProfile(1, 'unconfirmed'), createProfile(2, 'confirmed'), createProfile(3, 'confirmed')],
    [2],
  ],
  [
    'a rejected profile before profiles awaiting review',
    [createProfile(1, 'unconfirmed'), createProfile(2, 'disabled'), createProfile(3, 'unconfirmed')],
    [2, 1, 3],
  ],
  [
    'a profile without a status, but not one with an unknown status',
    [createProfile(1, 'expired'), { ...createProfile(2, ''), status: null! }],
    [2],
  ],
  [
    'cards in the order of their profiles',
    [
      createProfile(1, 'unconfirmed'),
      createProfile(2, 'disabled', 'mastercard'),
      createProfile(3, 'confirmed'),
      createProfile(4, 'unconfirmed', 'mastercard'),
    ],
    [3, 2, 4],
  ],
])('shows %s in the list of saved cards', (_name, profiles, shown) =>
  expect(deduplicateCards(profiles).map(({ card_profile_id }) => card_profile_id)).toEqual(shown),
);

test('counts only profiles for the same card as duplicates of a scanned card', () => {
  const scan = { firstSix: '411111', lastFour: '1111' } as CardScanResult;
  const profiles = [
    createProfile(1, 'unconfirmed'),
    createProfile(2, 'confirmed'),
    createProfile(3, 'confirmed', 'mastercard'),
  ];
  expect(getDuplicatesCount(scan, profiles)).toEqual([2, 1]);
  expect(getDuplicatesCount(null, profiles)).toEqual([0, 0]);
});

test('converts the results of both card scanners to the same format', () => {
  const scan = { brand: 'visa', firstSix: '411111', lastFour: '1111', cardholderName: 'Alex Morgan' };
  const cardImages = [{ name: 'second.jpg', data: '/9j/' }];
  expect(
    transformNativeResult({ ...scan, name: 'Alex Morgan', encodedFirstSide: '', encodedSecondSide: '/9j/' }),
  ).toEqual({ ...scan, cardImages });
  expect(
    transformResult(
      {
        cardNumber: '4111 1111 1111 1111',
        owner: 'Alex Morgan',
        secondSideFullDocumentImage: { encodedImage: Uint8Array.of(255, 216, 255) },
        state: 2,
        processingStatus: 0,
      },
      { state: { 2: 'valid' }, processingStatus: { 0: 'success' } },
    ),
  ).toEqual({ ...scan, cardImages, state: 'valid', processingStatus: 'success' });
});
