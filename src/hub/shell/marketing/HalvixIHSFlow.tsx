import { lazyComponent } from '~/platform/lazyComponent';

export type HalvixIHSFlowProps = { onExit: () => void };

/** App screen for the tax certification. */
export const HalvixIHSFlow = lazyComponent<HalvixIHSFlowProps>(
  async () => (await import('./TaxCertificationPage')).TaxCertificationPage,
);
