/*
 * Tests the card and address helpers: province codes, processor error messages, 3-D Secure
 * detection and expiry dates. The expiry checks depend on the current date, so they run under an
 * installed clock shifted to March 2026, while the other tests need no clock.
 */
import { createDeviceClock, installClock } from '~/platform/clock';
import { isValidExpirationDate, isValidExpirationDateFormat } from '../cards/expirationDate';
import { isThreeDNuveiDepositTransfer } from './isThreeDNuveiDepositTransfer';
import { nuveiErrorMapper } from './nuveiErrors';
import { isoSubdivisionCodesAustralia, stateToIsoCodeMapper } from './subdivisions';

/**
 * Raw division numbers for the mapper. Only the first one has a lookup there, so `vic` gives null
 * in the second although the Australian table contains it.
 */
const [KCAN, KAU] = [2, 11];

test.each([
  [KCAN, ' QUÉBEC ', 'CA-QC'],
  [KCAN, 'Qc', 'CA-QC'],
  [KCAN, 'ca-qc', 'CA-QC'],
  [KCAN, 'TERRE-NEUVE-ET-LABRADOR', 'CA-NL'],
  [KCAN, 'Victoria', null],
  [KCAN, 'constructor', null],
  [KCAN, '', null],
  [KAU, 'vic', null],
])('in division %i, converts the state or province "%s" to the code %s', (division, name, code) => {
  expect(stateToIsoCodeMapper(division, name)).toBe(code);
  expect(isoSubdivisionCodesAustralia.act).toBe('AU-ACT');
});

test('returns a message for each error code of the card processor', () => {
  expect(nuveiErrorMapper(1062).defaultMessage).toBe('Invalid CVV');
  // 7 has no entry in the error map, so this covers the default message.
  expect(nuveiErrorMapper(7).defaultMessage).toMatch(/^We were unable to complete your request/);
  expect(isThreeDNuveiDepositTransfer({ transactionType: 'Auth3D' })).toBe(true);
  // An empty `eci` is falsy and `Sale` isn't `Auth3D`, so nothing marks this transfer as 3-D
  // Secure.
  expect(isThreeDNuveiDepositTransfer({ transactionType: 'Sale', eci: '' })).toBe(false);
});

describe('in March 2026', () => {
  // Months count from zero in `Date.UTC`, so 2 is March. The clock gets the offset from now to
  // noon UTC on 4 March 2026.
  beforeEach(() => installClock(createDeviceClock(Date.UTC(2026, 2, 4, 12) - Date.now())));
  afterEach(() => installClock());

  test.each([
    ['', null],
    ['03/26', true],
    ['02/26', false],
    ['01/27', true],
    ['0/27', false],
    ['13/27', false],
    ['03', false],
    ['01/2026', true],
  ])('checks whether a card with the expiry date "%s" is valid in March 2026', (text, expected) => {
    // A card stays valid through its expiry month, so `03/26` passes and `02/26` fails. Empty text
    // gives null, neither valid nor invalid.
    expect(isValidExpirationDate(text)).toBe(expected);
  });
});

test.each([
  ['1', true],
  ['12/', true],
  ['12/34', true],
  ['123', false],
  ['1/2/3', false],
  ['1a', false],
])('checks whether "%s" can be the beginning of a card\'s expiry date', (text, expected) => {
  expect(isValidExpirationDateFormat(text)).toBe(expected);
});
