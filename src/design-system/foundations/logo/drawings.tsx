import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Color } from '../theme/Color';
import { largeLogo, smallLogo, straplineLogo, type LogoArtwork, type LogoColors } from './artwork';

const createSingleColorPalette = (color: string, inset: string): LogoColors => ({
  candle: color,
  letters: color,
  strapline: color,
  inset,
});

const obviousDarkColors: LogoColors = {
  candle: Color.blue400,
  letters: Color.white,
  strapline: Color.greyBlue400,
  inset: Color.white,
};
const obviousLightColors: LogoColors = {
  candle: Color.blue500,
  letters: Color.greyBlue900,
  strapline: Color.greyBlue600,
  inset: Color.white,
};
const subtleDarkColors = createSingleColorPalette(Color.greyBlue500, Color.greyBlue900);
const subtleLightColors = createSingleColorPalette(Color.greyBlue500, Color.white);

const createLogoComponent = ({ width, height, layers }: LogoArtwork, colors: LogoColors) => {
  /**
   * In high-contrast mode, the system sets the background. The letters use `currentColor`, so that public/index.html
   * can give them a readable colour.
   */
  const getLayerColor = (color: keyof LogoColors) => (color === 'letters' ? 'currentColor' : colors[color]);
  return function LogoDrawing() {
    return (
      <View accessible role="img" aria-label="Torvek" style={{ width, height }}>
        <Svg
          width={width}
          height={height}
          viewBox={`0 0 ${width} ${height}`}
          color={colors.letters}
          fill="none"
          strokeLinecap="round"
          strokeLinejoin="round"
        >
          {layers.map((layer) =>
            'line' in layer ? (
              <Path key={layer.line} d={layer.line} stroke={getLayerColor(layer.color)} strokeWidth={layer.width} />
            ) : (
              <Path key={layer.area} d={layer.area} fill={getLayerColor(layer.color)} />
            ),
          )}
        </Svg>
      </View>
    );
  };
};

export const LogoObviousDark = createLogoComponent(largeLogo, obviousDarkColors);
export const LogoObviousLight = createLogoComponent(largeLogo, obviousLightColors);
export const LogoSubtleDark = createLogoComponent(largeLogo, subtleDarkColors);
export const LogoSubtleLight = createLogoComponent(largeLogo, subtleLightColors);
export const SmallLogoObviousDark = createLogoComponent(smallLogo, obviousDarkColors);
export const SmallLogoObviousLight = createLogoComponent(smallLogo, obviousLightColors);
export const SmallLogoSubtleDark = createLogoComponent(smallLogo, subtleDarkColors);
export const SmallLogoSubtleLight = createLogoComponent(smallLogo, subtleLightColors);
export const StraplineLogoObviousDark = createLogoComponent(straplineLogo, obviousDarkColors);
export const StraplineLogoObviousLight = createLogoComponent(straplineLogo, obviousLightColors);
export const StraplineLogoSubtleDark = createLogoComponent(straplineLogo, subtleDarkColors);
export const StraplineLogoSubtleLight = createLogoComponent(straplineLogo, subtleLightColors);
