import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Color } from '../theme/Color';
import { largeLogo, smallLogo, straplineLogo, type LogoArtwork, type LogoInks } from './artwork';

const plain = (ink: string, inset: string): LogoInks => ({ candle: ink, letters: ink, strapline: ink, inset });

const obviousDark: LogoInks = {
  candle: Color.blue400,
  letters: Color.white,
  strapline: Color.greyBlue400,
  inset: Color.white,
};
const obviousLight: LogoInks = {
  candle: Color.blue500,
  letters: Color.greyBlue900,
  strapline: Color.greyBlue600,
  inset: Color.white,
};
const subtleDark = plain(Color.greyBlue500, Color.greyBlue900);
const subtleLight = plain(Color.greyBlue500, Color.white);

const draw = ({ width, height, layers }: LogoArtwork, inks: LogoInks) => {
  /** In high contrast the system chooses the ground, and gives the letters an ink that shows on it. */
  const inkOf = (ink: keyof LogoInks) => (ink === 'letters' ? 'currentColor' : inks[ink]);
  return function LogoDrawing() {
    return (
      <View accessible role="img" aria-label="Torvek" style={{ width, height }}>
        <Svg
          width={width}
          height={height}
          viewBox={`0 0 ${width} ${height}`}
          color={inks.letters}
          fill="none"
          strokeLinecap="round"
          strokeLinejoin="round"
        >
          {layers.map((layer) =>
            'line' in layer ? (
              <Path key={layer.line} d={layer.line} stroke={inkOf(layer.ink)} strokeWidth={layer.width} />
            ) : (
              <Path key={layer.area} d={layer.area} fill={inkOf(layer.ink)} />
            ),
          )}
        </Svg>
      </View>
    );
  };
};

export const LogoObviousDark = draw(largeLogo, obviousDark);
export const LogoObviousLight = draw(largeLogo, obviousLight);
export const LogoSubtleDark = draw(largeLogo, subtleDark);
export const LogoSubtleLight = draw(largeLogo, subtleLight);
export const SmallLogoObviousDark = draw(smallLogo, obviousDark);
export const SmallLogoObviousLight = draw(smallLogo, obviousLight);
export const SmallLogoSubtleDark = draw(smallLogo, subtleDark);
export const SmallLogoSubtleLight = draw(smallLogo, subtleLight);
export const StraplineLogoObviousDark = draw(straplineLogo, obviousDark);
export const StraplineLogoObviousLight = draw(straplineLogo, obviousLight);
export const StraplineLogoSubtleDark = draw(straplineLogo, subtleDark);
export const StraplineLogoSubtleLight = draw(straplineLogo, subtleLight);
