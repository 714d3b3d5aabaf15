/*
 * Drives the account hub through a browser, from activating crypto trading to linking a bank
 * account. The scene given to each journey sets the customer it starts with, and the page comes
 * from `open` with app parameters or from `visit` with a portal path. The first journey depends on
 * its order: consents, confirmation, approval on the sandbox's clock, and only then the new
 * account.
 */
import { findAccessibilityViolations } from './support/accessibility';
import { button } from './support/button';
import { journey } from './support/journey';
import { getAccountBooks } from './support/portfolio';

journey(
  'lets the user activate crypto trading from the list of accounts',
  async ({ open, sandbox }) => {
    const page = await open('account=Live+USD');
    await button(page, /^Accounts AM/).click();
    await button(page, 'Activate').click();

    const consents = page.getByRole('checkbox');
    await consents.first().waitFor();
    expect(await findAccessibilityViolations(page)).toEqual([]);
    for (let place = 0; place < 5; place++) {
      // All checkboxes except the second one open their document in a new tab.
      const opened = place === 1 ? undefined : page.context().waitForEvent('page');
      // `opened` was created before this click, so a tab that opens at once isn't missed. For
      // place 1 it is undefined and nothing is closed.
      await consents.nth(place).click();
      await (await opened)?.close();
    }
    await button(page, 'Confirm').click();
    await page.getByText('Awaiting approval').waitFor();
    expect(await button(page, 'Complete application').isDisabled()).toBe(true);

    // Moves the sandbox's clock ahead instead of waiting 45 seconds for the approval.
    await sandbox.control.clock({ forward: 45_000 });
    await page
      .locator('button:enabled, [role=button]:not([aria-disabled=true])', { hasText: 'Complete application' })
      .click();
    await page.getByText('Your crypto account is ready.').waitFor();

    await page.keyboard.press('Escape');
    await button(page, /^Accounts AM/).click();
    await page.getByText('Live Crypto').first().click();
    // The account's name in the list doesn't prove that it was selected, so the host's own state
    // is polled.
    await page.waitForFunction(() => window.host?.state.nativeSelectedAccount?.type === 'CRYPTO');
    expect(getAccountBooks(sandbox, '7100017').summary.balance).toBe(0);
  },
  { scene: 'no-crypto' },
);

journey(
  'shows the terms for crypto trading in both wide and narrow windows',
  async ({ visit }) => {
    const page = await visit('/portal/accounts', { size: 'wide' });
    await page.getByText('You are ready to make your first deposit or activate your Crypto account.').waitFor();
    expect(await findAccessibilityViolations(page)).toEqual([]);
    const terms = page.getByText('To proceed please read and accept all the documents and rules listed below.');
    // One pixel separates the two widths, so the same steps run on both sides of the layout
    // boundary.
    for (const width of [1200, 1199]) {
      await page.setViewportSize({ width, height: 800 });
      await button(page, 'Activate Crypto').click();
      await terms.waitFor();
      await button(page, 'Cancel').click();
      await terms.waitFor({ state: 'hidden' });
    }
    await button(page, 'Deposit Funds').click();
    await page.waitForURL('**/portal/funding/deposit/**');
  },
  { scene: 'approved-customer' },
);

journey(
  'lets a US applicant link a bank account while their application is under review',
  async ({ visit }) => {
    const page = await visit('/portal/accounts');
    await page.getByTestId('instantEVerification').click();
    await page.frameLocator('iframe').getByRole('button').first().click();
    await page.waitForURL('**/portal/funding/funding-accounts');
  },
  { scene: 'new-customer', division: 1 },
);
