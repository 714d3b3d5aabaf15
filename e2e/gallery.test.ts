import type { Page } from 'playwright-core';
import { accessibilityFaults } from './support/accessibility';
import { journey } from './support/journey';

for (const theme of ['Dark', 'Light'])
  journey(`every component can be read and used by everybody in the ${theme} theme`, async ({ open }) => {
    const page = await open(`screen=Gallery&theme=${theme}`);
    await page.getByRole('heading', { name: 'Static message' }).waitFor();
    expect(await accessibilityFaults(page)).toEqual([]);
    await page.getByRole('radio', { name: 'Older' }).click();
    await page.getByRole('radio', { name: 'Older', checked: true }).waitFor();
    expect(await accessibilityFaults(page)).toEqual([]);
  });

journey('the gallery finds components and single icons by their names', async ({ open }) => {
  const page = await open('screen=Gallery', { size: 'wide' });
  const headings = () => page.getByRole('heading', { level: 2 }).allTextContents();
  await page.getByRole('searchbox').fill('dropdown');
  expect(await headings()).toEqual(['Dropdown']);
  await page.getByRole('searchbox').fill('FlagCZK');
  await page.getByText('FlagCZK').waitFor();
  expect(await headings()).toEqual(['Icon']);
});

journey('the arrow keys choose among segments and pass over a disabled one', async ({ open }) => {
  const page = await open('screen=Gallery');
  await page.getByRole('searchbox').fill('Segmented control');
  await page.getByRole('radio', { name: 'Market' }).last().focus();
  await page.keyboard.press('ArrowRight');
  await page.getByRole('radio', { name: 'Stop', checked: true }).waitFor();
  expect(await focused(page)).toBe('Stop');
  await page.keyboard.press('ArrowRight');
  await page.getByRole('radio', { name: 'Stop', checked: true }).waitFor({ state: 'detached' });
  expect(await focused(page)).toBe('Market');
});

/** The component, and the button that opens it. */
const overlays: [component: string, button: string][] = [
  ['Select', 'Several'],
  ['Option-list select', 'Funding, several'],
  ['Dropdown', 'Columns'],
  ['Button context menu', 'Settings'],
  ['Drawer', 'Bottom drawer'],
  ['Modal', 'Long text'],
];

const focused = (page: Page) =>
  page.evaluate(() => {
    const { textContent, role, ariaLabel } = document.activeElement!;
    return ariaLabel ?? (role === 'button' ? textContent : role);
  });

async function tabTo(page: Page, button: string) {
  for (let step = 0; step < 40; step += 1) {
    await page.keyboard.press('Tab');
    if ((await focused(page)) === button) return;
  }
  throw new Error(`No Tab leads to "${button}"`);
}

for (const [size, theme] of [
  ['phone', 'Dark'],
  ['wide', 'Light'],
] as const)
  journey(`whatever opens keeps the keyboard's focus and gives it back (${size})`, async ({ open }) => {
    const page = await open(`screen=Gallery&theme=${theme}`, { size });
    // Nothing fades, so texts are looked at in their final colours.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.reload();
    for (const [component, button] of overlays) {
      await page.getByRole('searchbox').fill(component);
      await tabTo(page, button);
      await page.keyboard.press('Enter');
      const expanded = page.locator('[aria-modal], [role=listbox], [role=group]').first();
      await expanded.waitFor();
      await page.waitForFunction((name) => document.activeElement?.textContent !== name, button);
      expect(await accessibilityFaults(page)).toEqual([]);

      const around = new Set<string | null>();
      for (let step = 0; step < 12; step += 1) {
        await page.keyboard.press('Tab');
        around.add(await focused(page));
      }
      expect([...around]).not.toContain('Search components');
      await page.keyboard.press('Escape');
      await expanded.waitFor({ state: 'hidden' });
      expect(await focused(page)).toBe(button);
    }
  });

type Opening = { button: string; option: string };

/** Opens a list, waits until it is drawn, closes it again and gives the milliseconds that the opening took. */
const openList = ({ button: name, option }: Opening) =>
  new Promise<number>((resolve) => {
    const isShown = () => document.querySelector(`[role=option][aria-label="${option}"]`) !== null;
    const until = (wanted: boolean, then: () => void) => {
      if (isShown() === wanted) then();
      else requestAnimationFrame(() => until(wanted, then));
    };
    const button = [...document.querySelectorAll('button')].find(({ textContent }) => textContent === name);
    const start = performance.now();
    button?.click();
    until(true, () =>
      requestAnimationFrame(() =>
        setTimeout(() => {
          const duration = performance.now() - start;
          window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
          until(false, () => resolve(duration));
        }),
      ),
    );
  });

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

journey('a select with 500 options opens about as fast as one with 20', async ({ open }) => {
  const page = await open('screen=Gallery', { size: 'wide' });
  await page.getByRole('searchbox').fill('Select');
  const times = { '20 options': [] as number[], '500 options': [] as number[] };
  for (let round = 0; round < 9; round += 1)
    for (const button of ['20 options', '500 options'] as const)
      times[button].push(await page.evaluate(openList, { button, option: 'Option 1' }));
  const ratio = median(times['500 options']) / median(times['20 options']);
  // It is close to 1; drawing all rows would make it 10 or more.
  expect(ratio).toBeLessThan(3);
});
