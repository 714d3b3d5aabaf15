import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openAppWithFixedPrice, pressButton } from './openTicket';

type SpotAccountOptions = Parameters<typeof openAppWithFixedPrice>[0] & {
  /** Value of a US dollar in the account's currency. */
  conversion?: number;
};

type Row = { id: string; instrument: string; quantity: number; direction: string; price: number };
type AccountBooks = {
  summary: { balance: number; spot: { reservedAmount: number } };
  trades: Row[];
  pendingOrders: Row[];
};

/**
 * Data sources for the spot screens, with the feature flags that select them. The default flags select the gateway.
 * Without any flags, the GraphQL service is used.
 */
export const spotDataSources: [name: string, flags: string[] | undefined][] = [
  ['gateway', undefined],
  ['GraphQL service', []],
];

/** Opens a spot account in which Solana costs 149.50 (sell) and 150.00 (buy). */
export async function openSpotAccount({
  account = 'Practice Crypto',
  conversion = 1,
  flags,
  ...options
}: SpotAccountOptions = {}) {
  const app = await openAppWithFixedPrice({
    account,
    sandbox: { scene: 'spot-desk' },
    ...options,
    // The default flags only apply if `flags` is missing.
    ...(flags && { flags }),
  });
  const { control, accountId, sendFromOtherDevice, forward, waitForText } = app;
  control.prices({ hold: [{ instrument: 'SOLUSD', bid: 149.5, offer: 150, conversion }] });
  // A ticket may calculate the number of coins only once, when an amount is typed. The price has to arrive before that.
  await waitForText(/^150\./);
  return {
    ...app,
    getBooks: () => control.books(accountId) as AccountBooks,
    buyOnOtherDevice: (quantity: number) =>
      sendFromOtherDevice('POST', 'orders', { instrument: 'SOLUSD', orderType: 'MARKET', direction: 'LONG', quantity }),
    openTicket: async () => {
      fireEvent.press(await within(await screen.findByTestId('SOLUSD')).findByTestId('BUY-BUTTON'));
      await screen.findByLabelText('Solana');
    },
    openList: async (name: string) => {
      await pressButton('Portfolio');
      fireEvent.press(await screen.findByText(name));
    },
    openLevels: async (coin: RegExp) => {
      fireEvent.press(await screen.findByRole('button', { name: coin }));
      fireEvent.press(await screen.findByTestId('riskManagementButton'));
    },
    /** Waits until a field has the given value. Prices and calculated values take a moment. */
    waitForFieldValue: (label: string, value: string) =>
      waitFor(async () => {
        await forward(100);
        expect(screen.getAllByLabelText(label).at(-1)).toHaveDisplayValue(value);
      }),
  };
}

/** Returns the button at the end of a screen. */
export const findFooterButton = async (name: RegExp) => (await screen.findAllByRole('button', { name })).at(-1)!;
