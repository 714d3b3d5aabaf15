import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedLinearGradient, Color, GradientRestart, GradientSpeed, useTheme } from '~/design-system';

/** Reserves space for the loading bar to avoid layout shifts. */
export const LoaderContainer = ({ children }: { children?: ReactNode }) => <View style={styles.strip}>{children}</View>;

export function Loader() {
  const { backgroundSecondary } = useTheme().colors;
  return (
    <LoaderContainer>
      <AnimatedLinearGradient
        colorPalette={[...Array.from({ length: 6 }, () => backgroundSecondary), Color.green400]}
        height={4}
        speed={GradientSpeed.Slow}
        restart={GradientRestart.Immediate}
        borderRadius={0}
      />
    </LoaderContainer>
  );
}

const styles = StyleSheet.create({ strip: { width: '100%', height: 4, zIndex: 1, pointerEvents: 'none' } });
