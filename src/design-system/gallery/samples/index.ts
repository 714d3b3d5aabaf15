import { type Samples } from '../Samples';
import { badgeSamples } from './badge';
import { buttonSamples } from './button';
import { linkSamples } from './link';
import { animatedIconSamples, gradientSamples } from './motion';
import { segmentedControlSamples } from './segmentedControl';
import { dividerSamples, textSamples } from './text';

/** What the gallery shows, in this order. */
export const allSamples: Samples[] = [
  textSamples,
  dividerSamples,
  buttonSamples,
  badgeSamples,
  linkSamples,
  segmentedControlSamples,
  animatedIconSamples,
  gradientSamples,
];
