import { Circle, Path, Rect } from 'react-native-svg';
import { useThemeWithoutLayout } from '../theme/useTheme';
import { Pictogram, type PictogramProps } from './Pictogram';

const days = [38, 49.3, 60.6].flatMap((y) => [22.8, 35.3, 47.9, 60.4].map((x) => `M${x} ${y}h4.7v4.7h-4.7z`)).join('');

/** Calendar page with a cross in a badge. */
export function CalendarNoEventsIcon({ size }: PictogramProps) {
  const { backgroundPrimary } = useThemeWithoutLayout().colors;
  return (
    <Pictogram size={size}>
      <Rect x={15} y={23} width={58} height={49} fill={backgroundPrimary} />
      <Path d={`M15 31.5h58M25 18v9M37 18v9M49 18v9${days}`} />
      <Circle cx={70.125} cy={26.125} r={12.75} fill={backgroundPrimary} />
      <Path d="M65.5 21.5l9.25 9.25M74.75 21.5l-9.25 9.25" />
    </Pictogram>
  );
}
