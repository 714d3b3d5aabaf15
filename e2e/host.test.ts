/*
 * Tests the page that surrounds the simulated phone and the bridge between the two. The phone runs
 * in an iframe, so the journeys look for settings in the outer page and for their effect inside
 * the frame. Settings are kept in the URL, which is how they survive a reload. Other journeys send
 * actions over the bridge or check that live prices continue under many open connections.
 */
import { journey } from './support/journey';

journey('keeps the settings of the simulated phone after a reload', async ({ openPanel }) => {
  const page = await openPanel('', { size: 'wide' });
  await page.getByLabel('Screen').selectOption('Deposit');
  await page.getByLabel('Account').selectOption('Live EUR · KGM');
  await page.getByLabel('Language').selectOption('Deutsch');
  await page.getByRole('radio', { name: 'Light' }).check();
  await page.getByRole('radio', { name: 'Staging' }).check();
  // The comparison is exact, so the order of the parameters matters too. The account appears
  // without the "KGM" of its label.
  const address = '/?screen=Deposit&account=Live+EUR&language=de&theme=Light&environment=STAGING';
  await page.waitForURL((url) => url.pathname + url.search === address);

  await page.reload();
  const phone = page.frameLocator('iframe');
  // The settings must reach the document inside the frame, not just the controls around it.
  await phone.locator('html[lang=de][data-theme=light][translate=no]').waitFor();
  expect(await page.getByLabel('Account').locator('option:checked').textContent()).toBe('Live EUR · KGM');
  expect(page.url()).toContain(address);
});

journey('lets the user sign in again after logging out', async ({ openPanel }) => {
  const page = await openPanel('screen=Withdrawal', { size: 'wide' });
  const phone = page.frameLocator('iframe');
  await phone.locator('.root-screen').waitFor();
  await page.evaluate(() => window.host?.bridge.dispatch({ type: 'LOGOUT' }));
  await phone.getByRole('button', { name: 'Sign in' }).click();
  await phone.locator('.root-screen').waitFor();
  // Searches the outer page only, because locators of a page don't look into iframes. The action
  // must therefore be shown outside the phone.
  await page.getByText('LOGOUT').waitFor();
});

journey('offers to open the trading app if the URL contains an unknown screen name', async ({ openPanel }) => {
  const page = await openPanel('screen=deposits', { size: 'wide' });
  const phone = page.frameLocator('iframe');
  await phone.getByText('There is no screen “deposits”.').waitFor();
  await phone.getByRole('button', { name: 'Open the trading app' }).click();
  await phone.getByText('EUR/USD').first().waitFor();
  // Opening the app must also remove the unknown screen name, or a reload would lead back to the
  // message.
  expect(new URL(page.url()).search).toBe('');
});

journey('opens only safe URLs when a screen asks for a page in the browser', async ({ open, sandbox }) => {
  const page = await open('screen=Deposit');
  await page.getByText('Add Funds').waitFor();
  const help = `${sandbox.url}/api/pages/public/help`;
  // Starts listening before the actions are sent, since the new page could otherwise open
  // unnoticed.
  const opened = page.context().waitForEvent('page');
  // The acceptable URL comes last. If one of the others opened a page, that page would be caught
  // first and the wait for the help address would fail.
  for (const url of ['javascript:alert(1)', 'http://elsewhere.example', help])
    await page.evaluate((action) => window.host?.bridge.dispatch(action), { type: 'OPEN_IN_APP_BROWSER', url });
  await (await opened).waitForURL(help);
  // The app itself and the help page.
  expect(page.context().pages()).toHaveLength(2);

  const eventTypes = await page.evaluate(() => {
    const types: string[] = [];
    window.host?.bridge.listen(({ type }) => types.push(type));
    for (const value of ['hidden', 'visible']) {
      // The real property is read-only, so it is shadowed on the document. It must be configurable
      // to be defined a second time in the next round.
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
    return types;
  });
  // Going to the background sends nothing. Only the return to the foreground is reported, and just
  // once.
  expect(eventTypes).toEqual(['APP_FOREGROUND']);
});

journey('hides the settings panel behind a button in a narrow window', async ({ openPanel }) => {
  const page = await openPanel();
  await page.getByRole('button', { name: 'Open settings' }).click();
  await page.getByRole('radio', { name: 'Light' }).check();
  // Closing the panel must not undo the theme chosen in it.
  await page.keyboard.press('Escape');
  await page.getByRole('complementary', { name: 'Settings' }).waitFor({ state: 'detached' });
  await page.frameLocator('iframe').locator('html[data-theme=light]').waitFor();
});

/**
 * Opens five streams like the app does, each on a different origin, because browsers limit the connections per origin.
 */
const openFiveStreams = (path: string) =>
  fetch('/control/tokens', { method: 'POST', headers: { 'content-type': 'application/json' }, body: '{}' })
    .then((answer) => answer.json())
    .then(({ accessToken }: { accessToken: string }) =>
      Promise.all(
        document
          .querySelector<HTMLMetaElement>('meta[name=spare-addresses]')!
          .content.split(' ')
          .slice(0, 5)
          .map((address) => fetch(address + path, { headers: { authorization: `Bearer ${accessToken}` } })),
      ),
    )
    // Keeps the responses. Otherwise they could be garbage-collected, which would close the streams.
    .then((answers) => void Object.assign(window, { answers }));

journey('keeps updating prices while two tabs each have five extra data streams open', async ({ open, sandbox }) => {
  const path = '/api/gateway/v4/user/accounts/torvek-demo/7100001/updates';
  const tabs = [await open(), await open()];
  for (const tab of tabs) {
    await tab.getByText('EUR/USD').first().waitFor();
    // The function is sent to the tab as source text, so it can't use variables of this module.
    // Each fetch resolves once the headers arrive, while the stream itself stays open. The added
    // parameter tells these streams apart from the app's own.
    await tab.evaluate(openFiveStreams, `${path}?added=yes`);
  }
  // Two tabs with five streams each give ten, and all must still be open for the test to prove
  // anything.
  expect(sandbox.control.calls(path).filter((call) => call.open && call.query.added)).toHaveLength(10);
  sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.23456, offer: 1.23457 }] });
  for (const tab of tabs) {
    await tab.getByTestId('EURUSD').getByRole('button', { name: 'SELL 1.23456' }).waitFor();
    // An ordinary request must get through as well. It would hang if the streams had used up the
    // connections to the page's own origin.
    expect(await tab.evaluate(() => fetch('/control/clock').then(({ status }) => status))).toBe(200);
  }
});
