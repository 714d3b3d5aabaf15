import { rootScreens } from '../host/screens';
import { findAccessibilityViolations } from './support/accessibility';
import { journey } from './support/journey';

describe.each(['Dark', 'Light'])('in the %s theme', (theme) => {
  for (const screen of Object.keys(rootScreens))
    journey(`the ${screen} screen has no accessibility problems`, async ({ open }) => {
      const page = await open(`screen=${screen}&theme=${theme}`);
      // A screen without content reports this to the host, which then shows a message.
      const empty = page.getByText('This block has nothing to show.');
      await page.locator('.root-screen').getByText(/\S/).or(empty).first().waitFor();
      expect(await page.getByText('Something went wrong').count()).toBe(0);
      if (!(await empty.isVisible())) expect(await findAccessibilityViolations(page)).toEqual([]);
    });
});
