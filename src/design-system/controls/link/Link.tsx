import { type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openAddress } from '~/platform/opener';
import { TextSize } from '../../foundations/text/enumerations';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { keyPress } from '../keyPress';
import { touchArea } from '../touchArea';
import { useHighlight } from '../useHighlight';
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

const inks: Record<LinkType, [resting: ColorRole, highlighted?: ColorRole]> = {
  [LinkType.Primary]: ['interactivePrimary', 'interactivePrimaryHover'],
  [LinkType.Secondary]: ['interactiveNeutral', 'interactiveNeutralHover'],
  [LinkType.Light]: ['fontLight'],
  [LinkType.LightInversed]: ['fontLightInversed'],
  [LinkType.Dark]: ['fontDark'],
  [LinkType.DarkInversed]: ['fontDarkInversed'],
};

/** A text that opens an address outside the app. */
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
  const { isHighlighted, highlightProps } = useHighlight();
  const [resting, highlighted = resting] = inks[type] ?? inks[LinkType.Primary];
  const color = disabled ? colors.fontDisabled : colors[isHighlighted ? highlighted : resting];
  const fontSize = Number(textSize);

  const row = (
    <View style={styles.row}>
      {iconLeft}
      <Text
        style={[
          styles.title,
          { color, fontSize, lineHeight: fontSize * 1.42857, textDecorationColor: color },
          isHighlighted && !disabled && styles.underlined,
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
  const open = () => void openAddress(url ?? '');
  return (
    <Pressable
      {...highlightProps}
      {...keyPress('Enter', open)}
      role="link"
      aria-label={label}
      hitSlop={touchArea(fontSize * 1.42857)}
      onPress={open}
      testID={testID}
    >
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
  title: { fontFamily: 'System', fontWeight: '600', textDecorationLine: 'none' },
  underlined: { textDecorationLine: 'underline' },
});
