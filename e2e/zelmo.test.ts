import { type Page } from 'playwright-core';
import { findAccessibilityViolations } from './support/accessibility';
import { button } from './support/button';
import { clickOption } from './support/clickOption';
import { keyboardInput } from './support/inputMethods';
import { journey } from './support/journey';
import { testSecrets } from './support/secrets';

const KT = 14;

journey(
  "credits a deposit only once, even if the user returns to the payment provider's page",
  async ({ visit, sandbox, allowErrors }) => {
    // The provider returns 404 for a payment that has already been completed.
    allowErrors(/404/);
    const portal = await visit('/portal/funding/deposit/PL%2F1001', { size: 'wide' });
    const goToProvider = async () => {
      await portal.getByTestId('paymentMethodSelector').getByRole('button').first().click();
      await clickOption(portal, 'Blik');
      await button(portal, 'CONTINUE').click();
      await portal.getByLabel('Deposit Amount').fill('99.50');
      await portal.getByRole('checkbox').click();
      expect(await findAccessibilityViolations(portal)).toEqual([]);
      await button(portal, 'DEPOSIT FUNDS').click();
      await button(portal, 'CONFIRM AND CONTINUE').click();
    };
    const deposits = () => sandbox.control.transfers().filter(({ amount }) => amount === '99.50');

    await goToProvider();
    await button(portal, 'Pay').click();
    await portal.getByText('Payment accepted').waitFor();
    await portal.goBack();
    await portal.getByText('Nothing to pay').first().waitFor();
    await portal.goto(`${sandbox.url}/portal/funding/deposit/PL%2F1001`);
    await portal.getByText(/5,099\.5/).waitFor();

    await goToProvider();
    await button(portal, 'Decline').click();
    await portal.getByText('Deposit failed').waitFor();
    await button(portal, 'BACK').click();
    await portal.getByText('Select account').click();
    await portal.getByText(/5,099\.5/).waitFor();
    expect(deposits().map(({ status }) => status)).toEqual(['declined', 'completed']);
  },
  { division: KT },
);

async function confirm(portal: Page) {
  const field = portal.getByLabel('Code from the text message');
  await field.waitFor();
  await keyboardInput.type(
    field,
    await portal.getByRole('status', { name: 'Text message' }).locator('strong').innerText(),
  );
  await keyboardInput.press(button(portal, 'CONFIRM AND CONTINUE'));
}

journey(
  'asks for an SMS code before it withdraws money to a new bank account',
  async ({ visit, sandbox }) => {
    const portal = await visit('/portal/funding/withdraw/PL%2F1002', { size: 'wide' });
    await keyboardInput.type(portal.getByLabel('IBAN'), testSecrets.iban);
    await keyboardInput.press(portal.getByRole('checkbox', { name: /is my own/ }));
    expect(await findAccessibilityViolations(portal)).toEqual([]);
    await keyboardInput.press(button(portal, 'SEND'));
    await confirm(portal);
    await portal.getByText(/Your bank account has been saved/).waitFor();

    await keyboardInput.type(portal.getByLabel('Amount to withdraw *'), '120');
    await keyboardInput.press(portal.getByRole('radio', { name: 'I need the money' }));
    await keyboardInput.press(button(portal, 'SEND'));
    await portal.getByText(testSecrets.iban).waitFor();
    await keyboardInput.press(button(portal, 'ACCEPT'));
    await portal
      .getByRole('status', { name: 'Text message' })
      .getByText(/Withdrawal of 120/)
      .waitFor();
    await confirm(portal);
    await portal.getByText('Withdrawal requested').waitFor();
    expect(sandbox.control.transfers()[0]).toMatchObject({ amount: '120.00', status: 'pending' });

    await portal.goto(`${sandbox.url}/portal/funding/funding-history`);
    await portal
      .getByTestId('funding-history-table_row')
      .first()
      .getByText(/115\.00/)
      .waitFor();
  },
  { division: KT },
);
