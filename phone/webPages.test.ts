import { phoneSystems } from './support/phoneSystems';
import { phoneJourney } from './support/phoneJourney';

describe.each(phoneSystems)('on %s', (system) => {
  phoneJourney('sends price data and the selected interval to the embedded chart page', system, async ({ open }) => {
    const phone = await open();
    await phone.within('group', 'EUR/USD').press('button', /^BUY/);
    const chart = await phone.loadWebPage('Chart EUR/USD');
    chart.sendMessage({ type: 'INITIAL_DATA_REQUEST', requestId: 'first' });
    await phone.until('the response', () => chart.getReceivedMessages('INITIAL_DATA_RESPONSE').length > 0);
    const request = { chartFrom: 0, chartTo: Date.UTC(2026, 2, 4, 12), chartSymbol: 'EURUSD', chartInterval: 'H1' };
    chart.sendMessage({ type: 'REQUEST_CANDLES', payload: { ...request, chartCountBack: 300 }, requestId: 'candles' });
    await phone.until('candles', () => chart.getReceivedMessages('CANDLE_PAYLOAD_DATA').length > 0);
    chart.sendMessage({ type: 'DATA_LOADED' });

    for (const [from, choice, to] of [
      ['1D', '15 minutes', '15M'],
      ['15M', '1 hour', '1H'],
    ] as const) {
      await phone.press('button', `Interval ${from}`);
      await phone.press('radio', choice);
      await phone.until(`the interval ${to}`, () =>
        chart
          .getReceivedMessages('CANDLE_SIZE_RESPONSE')
          .some(({ payload }) => (payload as { label: string }).label === to),
      );
    }
  });

  phoneJourney(
    'keeps the app and its embedded card payment page on the same step of a deposit',
    system,
    async ({ open }) => {
      const phone = await open('screen=Deposit&account=Live+USD');
      await phone.press('button', 'CONTINUE');
      const page = await phone.loadWebPage('Deposit');
      page.sendMessage({ type: 'init' });
      await phone.until('the deposit', () => page.getReceivedMessages('init').length > 0);

      const step = () =>
        (page.getReceivedMessages('update').at(-1)?.payload as { payload: string } | undefined)?.payload;
      page.sendMessage({ type: 'UPDATE', payload: { type: 'SPREEDLY_SHOW_CONFIRM_DEPOSIT' } });
      await phone.until('the confirmation', () => step() === 'SPREEDLY_CONFIRM');
      await phone.press('button', 'Back');
      await phone.until('the first step', () => step() === 'SPREEDLY_INIT');
      page.sendMessage({ type: 'close' });
      await phone.until('the deposit to close', () => phone.host.screens.length === 0);
    },
    { division: 4 },
  );
});
