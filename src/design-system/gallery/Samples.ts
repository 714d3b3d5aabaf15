import { type ComponentType } from 'react';

/** A component drawn in one of its states; it may hold state of its own. */
export type Sample = ComponentType | SurfaceSample;

interface SurfaceSample {
  draw: ComponentType;
  /** Made for a dark surface. */
  onDark?: boolean;
  /** Shows something that the older build lacks. */
  onlyCurrent?: boolean;
}

export interface Samples {
  /** The component's name, by which it is searched for. */
  name: string;
  samples: Record<string, Sample>;
  /** The older build lacks the component. */
  onlyCurrent?: boolean;
}
