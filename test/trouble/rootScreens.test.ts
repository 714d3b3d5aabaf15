import { rootScreens } from '~/root-screens';
import { rootScreen, type RootScreenOptions } from './places';
import { testPlaces } from './testPlaces';

/** Refused tokens sign out of funding; and some screens show more to another customer. */
const special: Record<string, RootScreenOptions> = {
  Deposit: { signsOut: true },
  Withdrawal: { signsOut: true },
  Transfer: { signsOut: true },
  AccountsList: { scene: 'locked-shares' },
  HalvixMarketingManager: { scene: 'locked-shares' },
};

testPlaces(Object.fromEntries(Object.keys(rootScreens).map((name) => [name, rootScreen(name, special[name])])));
