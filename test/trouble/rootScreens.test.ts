import { rootScreens } from '~/root-screens';
import { rootScreen, type RootScreenOptions } from './places';
import { testPlaces } from './testPlaces';

/** This customer is offered something above the accounts. */
const offers = { division: 1, scene: 'no-crypto' } as const;

/** Refused tokens sign out of funding. */
const special: Record<string, RootScreenOptions> = {
  Deposit: { signsOut: true },
  Withdrawal: { signsOut: true },
  Transfer: { signsOut: true },
  AccountsList: offers,
  HalvixMarketingManager: offers,
};

testPlaces(Object.fromEntries(Object.keys(rootScreens).map((name) => [name, rootScreen(name, special[name])])));
