/*
 * Exercises the component gallery with the keyboard, by touch and with an accessibility scan. Much
 * of it follows the focus: helper functions read the name of the focused element inside the page,
 * press Tab until a given button is reached, or record everything that receives the focus. The
 * journeys use these to check that open overlays keep the focus and give it back, and that no
 * visible, enabled control is out of reach. Searching the gallery narrows the page to the
 * component under test.
 */
import type { Page } from 'playwright-core';
import { findAccessibilityViolations } from './support/accessibility';
import { journey } from './support/journey';

for (const theme of ['Dark', 'Light'])
  journey(`every component of the design system is accessible in the ${theme} theme`, async ({ open }) => {
    const page = await open(`screen=Gallery&theme=${theme}`);
    await page.getByRole('heading', { name: 'Static message' }).waitFor();
    expect(await findAccessibilityViolations(page)).toEqual([]);
    // In a radio group an arrow key moves the focus and the selection together, so both are
    // checked below.
    await page.getByRole('radio', { name: 'Current' }).press('ArrowRight');
    await page.getByRole('radio', { name: 'Older', checked: true }).waitFor();
    await page.getByRole('heading', { name: 'Static message' }).waitFor();
    expect(await getFocusedName(page)).toBe('Older');
    expect(await findAccessibilityViolations(page)).toEqual([]);
  });

journey('the component gallery finds components and icons by name', async ({ open }) => {
  const page = await open('screen=Gallery', { size: 'wide' });
  const headings = () => page.getByRole('heading', { level: 2 }).allTextContents();
  await page.getByRole('searchbox').fill('ProgressBar');
  expect(await headings()).toEqual(['Progress bar']);
  await page.getByRole('searchbox').fill('FlagCZK');
  // Reading the headings doesn't wait for anything, so the icon must have appeared first.
  await page.getByText('FlagCZK').waitFor();
  expect(await headings()).toEqual(['Icon']);
});

journey('the arrow keys skip disabled options of a segmented control', async ({ open }) => {
  const page = await open('screen=Gallery');
  await page.getByRole('searchbox').fill('Segmented control');
  await page.getByRole('radio', { name: 'Market' }).last().focus();
  await page.keyboard.press('ArrowRight');
  await page.getByRole('radio', { name: 'Stop', checked: true }).waitFor();
  expect(await getFocusedName(page)).toBe('Stop');
  // Stop is the last enabled option, so the next press wraps around to Market.
  await page.keyboard.press('ArrowRight');
  await page.getByRole('radio', { name: 'Stop', checked: true }).waitFor({ state: 'detached' });
  expect(await getFocusedName(page)).toBe('Market');
});

/** Gallery components that open an overlay, and the buttons that open them. */
const overlays: [component: string, button: string][] = [
  ['Select', 'Several'],
  ['Option-list select', 'Funding, several'],
  ['Dropdown', 'Columns'],
  ['Button context menu', 'Settings'],
  ['Drawer', 'Bottom drawer'],
  ['Modal', 'Long text'],
];

/**
 * Prefers the aria-label, then the text of a button, then the role. The role property reflects
 * only the role attribute, so a plain button element without that attribute or a label gives null,
 * as does the body when nothing has the focus.
 */
const getFocusedName = (page: Page) =>
  page.evaluate(() => {
    const { textContent, role, ariaLabel } = document.activeElement!;
    return ariaLabel ?? (role === 'button' ? textContent : role);
  });

/**
 * Gives up after 40 presses, so that an unreachable button fails with a clear message instead of
 * looping forever.
 */
async function pressTabUntilFocused(page: Page, button: string) {
  for (let step = 0; step < 40; step += 1) {
    await page.keyboard.press('Tab');
    if ((await getFocusedName(page)) === button) return;
  }
  throw new Error(`The Tab key doesn't reach "${button}"`);
}

for (const [size, theme] of [
  ['phone', 'Dark'],
  ['wide', 'Light'],
] as const)
  journey(`on a ${size} screen, open menus and dialogs trap the keyboard focus`, async ({ open }) => {
    const page = await open(`screen=Gallery&theme=${theme}`, { size });
    // Disables animations, so that the contrast is checked with the final colours.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.reload();
    for (const [component, button] of overlays) {
      // Filling the search box also focuses it, so the Tab presses start from there.
      await page.getByRole('searchbox').fill(component);
      await pressTabUntilFocused(page, button);
      await page.keyboard.press('Enter');
      const expanded = page.locator('[aria-modal], [role=listbox], [role=group]').first();
      await expanded.waitFor();
      // The overlay can be visible before it has taken the focus. Tabbing too early would start
      // from the button behind it.
      await page.waitForFunction((name) => document.activeElement?.textContent !== name, button);
      expect(await findAccessibilityViolations(page)).toEqual([]);

      // Collects the names met during 12 Tab presses. The search box lies outside the overlay, so
      // meeting it would mean that the focus escaped.
      const around = new Set<string | null>();
      for (let step = 0; step < 12; step += 1) {
        await page.keyboard.press('Tab');
        around.add(await getFocusedName(page));
      }
      expect([...around]).not.toContain('Search components');
      // The focus must also return to the overlay after it was lost, for example by a click on an empty area.
      await page.evaluate(() => (document.activeElement as HTMLElement).blur());
      await page.keyboard.press('Tab');
      expect([...around]).toContain(await getFocusedName(page));
      // Closing must return the focus to the button that opened the overlay, so that keyboard
      // users continue where they were.
      await page.keyboard.press('Escape');
      await expanded.waitFor({ state: 'hidden' });
      expect(await getFocusedName(page)).toBe(button);
    }
  });

/** Tabs through the whole page and returns the controls that never receive the focus. */
async function findUnreachableControls(page: Page) {
  // The set stays in the page and is used through a handle, because DOM elements can't be copied
  // to the test. The listener is on the document, which works because focusin bubbles, unlike
  // focus.
  const reached = await page.evaluateHandle(() => {
    const elements = new Set<EventTarget | null>();
    document.addEventListener('focusin', ({ target }) => elements.add(target));
    return elements;
  });
  await page.getByRole('searchbox').focus();
  // If 20 key presses reach nothing new, the focus is at the end of the page or trapped.
  for (let before = -1, count = 0; count > before; count = await reached.evaluate(({ size }) => size)) {
    // Each round compares the number of reached elements with the round before. If the count goes
    // from 0 to 20, 35 and 35 again, the loop ends after three rounds, or 60 key presses.
    before = count;
    for (let step = 0; step < 20; step += 1) await page.keyboard.press('Tab');
  }
  return reached.evaluate((elements) => {
    const controls =
      'button, input, a[href], [role=link], [role=switch], [role=checkbox], [role=combobox], [role=radio]';
    // Skips controls that are invisible, disabled or inside an inert part, since Tab isn't
    // expected to reach them. The rest are returned as shortened HTML, which makes a failure easy
    // to trace.
    return [...document.querySelectorAll(controls)]
      .filter((control) => !control.closest(':disabled, [aria-disabled=true], [inert]') && control.checkVisibility())
      .filter((control) => {
        // One radio button per group is enough, because the arrow keys reach the others.
        const stops = control.closest('[role=radiogroup]')?.querySelectorAll('[role=radio]') ?? [control];
        return ![...stops].some((stop) => elements.has(stop));
      })
      .map(({ outerHTML }) => outerHTML.slice(0, 200));
  });
}

journey('the Tab key reaches every control in the component gallery', async ({ open }) => {
  const page = await open('screen=Gallery', { size: 'wide' });
  await page.getByRole('heading', { name: 'Static message' }).waitFor();
  expect(await findUnreachableControls(page)).toEqual([]);
});

journey(
  'lets the user select any option of a long list by keyboard, although only some are rendered',
  async ({ open }) => {
    const page = await open('screen=Gallery&search=Select', { size: 'wide' });
    // Without the second argument this matches only options that are not selected.
    const option = (name: string, selected = false) => page.getByRole('option', { name, exact: true, selected });
    await page.getByRole('button', { name: '500 options' }).press('Enter');
    await option('Option 1').waitFor();
    // Shows that most of the 500 options are not in the document, so the keys below must move to
    // options that weren't rendered yet.
    expect(await page.getByRole('option').count()).toBeLessThan(100);
    // End goes to option 500 and ArrowUp back to option 499.
    for (const key of ['End', 'ArrowUp']) await page.keyboard.press(key);
    await option('Option 499').waitFor();
    await page.keyboard.press('Enter');
    await page.getByRole('listbox').waitFor({ state: 'detached' });
    // Enter opens the list again, which works only if the focus returned to the button. The chosen
    // option must then be rendered and marked as selected.
    await page.keyboard.press('Enter');
    await option('Option 499', true).waitFor();
  },
);

journey('a tap outside an open dropdown list closes it without pressing what is behind it', async ({ open }) => {
  const page = await open('screen=Gallery&search=Select');
  await page.setViewportSize({ width: 1024, height: 768 });
  const other = page.getByRole('button', { name: '20 options' });
  await page.getByRole('button', { name: 'Sections' }).tap();
  await page.getByRole('option', { name: 'EUR' }).waitFor();
  // Without force, Playwright would wait until nothing covers the button, but here the tap has to
  // land on whatever lies in front.
  await other.tap({ force: true });
  await page.getByRole('option', { name: 'EUR' }).waitFor({ state: 'detached' });
  // Had the tap gone through, the other list would now be expanded.
  expect(await other.getAttribute('aria-expanded')).toBe('false');
});
