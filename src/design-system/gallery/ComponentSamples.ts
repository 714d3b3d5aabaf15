import { type ComponentType } from 'react';
import { type LocaleRecord } from '../foundations/locale/localeRecord';

interface SampleProps {
  /** Samples take their texts from the design system's tables, so that the gallery speaks the chosen language. */
  lang: LocaleRecord['lang'];
}

/** A component drawn in one of its states; it may hold state of its own. */
export type Sample = ComponentType<SampleProps> | SurfaceSample;

interface SurfaceSample {
  render: ComponentType<SampleProps>;
  /** Made for a dark surface. */
  onDark?: boolean;
  /** Shows something that the older build lacks. */
  onlyCurrent?: boolean;
}

/** One of many small pictures, which is searched for by its own name too. */
export interface Tile {
  name: string;
  render: ComponentType;
  onlyCurrent?: boolean;
}

export interface ComponentSamples {
  /** The component's name, by which it is searched for. */
  name: string;
  samples?: Record<string, Sample>;
  tiles?: readonly Tile[];
  /** The older build lacks the component. */
  onlyCurrent?: boolean;
}
