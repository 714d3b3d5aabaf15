/*
 * Builds the back office's answers about the sandbox's customer: the profile, the division's
 * settings, the experiments, and whether a request concerns demo or live funds. The three builders
 * compute defaults, then pass them to `mergeDeep` with their own section of the overrides. Those
 * overrides belong to the scene, so callers that use the same world share them.
 */
import type { FastifyRequest } from 'fastify';
import { getFundingUser, type Fund } from '../funding/fundingCustomer';
import { mergeDeep } from '../funding/fundingOverrides';
import { defineSceneState, type World } from '../world/world';

type Fields = Record<string, unknown>;

/** Response overrides set through /control. They apply until the scene ends. */
export const getHubOverrides = defineSceneState((): Record<'user' | 'config' | 'experiments' | 'messages', Fields> => ({
  user: {},
  config: {},
  experiments: {},
  messages: {},
}));

/**
 * Only the exact header value `demo` selects the demo fund. A missing header or another spelling,
 * such as `DEMO`, counts as live.
 */
export const getRequestedFund = ({ headers }: FastifyRequest): Fund => (headers.env === 'demo' ? 'DEMO' : 'LIVE');

/** Returns the customer in the hub's format, based on data from the funding service. */
export function getHubUser(world: World) {
  const { user_id, username, full_name, email, division_id, country_code, is_ira, segmentation_percentage } =
    getFundingUser(world);
  // The earliest account opening counts as the entry date. Including the scene's start keeps the
  // result finite for a customer without accounts, because `Math.min()` without arguments returns
  // Infinity.
  const openedAt = Math.min(world.scene.at, ...world.user.accounts.map((account) => account.openedAt));
  return mergeDeep(
    {
      user: { user_id, name: full_name, email, username, entrydate: Math.floor(openedAt / 1000) },
      division: { division_id },
      country: country_code,
      is_ira,
      segmentation_percentage,
      user_status: {},
    },
    getHubOverrides(world).user,
  );
}

/**
 * IDs that the settings below compare with the customer's division. They have to match the keys of
 * `divisionNames`.
 */
const [kc, kcan, kap, kel, vod, kau] = [1, 2, 3, 4, 6, 11];

/**
 * The keys also serve as the list of divisions in `getExperiments`, so a division added here gets
 * the experiments as well.
 */
const divisionNames: Record<number, string> = {
  1: 'KC',
  2: 'KCAN',
  3: 'KAP',
  4: 'KEL',
  6: 'VOD',
  7: 'KAP_CFD',
  11: 'KAU',
  13: 'KGM',
  14: 'KT',
};

/** Returns the settings for the customer's division. `origin` is the sandbox's URL, used for links to help pages. */
export function getHubConfig(world: World, origin: string) {
  const { division } = world.scene;
  // Switches off MT5 and both hedging settings. Division 6 gets `isEnabled: false` for them, for
  // example, and division 2 gets `true`.
  const isAmerican = division === kc || division === vod;
  const getPageUrl = (path: string) => `${origin}/api/pages/public/${path}`;
  const defaults = {
    name: divisionNames[division],
    helpUrls: {
      liveChat: getPageUrl('chat'),
      helpHalvix: getPageUrl('help/halvix'),
      helpMT4: getPageUrl('help/mt4'),
      MT5LearnMoreURL: getPageUrl('help/mt5'),
    },
    customerService: { phones: ['+44 20 7946 0123'], faxes: division === kc ? ['+1 212 555 0199'] : [] },
    clientCodeFromSalesforce: division === kel,
    newMobileAppName: false,
    mt5: {
      isEnabled: !isAmerican,
      subaccountLimit: 10,
      mt5Currencies: { live: ['USD', 'EUR', 'GBP'], demo: ['USD', 'EUR'] },
      mt5HalvixEligibleVersion: 6,
      hedging: { isEnabled: !isAmerican },
    },
    marl: { subaccountLimit: 3 },
    leverage: {
      isEnabled: true,
      divisionTradingGroups: { 1: { leverage: 30, priority: 1, marginRatesUrl: getPageUrl('margin-rates') } },
    },
    hedging: { isEnabled: !isAmerican, divisionTradingGroups: [] as string[] },
    hedgingWarningBanner: division === kel,
    spreadBetting: { allowedCountryCodes: division === kel ? ['GB'] : [] },
    fundingHubIntegrated: {
      depositsEnabled: division !== kcan,
      withdrawalsEnabled: division !== kcan,
      transfersEnabled: division !== kcan,
      cardProfilesEnabled: division !== kcan,
    },
    shareCFDs: { isEnabled: [kel, kap, kau].includes(division) },
    newStatementLayoutEnabled: division === kel,
    transactionHistory: {
      requestsInBatch: 20,
      showGslo: division === kc,
      showFundingRate: division === kc,
      showConversionFactor: division === kc,
      showConversionFee: division === kc,
    },
  };
  return mergeDeep(defaults, getHubOverrides(world).config);
}

export function getExperiments(world: World) {
  // Maps each known division ID to a full rollout, such as `{ '1': { isEnabled: true, percentage:
  // 100 } }`. Four entries of `defaults` refer to this one object, so changing it in place would
  // change all four.
  const enabledEverywhere = {
    divisions: Object.fromEntries(Object.keys(divisionNames).map((id) => [id, { isEnabled: true, percentage: 100 }])),
  };
  const enabledSince2023 = {
    divisions: Object.fromEntries(
      Object.keys(divisionNames).map((id) => [
        id,
        { isEnabled: true, percentage: 100, rolloutDate: '2023-01-20T00:00:00' },
      ]),
    ),
  };
  const defaults = {
    funding: { cryptoDeposit: enabledEverywhere, cryptoWithdraw: enabledEverywhere },
    demo: enabledEverywhere,
    stopOfferingLurvo: enabledSince2023,
    hub: { statements: enabledEverywhere },
  };
  return { experiments: mergeDeep(defaults, getHubOverrides(world).experiments) };
}
