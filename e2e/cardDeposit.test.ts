import { type Page } from 'playwright-core';
import { findAccessibilityViolations } from './support/accessibility';
import { button } from './support/button';
import { clickOption } from './support/clickOption';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { journey } from './support/journey';
import { getAccountBooks } from './support/portfolio';
import { testSecrets } from './support/secrets';

const cardFrameSelector = 'iframe[title="Card details"]';

/** Returns the portal page that the app embeds in a web view. */
const getWebViewPage = (phone: Page) => phone.frameLocator('iframe[title="Deposit"]');
type PageOrFrame = Page | ReturnType<typeof getWebViewPage>;
const pressButton = (container: PageOrFrame, name: string | RegExp) =>
  container.getByRole('button', { name, exact: true }).click();

async function enterAmount(phone: Page, container: PageOrFrame, amount: string) {
  await container.getByLabel('Deposit Amount').fill(amount);
  await phone.keyboard.press('Tab');
}
const answer = (container: PageOrFrame, outcome: string) =>
  pressButton(container.frameLocator(cardFrameSelector) as unknown as PageOrFrame, outcome);

journey(
  'accepts a card deposit in the app if the 3-D Secure check succeeds on the second attempt',
  async ({ open, sandbox: { control }, sandbox, allowErrors }) => {
    allowErrors(/favicon/);
    const balance = () => getAccountBooks(sandbox, '7100002').summary.balance;
    const before = balance();
    const phone = await open('screen=Deposit&account=Live+USD');
    const messages: string[] = [];
    await phone.exposeFunction('hear', (text: string) => messages.push(text));
    await phone.evaluate("addEventListener('message', ({ data }) => hear(JSON.stringify(data)))");
    await button(phone, 'CONTINUE').click();
    const page = getWebViewPage(phone);
    await enterAmount(phone, page, '250');
    for (const result of ['Fail', 'Pass']) {
      await pressButton(page, 'CONTINUE');
      await answer(page, 'Ask for 3-D Secure');
      await pressButton(page, 'CONFIRM');
      await page.frameLocator('iframe[title="Confirm the payment"]').getByRole('button', { name: result }).click();
      if (result === 'Pass') break;
      await page.getByText(/You have failed verification with this card/).waitFor();
      expect(balance()).toBe(before);
    }
    await page.getByText('Deposit Confirmed').waitFor();
    await button(phone, 'Close').waitFor();
    expect(balance()).toBeCloseTo(before + 250);
    expect(control.transfers().slice(0, 2)).toMatchObject([{ status: 'completed' }, { status: 'declined' }]);
    // The card number must not appear in the page's messages to the app, in the app's messages to its host, or in any
    // request.
    const traffic = messages.join() + (await phone.evaluate(() => JSON.stringify(window.host!.actions)));
    expect(traffic).toContain('SPREEDLY_SET_CARD_DETAILS');
    expect(traffic + JSON.stringify(control.calls())).not.toMatch(/4111 ?1111 ?1111/);

    await pressButton(page, 'DEPOSIT AGAIN');
    await button(phone, 'CONTINUE').click();
    await getWebViewPage(phone)
      .getByRole('radio', { name: /Visa .*1111/ })
      .press('Space');
    await enterAmount(phone, getWebViewPage(phone), '100');
    await pressButton(getWebViewPage(phone), 'CONTINUE');
    await getWebViewPage(phone).getByText('Confirm Deposit').waitFor();
    // The back button in the navigation bar affects both the app and the page.
    await button(phone, 'Back').first().click();
    await getWebViewPage(phone).getByText('Select card').waitFor();

    // The user can't leave the page while the payment is being sent.
    const payments = () => control.calls('*spreedly/deposit-init').length;
    const paymentsBefore = payments();
    control.fault({ path: '*spreedly/deposit-init', kind: 'slow', ms: 3000 });
    await pressButton(getWebViewPage(phone), 'CONTINUE');
    await pressButton(getWebViewPage(phone), 'CONFIRM');
    await retryUntilSuccess(() => expect(payments()).toBeGreaterThan(paymentsBefore));
    await button(phone, 'Back').first().click();
    await button(phone, 'Cancel').first().click();
    await getWebViewPage(phone).getByText('Deposit Confirmed').waitFor();
    expect(balance()).toBeCloseTo(before + 350);
  },
  { division: 4 },
);

journey(
  'accepts a card payment in the app after a declined attempt',
  async ({ open, sandbox }) => {
    const balance = () => getAccountBooks(sandbox, '7100004').summary.balance;
    const before = balance();
    const phone = await open('screen=Deposit&account=Live+EUR');
    await button(phone, 'CONTINUE').click();
    const page = getWebViewPage(phone);
    await page.getByText('Select card').waitFor();
    expect(await findAccessibilityViolations(phone)).toEqual([]);
    await enterAmount(phone, page, '100');
    const pay = async (outcome: string) => {
      await pressButton(page, 'CONTINUE');
      await pressButton(page, 'CONFIRM');
      await answer(page, outcome);
    };
    await pay('Decline');
    await page.getByText(/^\[1300\]/).waitFor();
    expect(balance()).toBe(before);
    await button(phone, 'Back').first().click();
    await pay('Approve');
    await page.getByText('Deposit Confirmed').waitFor();
    expect(balance()).toBeCloseTo(before + 100);
  },
  { division: 13 },
);

journey(
  'accepts a card deposit after the user has scanned the card and returned to the app',
  async ({ open, sandbox: { control } }) => {
    control.funding({ cardProfiles: [] });
    const phone = await open('screen=Deposit&account=Live+USD');
    await button(phone, 'CONTINUE').click();
    const page = getWebViewPage(phone);
    await enterAmount(phone, page, '250');
    await pressButton(page, 'CONTINUE');
    await answer(page, 'Approve');
    await pressButton(page, 'Scan card');
    await phone.evaluate(() => window.host!.send({ type: 'APP_FOREGROUND' }));
    await pressButton(page, 'CONFIRM');
    await page.getByText('Deposit Confirmed').waitFor();
  },
  { division: 2 },
);

journey(
  'charges the last selected amount if the user changes it during the 3-D Secure check',
  async ({ visit, sandbox: { control } }) => {
    const portal = await visit('/portal/funding/deposit', { size: 'wide' });
    await portal.getByTestId('paymentMethodSelector').getByRole('button').first().click();
    await clickOption(portal, /^Debit Card/);
    await button(portal, 'CONTINUE').click();
    await enterAmount(portal, portal, '250');
    await pressButton(portal, 'CONTINUE');
    await portal.frameLocator(cardFrameSelector).getByRole('button', { name: 'Approve' }).waitFor();
    expect(await findAccessibilityViolations(portal)).toEqual([]);
    await pressButton(portal, '$500');
    await answer(portal, 'Ask for 3-D Secure');
    await portal.frameLocator(cardFrameSelector).getByRole('button', { name: 'Pass' }).waitFor();
    await pressButton(portal, '$250');
    await answer(portal, 'Pass');
    await pressButton(portal, 'CONFIRM');
    await portal.getByText('Deposit Confirmed').waitFor();
    expect(control.calls('*braintree/deposits')).toMatchObject([
      { body: { amount: '250', currency: 'USD', kount_device_data: expect.any(String) } },
    ]);
  },
  { division: 6 },
);

journey(
  "opens the page with the user's card profiles if the card for a deposit isn't verified",
  async ({ visit, sandbox: { control }, allowErrors }) => {
    allowErrors(/422/);
    const portal = await visit('/portal/funding/deposit', { size: 'wide' });
    await button(portal, /^Debit Card - Braintree/).click();
    await enterAmount(portal, portal, '250');
    await pressButton(portal, 'CONTINUE');
    const type = async (outcome: string) => {
      await portal.frameLocator(cardFrameSelector).getByLabel('Card number').fill(testSecrets.cardNumber);
      await answer(portal, outcome);
    };
    await type('Decline');
    await portal.getByText('******4444').waitFor();
    // Escape doesn't close the dialog, and payment errors are shown in it.
    await portal.keyboard.press('Escape');
    await pressButton(portal, 'CONFIRM');
    await portal
      .getByRole('dialog')
      .getByText(/^\[1300\]/)
      .waitFor();
    await pressButton(portal, 'CANCEL');
    await type('Approve');
    control.funding({ cardProfiles: [] });
    await pressButton(portal, 'CONFIRM');
    await portal.waitForURL('**/portal/funding/card-profiles');
    expect(control.transfers().filter(({ method }) => method === 'braintree')).toMatchObject([{ status: 'declined' }]);
  },
  { division: 1 },
);

journey(
  'credits a PayPal payment only once, even if its return URL is opened again',
  async ({ visit, sandbox, allowErrors }) => {
    allowErrors(/422/);
    const { control } = sandbox;
    const balance = () => getAccountBooks(sandbox, '7100002').summary.balance;
    const before = balance();
    const portal = await visit('/portal/funding/deposit', { size: 'wide' });
    await portal.getByTestId('paymentMethodSelector').getByRole('button').first().click();
    await clickOption(portal, /PayPal/);
    await button(portal, 'CONTINUE').click();
    await enterAmount(portal, portal, '1000');
    await button(portal, 'PayPal').last().click();
    await pressButton(portal, 'Approve');
    await portal.getByText('Deposit Confirmed').waitFor();
    for (const text of ['940.00', '$1,000.00 USD', '$60.00 USD'])
      await portal.getByText(text, { exact: true }).waitFor();
    expect(balance()).toBeCloseTo(before + 940);

    const { reference } = control.transfers()[0]!;
    const returnFromPaypal = (query: string) =>
      portal.goto(`${sandbox.url}/portal/funding/deposit/paypal_success${query}`);
    await returnFromPaypal(`?objid=${reference}`);
    await portal.getByText('Deposit Confirmed').waitFor();
    expect(balance()).toBeCloseTo(before + 940);
    await returnFromPaypal('?objid=../../game/deposit');
    await portal.getByText(/^\[2750\]/).waitFor();
    expect(control.calls('*paypal/settle*').at(-1)?.path).toMatch(/settle\/\.\.%2F\.\.%2Fgame%2Fdeposit$/);
    await returnFromPaypal('');
    await portal.getByText(/check your transaction status/).waitFor();
    expect(control.calls('*paypal/settle*')).toHaveLength(3);
  },
  { division: 3 },
);

journey(
  "the banner below the deposit form doesn't cover the open list of payment methods",
  async ({ visit }) => {
    const portal = await visit('/portal/funding/deposit', { size: 'wide' });
    await portal.getByText('Earn interest on unused margin').waitFor();
    const selector = portal.getByTestId('paymentMethodSelector');
    await selector.getByRole('button').first().click();
    await clickOption(portal, /PayPal/);
    await selector.getByRole('button', { name: /PayPal/ }).waitFor();
  },
  { division: 2 },
);
