import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';
import { getImageProps } from '~/platform/getImageProps';

type Props = { text: string; size: number; 'aria-label'?: string };

/** QR code that is black on white in every theme, so that cameras can read it. */
export function QrCode({ text, size, 'aria-label': label }: Props) {
  const { data, size: modules } = encode(text, { border: 2 });
  const squares = data.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])));
  return (
    <View accessible {...getImageProps(label ?? text)}>
      <Svg width={size} height={size} viewBox={`0 0 ${modules} ${modules}`}>
        <Path d={`M0 0h${modules}v${modules}H0z`} fill="#fff" />
        <Path d={squares.join('')} fill="#000" />
      </Svg>
    </View>
  );
}
