import { type ComponentType } from 'react';

/** A component drawn in one of its states; it may hold state of its own. */
export type Sample = ComponentType | { draw: ComponentType; /** Made for dark surfaces. */ onDark?: boolean };

export interface Samples {
  /** The component's name, by which it is searched for. */
  name: string;
  samples: Record<string, Sample>;
  /** Absent from the older build. */
  onlyCurrent?: boolean;
}
