/*
 * Tests which prices the hook returns when the account or the requested instrument changes. The
 * first test covers streaming and account switches, the second runs with the stream disabled, so
 * prices come from the query.
 */
import { useState } from 'react';
import { setUpTradingDataTest } from '../../../../../test/setUpTradingDataTest';
import { usePriceUpdateV2 } from './usePriceUpdateV2';

test('returns prices with the exchange rate for the currency of the selected account', async () => {
  const { control, getAccountByName, render, selectAccount, waitFor } = await setUpTradingDataTest();
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.0852, offer: 1.0853 }] });
  const instruments = [{ instrument: 'EURUSD' }, { instrument: 'JP225JPY' }];
  const { result } = render(() => usePriceUpdateV2({ instruments, includeHomeConversions: true }));
  const factor = () => result.current.EURUSD?.homeConversion?.bid;
  await waitFor(() => expect(factor()).toBe(1));
  expect(result.current.JP225JPY?.bids?.[0]?.price).toBeGreaterThan(0);

  // EURUSD is quoted in US dollars, so a euro account needs about 1 / 1.0852 = 0.92 instead of 1.
  selectAccount(getAccountByName('Practice EUR'));
  await waitFor(() => expect(factor()).toBeCloseTo(0.92, 2));
  // A different ID alone changes the account key, which hides the prices stored under the old one.
  selectAccount({ ...getAccountByName('Practice USD'), id: 'unlisted' });
  await waitFor(() => expect(result.current).toEqual({}));
});

test('without live updates, keeps the loaded price of an instrument that is no longer requested', async () => {
  const { control, render, waitFor } = await setUpTradingDataTest();
  const { result } = render(() => {
    const [instrument, show] = useState('EURUSD');
    return { show, prices: usePriceUpdateV2({ instruments: [{ instrument }], enabled: false }) };
  });
  await waitFor(() => expect(result.current.prices).toHaveProperty('EURUSD'));
  result.current.show('GBPUSD');
  await waitFor(() => expect(Object.keys(result.current.prices).sort()).toEqual(['EURUSD', 'GBPUSD']));
  // A loaded instrument no longer counts as missing, so each one is requested just once.
  expect(control.calls('*/prices*').map(({ query }) => query.instruments)).toEqual(['EURUSD', 'GBPUSD']);
});
