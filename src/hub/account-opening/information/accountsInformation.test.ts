/*
 * Checks which account descriptions each division gets and which rows the default account figures
 * contain. The division tests reduce each block to a short string, so a changed title, row count
 * or note shows up as a plain text difference. The remaining tests look at single blocks and at
 * the last row of a list.
 */
import { HubDivision } from '../../shell/core/HubDivision';
import { defaultAccountsInformation, getDivisionAccountsInformation } from './accountsInformation';

const { KAP, KAU, KC, KEL } = HubDivision;
/**
 * Builds one string per block from its title, row count and note IDs without their common prefix.
 * A block without notes ends after the count, as in "MARL 3". The result stays undefined for a
 * division without descriptions.
 */
const getAccountCreationSummaries = (division?: HubDivision, isEnabled = true) =>
  getDivisionAccountsInformation('account_creation_informations', division, { mt5: { isEnabled } })?.map(
    ({ title, content, additionalInformation = [] }) =>
      [title, content.length, ...additionalInformation.map(({ id }) => id.replace('accountsInformation.', ''))].join(
        ' ',
      ),
  );

test.each<[string, HubDivision | undefined, string[] | undefined]>([
  [
    'the KAP division',
    KAP,
    ['MARL 3', 'MARL MT4 3 createAccountWithHedging stopLossAvailable', 'TORVEK ONE 3 stopLossNotAvailable'],
  ],
  ['the KAU division', KAU, ['MARL 3', 'MARL MT4 3 hedgingOnlyProfessional', 'TORVEK ONE 3']],
  ['the KEL division', KEL, ['MARL 4', 'MARL MT4 4 allowsToEnableHedging', 'TORVEK ONE 4']],
  ['the KC division', KC, undefined],
  ['an unknown division', undefined, undefined],
])('returns the descriptions of the available account types for %s', (_name, division, blocks) => {
  expect(getAccountCreationSummaries(division)).toEqual(blocks);
  // With MT5 disabled only the third block disappears, so the first two must stay the same. An
  // undefined expectation stays undefined.
  expect(getAccountCreationSummaries(division, false)).toEqual(blocks?.slice(0, 2));
});

test('describes spread betting as unavailable for MT5 accounts in the KEL division', () => {
  const [block] = getDivisionAccountsInformation('torvek_one_details', KEL, {}) ?? [];
  expect(block).not.toHaveProperty('title');
  expect(block).not.toHaveProperty('additionalInformation');
  expect(block?.content[1]).toMatchObject({
    header: { defaultMessage: 'Trade Spread bets:' },
    description: { defaultMessage: 'Not available.' },
  });
});

test.each([
  ['forex_account_details', 'columns.leverage', 7],
  ['mt4_account_details_no_leverage', 'clientPortal.columns.marginAvailable', 6],
  ['forex_dashboard', 'clientPortal.columns.marginUsed', 4],
  ['torvek_one_details', 'accounts.table.columns.profitAndLoss', 6],
] as const)('the account information "%s" ends with the row "%s"', (type, last, count) => {
  // Checking both the last row and the length catches a row added in the middle as well as one
  // added at the end.
  const { accountInformations } = defaultAccountsInformation[type];
  expect([accountInformations.at(-1)?.header.id, accountInformations.length]).toEqual([last, count]);
});
