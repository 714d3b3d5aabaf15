/*
 * Follows a deposit through two pages of the same sandbox: it is created through the API,
 * completed in the back office and then looked for in the portal's balance. The comparison relies
 * on the deposit going to the account that the portal lists first.
 */
import type { Page } from 'playwright-core';
import { findAccessibilityViolations } from './support/accessibility';
import { journey } from './support/journey';

/** Returns the balance of the first account in the portal's list, which is in US dollars. */
const getFirstBalance = async (page: Page) =>
  Number(
    (
      await page
        .getByText(/^\$[\d,.]+ USD$/)
        .first()
        .textContent()
    )?.replace(/[^\d.]/g, ''),
  );

journey(
  'updates the balance in the portal when the back office completes a deposit',
  async ({ visit, sandbox }) => {
    const deposit = {
      amount: '500',
      currency: 'USD',
      destination_account: { id: '502' },
      source_account: { id: '8' },
      ach_advance: false,
    };
    const answer = await fetch(`${sandbox.url}/api/v1/payflow-ach/deposit`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(deposit),
    });
    // The back office puts this id in the button's name, which lets the test complete exactly this
    // deposit.
    const { id } = (await answer.json()) as { id: string };

    const portal = await visit('/portal/accounts', { size: 'wide' });
    // Read before the deposit is completed. A text such as "$1,234.50 USD" becomes 1234.5.
    const before = await getFirstBalance(portal);
    const backOffice = await visit('/back-office', { size: 'wide' });
    await backOffice.getByRole('radio', { name: /Alex Morgan/, checked: true }).waitFor();
    expect(await findAccessibilityViolations(backOffice)).toEqual([]);
    await backOffice.getByRole('button', { name: `Complete ${id}` }).click();
    // The button disappears once the deposit is no longer open. Reloading the portal earlier could
    // still show the old balance.
    await backOffice.getByRole('button', { name: `Complete ${id}` }).waitFor({ state: 'detached' });
    await portal.reload();
    // Compares with a tolerance of half a cent, because subtracting decimal amounts can leave a
    // tiny rounding error.
    expect((await getFirstBalance(portal)) - before).toBeCloseTo(500, 2);
  },
  { division: 1 },
);
