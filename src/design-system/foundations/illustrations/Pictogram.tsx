import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { Icon } from '../icons/Icon';
import { useThemeWithoutLayout } from '../theme/useTheme';

export interface PictogramProps {
  /** Width and height in pixels. */
  size?: number;
}

interface PictogramFrameProps extends PictogramProps {
  children: ReactNode;
}

/** Renders an 88 x 88 drawing on a round background. Lines use the theme's text colour. */
export function Pictogram({ size = 90, children }: PictogramFrameProps) {
  const { colors } = useThemeWithoutLayout();
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <View style={styles.plate}>
        <Icon name="PictogramPlate" size={size} color={colors.interactiveSecondary} />
      </View>
      <View>
        <Svg width={size} height={size} viewBox="0 0 88 88" fill="none" stroke={colors.fontPrimary} strokeWidth={2}>
          {children}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ plate: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
