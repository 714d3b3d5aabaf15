/*
 * Renders a small colored label that can carry an icon in front and a close icon behind. The type
 * selects a tone, whose color roles are resolved through the current theme, and both variants of
 * the tag share the resulting content and style. Without a close callback the tag is a plain view,
 * and with one the whole chip becomes a button, not just its close icon.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { shieldAgainstDoubleTap } from '../../foundations/root/useShield';
import { TextSize } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { getHitSlop } from '../getHitSlop';
import { TagType } from './TagType';

export interface TagProps {
  label?: string;
  type?: TagType;
  /** `true` shows the default icon. Success, error and alert tags replace it with their own icon. */
  leftIcon?: IconName | true;
  /** If set, the tag is a button with a close icon. */
  onClosePress?: () => void;
  testID?: string;
}

interface TagTone {
  fill: ColorRole;
  text: ColorRole;
  iconColor: ColorRole;
  icon?: IconName;
}

const tones: Record<TagType, TagTone> = {
  [TagType.Neutral]: { fill: 'fieldPrimary', text: 'fontSecondary', iconColor: 'iconSecondary' },
  [TagType.Information]: { fill: 'backgroundInfo', text: 'interactivePrimary', iconColor: 'interactivePrimary' },
  [TagType.Success]: {
    fill: 'backgroundSuccess',
    text: 'fontSuccess',
    iconColor: 'fontSuccess',
    icon: IconName.Checkmark,
  },
  [TagType.Error]: { fill: 'backgroundError', text: 'fontError', iconColor: 'fontError', icon: IconName.AlertError },
  [TagType.Alert]: { fill: 'backgroundAlert', text: 'fontAlert', iconColor: 'fontAlert', icon: IconName.Warning },
};

/**
 * Serves both as the chip's minimum height and as the input for its hit slop, so the touch area
 * follows when the height changes.
 */
const TAG_HEIGHT = 3.5 * GridBasis;

export function Tag({ label, type, leftIcon, onClosePress, testID = 'tag' }: TagProps) {
  const { colors } = useTheme();
  // Without a type there is no tone: the chip gets no fill, the text keeps its default color and
  // no left icon appears, even if `leftIcon` is set.
  const tone = type && tones[type];
  const color = tone && colors[tone.iconColor];
  // The tone's icon wins over the requested one, so a success tag with `leftIcon` set to
  // `IconName.Close` still shows the checkmark. It only replaces an icon, though: if `leftIcon` is
  // omitted, none is rendered.
  const icon = tone?.icon ?? (leftIcon === true ? IconName.Info2 : leftIcon);
  const style = [styles.chip, tone && { backgroundColor: colors[tone.fill] }];
  const content = (
    <>
      {tone && leftIcon && icon && <Icon name={icon} size={16} color={color} />}
      <Text size={TextSize.size12} lineHeight={1.33333} style={tone && { color: colors[tone.text] }}>
        {label}
      </Text>
      {onClosePress && <Icon name={IconName.Close} size={16} color={color} />}
    </>
  );
  if (!onClosePress)
    return (
      <View testID={testID} style={style}>
        {content}
      </View>
    );
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={getHitSlop(TAG_HEIGHT)}
      onPress={() => {
        // Raised before the callback, because the parent may remove the tag there and other
        // content may move under the finger.
        shieldAgainstDoubleTap();
        onClosePress();
      }}
      testID={testID}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    gap: GridBasis / 2,
    minHeight: TAG_HEIGHT,
    paddingHorizontal: 1.5 * GridBasis,
    borderRadius: 28,
  },
  pressed: { opacity: 0.2 },
});
