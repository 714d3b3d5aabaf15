import { type ComponentType } from 'react';
import { type LocaleRecord } from '../foundations/locale/localeRecord';

interface SampleProps {
  /**
   * Translates the design system's messages. Samples use it for their text, so that the gallery is displayed in the
   * selected language.
   */
  lang: LocaleRecord['lang'];
}

/** Example of a component in the gallery. Samples are components themselves, so they can have React state. */
export type Sample = ComponentType<SampleProps> | SurfaceSample;

interface SurfaceSample {
  render: ComponentType<SampleProps>;
  /** Whether the sample needs a dark background. */
  needsDarkBackground?: boolean;
  /** Whether to hide the sample in the older design, which the native detail screens use. */
  isOnlyInCurrentDesign?: boolean;
}

/** Small image, such as an icon. The search also matches its name. */
export interface Tile {
  name: string;
  render: ComponentType;
  isOnlyInCurrentDesign?: boolean;
}

export interface ComponentSamples {
  /** Component name, which the search matches. */
  name: string;
  samples?: Record<string, Sample>;
  tiles?: readonly Tile[];
  /** Whether to hide the component in the older design. */
  isOnlyInCurrentDesign?: boolean;
}
