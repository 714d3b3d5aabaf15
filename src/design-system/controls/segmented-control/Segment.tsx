/*
 * Draws one segment of a segmented control and reports its presses and its measured position to
 * the parent. The parent decides which segment is selected and draws the bubble behind it, so this
 * component only adapts the text, the icon and the hover fill. Type, selection and disabled state
 * are reduced to a single text variant, which colors both the icon and the label.
 */
import { StyleSheet } from 'react-native';
import { Box } from '../../foundations/box/Box';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { useHover } from '../../foundations/interaction/useHover';
import { TextVariant, TextWeight, type TextSize } from '../../foundations/text/enumerations';
import { Text, textColor } from '../../foundations/text/Text';
import { ThemeZone } from '../../foundations/theme/zones';
import { useTheme } from '../../foundations/theme/useTheme';
import { getKeyPressProps } from '../getKeyPressProps';
import { getHitSlop } from '../getHitSlop';
import { useAccessibilityLabel } from '../useAccessibilityLabel';
import { SegmentedControlState, SegmentedControlType } from './enumerations';
import { IconLabelWrapper, TouchableSegment, TRACK_PADDING } from './segmentedControlStyles';

export interface SegmentedControlOption {
  label?: string;
  iconName?: IconName;
  /**
   * Selected has no effect here, because the parent turns it into isSelected. Hover shows the
   * hover fill without a pointer, unless the segment is selected.
   */
  state?: SegmentedControlState;
}

const segmentTextVariants = {
  [SegmentedControlType.Neutral]: { selected: TextVariant.Dark, other: TextVariant.Secondary },
  [SegmentedControlType.Vivid]: { selected: TextVariant.LightInversed, other: TextVariant.Primary },
};

interface SegmentProps extends SegmentedControlOption {
  type: SegmentedControlType;
  /**
   * Height of the segment, font size of the label and size of the icon.
   */
  metrics: { segment: number; font: TextSize; icon: number };
  isSelected: boolean;
  tabIndex: 0 | -1 | undefined;
  /**
   * Hides the text even if the segment has no icon. The label still contributes to the accessible
   * name.
   */
  onlyIcon: boolean;
  /** Whether each segment is as wide as its label plus an equal share of the remaining space. */
  hasUnequalWidths: boolean;
  testID: string | undefined;
  onPress: () => void;
  /**
   * Receives x relative to the left edge of the bubble at rest, not to the track.
   */
  onMeasure: (x: number, width: number) => void;
}

export function Segment({
  label,
  iconName,
  state,
  type,
  metrics,
  isSelected,
  tabIndex,
  onlyIcon,
  hasUnequalWidths,
  testID,
  onPress,
  onMeasure,
}: SegmentProps) {
  const theme = useTheme();
  const { isHovered, hoverRef } = useHover();
  const name = useAccessibilityLabel({ title: label, icon: iconName });
  const isDisabled = state === SegmentedControlState.Disabled;
  // A type without an entry in the table falls back to the neutral variants.
  const textVariant = (segmentTextVariants[type] ?? segmentTextVariants[SegmentedControlType.Neutral])[
    isSelected ? 'selected' : 'other'
  ];
  // Disabled wins over selected, so a selected segment that is disabled still has disabled text.
  const variant = isDisabled ? TextVariant.Disabled : textVariant;

  // The bubble already starts at TRACK_PADDING, so that padding is subtracted from the measured x;
  // otherwise it would count twice. A segment laid out at 4.5 reports 3.
  return (
    <TouchableSegment
      {...(!isDisabled && getKeyPressProps(' ', onPress))}
      ref={hoverRef}
      role="radio"
      aria-label={name}
      aria-checked={isSelected}
      disabled={isDisabled}
      tabIndex={tabIndex}
      hitSlop={getHitSlop(metrics.segment)}
      testID={testID}
      onPress={onPress}
      onLayout={({ nativeEvent: { layout } }) => onMeasure(layout.x - TRACK_PADDING, layout.width)}
      style={({ pressed }) => [hasUnequalWidths && styles.unequalWidth, pressed && styles.pressed]}
      $height={metrics.segment}
      $isHovered={!isSelected && !isDisabled && (isHovered || state === SegmentedControlState.Hover)}
    >
      <Box margin={[0, 1]} flex={{ alignSelf: 'stretch' }}>
        <IconLabelWrapper>
          {iconName && <Icon name={iconName} size={metrics.icon} color={textColor(variant, theme)} />}
          {!onlyIcon && (
            <Text
              size={metrics.font}
              variant={variant}
              weight={isSelected ? TextWeight.SemiBold : TextWeight.Regular}
              style={styles.label}
              numberOfLines={1}
              // Limits the font size, because the track has a fixed height. On narrow phones, two long labels fit only
              // at the default font size.
              maxFontSizeMultiplier={hasUnequalWidths && theme.zone.layout.width < ThemeZone.minDesignWidth ? 1 : 1.4}
              ellipsizeMode="tail"
              testID={testID && `${testID}_${isSelected ? 'active' : 'inactive'}`}
            >
              {label}
            </Text>
          )}
        </IconLabelWrapper>
      </Box>
    </TouchableSegment>
  );
}

/**
 * The segments have `flex: 1`, which starts them from a basis of 0 and makes them equally wide.
 * The `auto` basis starts from the width of the content instead, so only the remaining space is
 * shared equally.
 */
const styles = StyleSheet.create({
  label: { flexShrink: 1 },
  unequalWidth: { flexBasis: 'auto' },
  pressed: { opacity: 0.5 },
});
