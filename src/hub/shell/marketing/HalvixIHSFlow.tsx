import { lazyComponent } from '~/platform/lazyComponent';

export type HalvixIHSFlowProps = { onExit: () => void };

/** The tax certification as a screen of the app. */
export const HalvixIHSFlow = lazyComponent<HalvixIHSFlowProps>(
  async () => (await import('./TaxCertificationPage')).TaxCertificationPage,
);
