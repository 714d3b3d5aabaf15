import type * as axeCore from 'axe-core';
import { source } from 'axe-core';
import type { Page } from 'playwright-core';

/** What the page does badly for keyboards and screen readers, and texts fainter than 3:1. Minor faults are left out. */
export async function accessibilityFaults(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(source);
  return page.evaluate(() => {
    const { axe } = window as unknown as { axe: typeof axeCore };
    const contrastRatio = { normal: { expected: 3 }, large: { expected: 3 } };
    axe.configure({ checks: [{ id: 'color-contrast', options: { contrastRatio } }] });
    return axe
      .run({ resultTypes: ['violations'] })
      .then(({ violations }) =>
        violations
          .filter(({ impact }) => impact === 'serious' || impact === 'critical')
          .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`)),
      );
  });
}
