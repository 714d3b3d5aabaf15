import { rootScreens } from '~/root-screens';
import { createRootScreenPage, type TestedScreenOptions } from './testedPages';
import { defineOutageTests } from './defineOutageTests';

/** In this scene, the user gets an offer above the accounts. */
const offerOptions = { division: 1, scene: 'no-crypto' } as const;

/** Funding screens sign the user out if the token is rejected. */
const optionsByScreen: Record<string, TestedScreenOptions> = {
  Deposit: { signsOut: true },
  Withdrawal: { signsOut: true },
  Transfer: { signsOut: true },
  AccountsList: offerOptions,
  HalvixMarketingManager: offerOptions,
};

defineOutageTests(
  Object.fromEntries(Object.keys(rootScreens).map((name) => [name, createRootScreenPage(name, optionsByScreen[name])])),
);
