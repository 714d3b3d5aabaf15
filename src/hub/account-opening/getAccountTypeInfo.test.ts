/*
 * Checks the texts on the account type cards by division and platform, and the order in which the
 * platforms are listed. A stand-alone `lang` function returns the default messages, so the real
 * message definitions are compared as English text without a locale provider.
 */
import { HubDivision } from '../shell/core/HubDivision';
import { AccountPlatform } from './AccountPlatform';
import { getAccountTypeInfo, putMt5First } from './getAccountTypeInfo';

const { HALVIX, MT4, MT5 } = AccountPlatform;
const lang = ({ defaultMessage }: { defaultMessage: string }) => defaultMessage;
/**
 * Without a division or hedging flag, the card is built from the defaults, which the check for a
 * missing type label relies on.
 */
const card = (platform: AccountPlatform, division?: HubDivision, hasMt5Hedging = false) =>
  getAccountTypeInfo(platform, { division, hasMt5Hedging, lang: lang as never });
const getRowTexts = (platform: AccountPlatform, division?: HubDivision) =>
  card(platform, division).rows.map(({ label, content }) => `${label} ${content}`);

const standardMarkets = 'Forex, Metals, Indices, Commodities and Bonds';
const marketsWithCrypto = 'Forex, Metals, Indices, Commodities, Bonds and Crypto';
const halvixPlatforms = 'PLATFORMS: Mobile, Web, Desktop, TradingView and more';
const mt4 = 'PLATFORMS: Mobile, Web, Desktop, MT4, TradingView and more';
const mt5 = 'PLATFORMS: Mobile, MT5 and TradingView';

// KEL has a second market row for spread betting, except on MT5. KC keeps the label "TRADE" even
// on MT5, because the label depends on the division and not on the markets listed.
test.each<[string, AccountPlatform, string[]]>([
  ['KC', HALVIX, ['TRADE: Forex', halvixPlatforms]],
  ['VOD', MT4, ['TRADE: Forex', mt4]],
  ['KC', MT5, ['TRADE: Forex, Metals, Indices, Commodities and Shares', mt5]],
  ['KEL', HALVIX, [`TRADE CFDs: ${standardMarkets}`, `TRADE SPREADBETS: ${standardMarkets}`, halvixPlatforms]],
  ['KEL', MT5, ['TRADE CFDs: Forex, Metals, Indices, Commodities, Shares and ETFs', mt5]],
  ['KAP_CFD', MT4, [`TRADE CFDs: ${marketsWithCrypto}`, mt4]],
  ['KAP_CFD', MT5, ['TRADE CFDs: Forex, Metals, Indices, Commodities and Shares', mt5]],
  ['KAU', HALVIX, [`TRADE CFDs: ${marketsWithCrypto}`, halvixPlatforms]],
  ['KGM', HALVIX, [`TRADE CFDs: ${standardMarkets}`, halvixPlatforms]],
])('in division %s, the card that describes accounts on platform %i shows the rows %j', (division, platform, rows) => {
  expect(getRowTexts(platform, HubDivision[division as keyof typeof HubDivision])).toEqual(rows);
});

test('lists MT5 before the other account types', () => {
  // The other platforms must keep their relative order.
  expect(putMt5First([HALVIX, MT4, MT5])).toEqual([MT5, HALVIX, MT4]);
  expect(card(MT5, HubDivision.KEL, true).typeLabel).toBe('HEDGING ENABLED');
  // The label needs both MT5 and the hedging flag. The first card lacks the flag, the second is
  // for another platform.
  expect([card(MT5).typeLabel, card(MT4, HubDivision.KEL, true).typeLabel]).toEqual([undefined, undefined]);
});
