import { lateComponent } from '~/platform/lateComponent';

export type HalvixIHSFlowProps = { onExit: () => void };

/** The tax certification as a screen of the app. */
export const HalvixIHSFlow = lateComponent<HalvixIHSFlowProps>(async () => (await import('./IHSFlow')).IHSFlow);
