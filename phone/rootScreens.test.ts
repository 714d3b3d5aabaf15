import { rootScreens } from '../host/screens';
import { phoneSystems } from './support/phoneSystems';
import { phoneJourney } from './support/phoneJourney';

/** A text that the sandbox decides on each root screen, and what its address needs beside the name. */
const expectedTexts: Record<string, [text: string, address?: string]> = {
  Quenro: ['Balance $23,539.64'],
  AccountsList: ['alex.morgan@customer.example'],
  Deposit: ['Practice USD TORVEK ONE $23,539.64'],
  Withdrawal: ['Practice USD TORVEK ONE $23,539.64'],
  Transfer: ['Practice USD TORVEK ONE $23,539.64'],
  Transactions: ['Limit order GBP/USD'],
  OrderFill: ['Opened by: Market order filled'],
  DailyFinancing: ['Trade 41000213'],
  InstrumentInfo: ['Margin rate 3.3%'],
  SupportCode: ['328582'],
  // All that it shows is its own.
  Splash: ['Loading...'],
  // A single German word of it is longer than a line of the largest letters.
  CryptoActivationForm: ['Paxos Trust Company LLC', 'language=en'],
  CryptoOnboardingStatus: ['Approved'],
  HalvixMarketingManager: ['Introducing TORVEK One', 'scene=no-mt5'],
  NativeScreenComponent: ['TORVEK One HEDGING ENABLED'],
};

/** Each is also looked at where there is least room. */
const tightestLayouts = { android: 'letters=2&language=de', ios: 'size=320x568' };

describe.each(phoneSystems)('on %s', (system) => {
  for (const screen of Object.keys(rootScreens))
    phoneJourney(system, `${screen} opens by its name`, async ({ open }) => {
      const [text, address = ''] = expectedTexts[screen]!;
      const phone = await open(`screen=${screen}&${address}`);
      await phone.sees(text);
      const tight = await open(`screen=${screen}&${address}&${tightestLayouts[system]}`);
      await tight.isCalm();
    });
});
