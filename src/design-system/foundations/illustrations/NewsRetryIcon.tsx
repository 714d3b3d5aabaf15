import { Circle, Path } from 'react-native-svg';
import { useThemeWithoutLayout } from '../theme/useTheme';
import { Pictogram, type PictogramProps } from './Pictogram';

/** Newspaper page with two circular arrows in a badge. */
export function NewsRetryIcon({ size }: PictogramProps) {
  const { backgroundPrimary } = useThemeWithoutLayout().colors;
  return (
    <Pictogram size={size}>
      <Path d="M29 18h45.5v60H25a5.5 5.5 0 0 1-5.5-5.5V31H29z" fill={backgroundPrimary} />
      <Path d="M29 31v42a4.5 4.5 0 0 1-4.5 5M36 29h31M36 38h31M36 47h20M36 56h12" />
      <Circle cx={67.5} cy={69} r={16} fill={backgroundPrimary} />
      <Path d="M59.5 67a8.2 8.2 0 0 1 15-2.5M75.5 71a8.2 8.2 0 0 1-15 2.5M75 58.5v6.5h-6.5M60 79.5V73h6.5" />
    </Pictogram>
  );
}
