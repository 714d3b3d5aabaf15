/*
 * Loads the tax certification page through a dynamic import instead of a static one.
 */
import { lazyComponent } from '~/platform/lazyComponent';

export type HalvixIHSFlowProps = { onExit: () => void };

export const HalvixIHSFlow = lazyComponent<HalvixIHSFlowProps>(
  async () => (await import('./TaxCertificationPage')).TaxCertificationPage,
);
