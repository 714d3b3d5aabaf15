import { startSandbox } from '~sandbox';
import { launchBrowser } from './support/browser';
import { testSecrets, watchForLeakedSecrets } from './support/secrets';

test('reports passwords and other secrets that a page leaks into logs, URLs or storage', async () => {
  const [sandbox, browser] = await Promise.all([startSandbox(), launchBrowser()]);
  try {
    const context = await browser.newContext();
    const findSecrets = await watchForLeakedSecrets(context, sandbox);
    const page = await context.newPage();
    await page.goto(`${sandbox.url}/control/scene`);
    expect(await findSecrets()).toEqual([]);

    await page.evaluate(
      ({ token, cardNumber, iban, password }) => {
        const send = (path: string, body: string) => fetch(path, { method: 'POST', body });
        console.log(`Authorization: Bearer ${token}`);
        history.pushState(null, '', `?card=${encodeURIComponent(cardNumber)}`);
        sessionStorage.iban = iban;
        document.cookie = `password=${password}`;
        const actions = [{ type: 'LOG', payload: iban }];
        window.host = { actions, subscribe: (listener: () => void) => listener() } as unknown as typeof window.host;
        return Promise.all([
          send('/api/tracking/crashes', `{"message":"${password} was rejected"}`),
          send('/api/hub/v1/account', password),
        ]);
      },
      { token: sandbox.control.token().accessToken, ...testSecrets },
    );
    expect((await findSecrets()).toSorted()).toEqual([
      'IBAN in a message to the host',
      'IBAN in session storage',
      'card number in a URL',
      'password in POST /api/tracking/crashes',
      'password in local storage, IndexedDB or cookies',
      'token in the console',
    ]);
  } finally {
    await browser.close();
    await sandbox.close();
  }
}, 60_000);
