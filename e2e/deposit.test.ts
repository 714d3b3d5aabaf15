/*
 * Drives deposits from the first button press to the resulting balance, and compares what the
 * pages show with the books kept by the sandbox. The first journey pays into the practice account
 * in the app and then into the live account in the portal, so its checks build on one another and
 * depend on that order. The second loses the payment request and examines the message about the
 * unknown outcome. Both use faults set in the sandbox just before CONFIRM is pressed.
 */
import { type Page } from 'playwright-core';
import { findAccessibilityViolations } from './support/accessibility';
import { button } from './support/button';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { journey } from './support/journey';
import { getAccountBooks } from './support/portfolio';

const formatMoney = (amount: number) =>
  amount.toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/**
 * The text goes to whatever has the focus, so the field must be clicked before typing.
 */
async function enterDepositAmount(page: Page, amount: string) {
  await page.getByLabel('Deposit Amount').click();
  await page.keyboard.type(amount);
  await button(page, 'CONTINUE').click();
}

journey(
  'updates the account balances after deposits in the trading app and in the portal',
  async ({ open, visit, sandbox }) => {
    const { control } = sandbox;
    const balance = (id: string) => getAccountBooks(sandbox, id).summary.balance;
    // Plain numbers are taken before any page opens, because later checks compare against these
    // starting balances.
    const before = { practice: balance('7100001'), live: balance('7100002') };

    const phone = await open('account=Practice+USD');
    await button(phone, /^Accounts AM/).click();
    await phone.getByText(formatMoney(before.practice), { exact: true }).first().waitFor();
    await button(phone, /^Add funds$/i)
      .first()
      .click();
    await phone.getByText('Add virtual funds').waitFor();
    expect(await findAccessibilityViolations(phone)).toEqual([]);
    await button(phone, 'CONTINUE').click();
    await enterDepositAmount(phone, '500');
    await button(phone, 'CONFIRM').click();
    await phone.getByText('Deposit Confirmed').waitFor();
    await button(phone, 'Close').last().click();
    await phone
      .getByText(formatMoney(before.practice + 500), { exact: true })
      .first()
      .waitFor();
    expect(balance('7100001')).toBeCloseTo(before.practice + 500);

    const portal = await visit('/portal/accounts', { size: 'wide' });
    // The dark theme must be active for the later check of the print colour to mean anything. The
    // cookie takes effect with the reload.
    await portal.context().addCookies([{ name: 'torvek_theme', value: 'dark', url: sandbox.url }]);
    await portal.reload();
    const goTo = (page: string) => portal.getByRole('link', { name: page, exact: true }).click();
    await goTo('Deposit');
    await button(portal, /^ACH/).click();
    await portal.getByText('****0008').waitFor();
    expect(await findAccessibilityViolations(portal)).toEqual([]);
    await button(portal, 'DEPOSIT').click();
    await enterDepositAmount(portal, '1200');
    // The user can't leave the page while the payment is being sent.
    control.fault({ path: '*payflow-ach/deposit', kind: 'slow', ms: 2000 });
    // The answer is held back for two seconds, so the link press and the step back both happen
    // while the payment is pending. The result must still appear afterwards.
    await button(portal, 'CONFIRM').click();
    await goTo('Accounts');
    await portal.goBack();
    await portal.getByText('ACH Authorized').waitFor();

    // Replaces the browser's print function, so that PRINT opens no dialog that would block the
    // page.
    await portal.evaluate(() => {
      window.print = () => undefined;
    });
    await button(portal, 'PRINT').click();
    await portal.emulateMedia({ media: 'print' });
    // Unlike textContent, innerText leaves out elements that the print styles hide, so it shows
    // what would be on paper.
    const printedText = await portal.evaluate(() => document.body.innerText);
    expect(printedText).toMatch(/^ACH AUTHORIZED/);
    expect(printedText).toMatch(/Remaining limit\s+\$400\.00/);
    expect(printedText).not.toMatch(/DEPOSIT AGAIN|MANAGE FUNDS/);
    // Browsers don't print the dark theme's background, so its pale text would be hard to read.
    const heading = portal.getByText('ACH Authorized');
    expect(await heading.evaluate((element) => getComputedStyle(element).color)).toBe('rgb(0, 0, 0)');

    // At this point the balance has grown by 600 of the 1200, while the transfer is still in
    // flight.
    expect(balance('7100002')).toBeCloseTo(before.live + 600);
    // The newest transfer comes first: the portal's 1200, then the 500 from the app.
    expect(control.transfers().slice(0, 2)).toMatchObject([
      { method: 'payflow_ach', status: 'in flight', amount: '1200.00' },
      { method: 'credit_adjustment', status: 'completed', amount: '500.00' },
    ]);
    await portal.emulateMedia({ media: 'screen' });
    // The replaced print function never fires this event, so the test sends it itself.
    await portal.evaluate(() => window.dispatchEvent(new Event('afterprint')));
    await button(portal, 'BACK TO ACCOUNTS').click();
    await portal.getByText(new RegExp(formatMoney(before.live + 600).replace('.', '\\.'))).waitFor();
  },
  { division: 1 },
);

journey(
  "ignores presses in the menu until the user has had time to read that the deposit's outcome is unknown",
  async ({ visit, sandbox, allowErrors }) => {
    allowErrors(/payflow-ach/);
    const portal = await visit('/portal/funding/deposit', { size: 'wide' });
    await button(portal, /^ACH/).click();
    await button(portal, 'DEPOSIT').click();
    await enterDepositAmount(portal, '100');
    const menu = portal.getByRole('link', { name: 'Accounts', exact: true });
    // Not awaited here, because the promise resolves only after the message appears, which needs
    // the CONFIRM press below. The observer runs inside the page and can therefore press the link
    // as soon as the text is there, faster than a command from the test could.
    const earlyPress = menu.evaluate(
      (link: HTMLElement) =>
        new Promise<void>((resolve) => {
          new MutationObserver((_, observer) => {
            if (!document.body.innerText.includes('We could not confirm')) return;
            // Stops observing first, so that later changes to the page don't press the link again.
            observer.disconnect();
            link.click();
            setTimeout(resolve, 300);
          }).observe(document.body, { childList: true, subtree: true });
        }),
    );
    sandbox.control.fault({ path: '*payflow-ach/deposit', kind: 'lose' });
    await button(portal, 'CONFIRM').click();
    await earlyPress;
    const historyLink = portal.getByText('Check Funding History');
    expect(await historyLink.isVisible()).toBe(true);
    // The link must end above the bottom edge of the window, so the user sees it without
    // scrolling. Its position may still be changing, hence the retries.
    await retryUntilSuccess(async () => {
      const { y, height } = (await historyLink.boundingBox())!;
      expect(y + height).toBeLessThan(portal.viewportSize()!.height);
    });
    // Presses are ignored only for a while, so the menu is pressed again until the message is
    // gone.
    await retryUntilSuccess(async () => {
      await menu.click();
      expect(await historyLink.count()).toBe(0);
    });
  },
  { division: 1 },
);
