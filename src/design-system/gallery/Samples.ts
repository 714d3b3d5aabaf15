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

/** One of many small pictures, which is searched for by its own name too. */
export interface Tile {
  name: string;
  draw: ComponentType;
  onlyCurrent?: boolean;
}

export interface Samples {
  /** The component's name, by which it is searched for. */
  name: string;
  samples?: Record<string, Sample>;
  tiles?: readonly Tile[];
  /** The older build lacks the component. */
  onlyCurrent?: boolean;
}
