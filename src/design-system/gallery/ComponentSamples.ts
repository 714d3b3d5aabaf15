import { type ComponentType } from 'react';
import { type LocaleRecord } from '../foundations/locale/localeRecord';

interface SampleProps {
  /** Samples use messages of the design system, so that the gallery is displayed in the selected language. */
  lang: LocaleRecord['lang'];
}

/** Component in one of its states. A sample can have its own React state. */
export type Sample = ComponentType<SampleProps> | SurfaceSample;

interface SurfaceSample {
  render: ComponentType<SampleProps>;
  /** Whether the sample needs a dark background. */
  onDark?: boolean;
  /** Whether the sample shows something that the older build doesn't have. */
  onlyCurrent?: boolean;
}

/** Small image, such as an icon. The search also finds it by its own name. */
export interface Tile {
  name: string;
  render: ComponentType;
  onlyCurrent?: boolean;
}

export interface ComponentSamples {
  /** Name of the component, which the search uses. */
  name: string;
  samples?: Record<string, Sample>;
  tiles?: readonly Tile[];
  /** Whether the older build doesn't have the component. */
  onlyCurrent?: boolean;
}
