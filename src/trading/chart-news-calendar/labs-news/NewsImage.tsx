import { useState } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '~/design-system';

/** Article image. Shows a plain background while loading or after an error. */
export function NewsImage({ uri, style }: { uri: string; style: ViewStyle }) {
  const { backgroundSecondary } = useTheme().colors;
  const [failedUri, setFailedUri] = useState<string>();
  return (
    <View style={[styles.frame, { backgroundColor: backgroundSecondary }, style]}>
      {uri !== failedUri && (
        <Image
          key={uri}
          source={{ uri }}
          alt=""
          accessibilityIgnoresInvertColors
          resizeMode="cover"
          onError={() => setFailedUri(uri)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { borderRadius: 4, overflow: 'hidden' } });
