/*
 * Draws an open box in four paths: the body, the inside, the flaps and then the outline, which
 * comes last so that the fills don't cover it. The size equals the viewBox, so one path unit is
 * one layout unit. Screen readers skip it.
 */
import Svg, { Path } from 'react-native-svg';
import { Color } from '~/design-system/hub';

export const EmptyBoxIllustration = () => (
  <Svg width={40} height={39} viewBox="0 0 40 39" aria-hidden>
    <Path d="M6 15 20 20 34 15V31L20 37 6 31Z" fill={Color.greyBlue200} />
    <Path d="M6 15 20 10 34 15 20 20Z" fill={Color.greyBlue100} />
    <Path
      d="M6 15 20 20 15 26 1 21ZM34 15 20 20 25 26 39 21ZM6 15 1 9 15 4 20 10ZM34 15 39 9 25 4 20 10Z"
      fill={Color.greyBlue100}
    />
    <Path
      d="M6 15 20 20 34 15M20 20V37M6 23V31L20 37 34 31V23M6 15 1 21 15 26 20 20 25 26 39 21 34 15 39 9 25 4 20 10 15 4 1 9ZM6 15 20 10 34 15"
      fill="none"
      stroke={Color.greyBlue600}
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
  </Svg>
);
