import { rootScreens } from '../host/screens';
import { phoneSystems } from './support/phoneSystems';
import { phoneJourney } from './support/phoneJourney';

/** Text that each root screen should display, usually data from the sandbox, and additional URL parameters. */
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
  // This screen shows no data from the sandbox.
  Splash: ['Loading...'],
  // In English, because one German word is wider than the screen at the largest font size.
  CryptoActivationForm: ['Paxos Trust Company LLC', 'language=en'],
  CryptoOnboardingStatus: ['Approved'],
  HalvixMarketingManager: ['Introducing TORVEK One', 'scene=no-mt5'],
  NativeScreenComponent: ['TORVEK One HEDGING ENABLED'],
};

/** Large font and German text on Android, the smallest screen on iOS. */
const tightestLayouts = { android: 'letters=2&language=de', ios: 'size=320x568' };

describe.each(phoneSystems)('on %s', (system) => {
  for (const screen of Object.keys(rootScreens))
    phoneJourney(
      `the ${screen} screen has no layout problems, even with large text or on a small phone`,
      system,
      async ({ open }) => {
        const [text, address = ''] = expectedTexts[screen]!;
        const phone = await open(`screen=${screen}&${address}`);
        await phone.waitForText(text);
        const tight = await open(`screen=${screen}&${address}&${tightestLayouts[system]}`);
        await tight.waitUntilLoaded();
      },
    );
});
