import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTradingApp } from './openTradingApp';
import { connectOtherDevice } from './connectOtherDevice';

/** Presses a button as soon as it is enabled. On a busy machine, prices and responses take a moment. */
export const pressButton = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }));

type TicketOptions = Parameters<typeof openTradingApp>[0];

/**
 * Opens the trading app with an account in euros and fixed prices. EUR/USD costs 1.08512 (sell) and 1.08527 (buy), and
 * a US dollar is worth 0.92 euros.
 */
export async function openAppWithFixedPrice({ account = 'Practice EUR', ...options }: TicketOptions = {}) {
  const app = await openTradingApp({ account, ...options });
  const { control, forward } = app;
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.08512, offer: 1.08527, conversion: 0.92 }] });
  const { accountId, send } = await connectOtherDevice(app, account);
  const getRequestBodies = (method: string, path: string) =>
    control.calls(path).flatMap((call) => (call.method === method ? [call.body] : []));
  /** Retries a check, because messages take a moment to appear, and sheets take a moment to close. */
  const retryCheck = (check: () => void) =>
    waitFor(async () => {
      await forward(125);
      check();
    });
  return {
    ...app,
    accountId,
    sendFromOtherDevice: send,
    getRequestBodies,
    getOrderRequests: () => getRequestBodies('POST', '/api/gateway/*/orders'),
    type: async (label: string, text: string, pause = 500) => {
      fireEvent.changeText(await screen.findByLabelText(label), text);
      await forward(pause, pause);
    },
    /** Accepts several matches, because an error can be shown both at its field and above the buttons. */
    waitForText: (text: string | RegExp) => retryCheck(() => expect(screen.getAllByText(text)[0]).toBeOnTheScreen()),
    waitForTextToDisappear: (text: string) =>
      retryCheck(() => expect(screen.queryByText(text, { includeHiddenElements: true })).toBeNull()),
  };
}

/** Like `openAppWithFixedPrice`, with an open ticket for EUR/USD. No side is selected. */
export async function openTicket(options?: TicketOptions) {
  const app = await openAppWithFixedPrice(options);
  fireEvent.press(await screen.findByText('EUR/USD'));
  await screen.findByRole('button', { name: 'BUY 1.0853' });
  return app;
}
