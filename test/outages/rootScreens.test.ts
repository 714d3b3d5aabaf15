import { rootScreens } from '~/root-screens';
import { createRootScreenPage, type TestedScreenOptions } from './testedPages';
import { defineOutageTests } from './defineOutageTests';

/** This customer is offered something above the accounts. */
const offerOptions = { division: 1, scene: 'no-crypto' } as const;

/** Refused tokens sign out of funding. */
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
