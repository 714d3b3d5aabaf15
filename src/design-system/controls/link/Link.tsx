import { type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openUrl } from '~/platform/opener';
import { useHover } from '../../foundations/interaction/useHover';
import { TextSize } from '../../foundations/text/enumerations';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { getKeyPressProps } from '../getKeyPressProps';
import { getHitSlop } from '../getHitSlop';
import { LinkType } from './LinkType';

export interface LinkProps {
  url?: string;
  title?: string;
  'aria-label'?: string;
  type?: LinkType;
  disabled?: boolean;
  iconLeft?: ReactNode;
  iconRight?: ReactNode;
  textSize?: TextSize;
  testID?: string;
}

const linkColors: Record<LinkType, [resting: ColorRole, hovered?: ColorRole]> = {
  [LinkType.Primary]: ['interactivePrimary', 'interactivePrimaryHover'],
  [LinkType.Secondary]: ['interactiveNeutral', 'interactiveNeutralHover'],
  [LinkType.Light]: ['fontLight'],
  [LinkType.LightInversed]: ['fontLightInversed'],
  [LinkType.Dark]: ['fontDark'],
  [LinkType.DarkInversed]: ['fontDarkInversed'],
};

/** Link to a URL outside the app. */
export function Link({
  url,
  title,
  'aria-label': label = title,
  type = LinkType.Primary,
  disabled = false,
  iconLeft,
  iconRight,
  textSize = TextSize.size14,
  testID,
}: LinkProps) {
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const [resting, hovered = resting] = linkColors[type] ?? linkColors[LinkType.Primary];
  const color = disabled ? colors.fontDisabled : colors[isHovered ? hovered : resting];
  const fontSize = Number(textSize);
  const lineHeight = fontSize * 1.42857;

  const row = (
    <View style={styles.row}>
      {iconLeft}
      <Text
        style={[
          styles.title,
          { color, fontSize, lineHeight, textDecorationColor: color },
          isHovered && !disabled && styles.underlined,
        ]}
      >
        {title}
      </Text>
      {iconRight}
    </View>
  );
  if (disabled)
    return (
      <View accessible role="link" aria-disabled aria-label={label} testID={testID}>
        {row}
      </View>
    );
  const open = () => void openUrl(url ?? '');
  return (
    <Pressable
      {...getKeyPressProps('Enter', open)}
      ref={hoverRef}
      role="link"
      aria-label={label}
      hitSlop={getHitSlop(lineHeight)}
      onPress={open}
      testID={testID}
      style={styles.link}
    >
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { outlineOffset: 3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
  title: { flexShrink: 1, fontFamily: 'System', fontWeight: '600', textDecorationLine: 'none' },
  underlined: { textDecorationLine: 'underline' },
});
