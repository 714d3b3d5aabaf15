import { useState } from 'react';
import { Box } from '../../foundations/box/Box';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text, textColor } from '../../foundations/text/Text';
import { getShadowCss } from '../../foundations/theme/shadows';
import { useTheme } from '../../foundations/theme/useTheme';
import { keyPress } from '../keyPress';
import { radioKeys } from '../radioKeys';
import { touchArea } from '../touchArea';
import { useControlName } from '../useControlName';
import { SegmentedControlSize, SegmentedControlState, SegmentedControlType } from './enumerations';
import { Bubble, IconLabelWrapper, TouchableSegment, Wrapper } from './parts';

export interface SegmentedControlOption {
  label?: string;
  iconName?: IconName;
  state?: SegmentedControlState;
}

export interface SegmentedControlProps {
  options: readonly (string | SegmentedControlOption)[];
  onChange: (index: number) => void;
  /** `null` leaves the selection to the options' states. */
  selectedIndex?: number | null;
  size?: SegmentedControlSize;
  type?: SegmentedControlType;
  onlyIcons?: boolean;
  'aria-label'?: string;
  testID?: string;
}

const large = { track: 40, segment: 34, font: TextSize.size15, icon: 24 };
const small = { track: 34, segment: 28, font: TextSize.size13, icon: 20 };

const inks = {
  [SegmentedControlType.Neutral]: { selected: TextVariant.Dark, other: TextVariant.Secondary },
  [SegmentedControlType.Vivid]: { selected: TextVariant.LightInversed, other: TextVariant.Primary },
};

/** A row of equal segments, one of them selected: its owner keeps the selection. */
export function SegmentedControl({
  options,
  onChange,
  selectedIndex = 0,
  size = SegmentedControlSize.Large,
  type = SegmentedControlType.Neutral,
  onlyIcons = false,
  'aria-label': label,
  testID,
}: SegmentedControlProps) {
  const theme = useTheme();
  const [boxes, setBoxes] = useState<Record<number, { x: number; width: number }>>({});
  const [hoveredIndex, setHoveredIndex] = useState<number>();

  const segments = options.map((option) => (typeof option === 'string' ? { label: option } : option));
  const marked = segments.findIndex(({ state }) => state === SegmentedControlState.Selected);
  const selected = selectedIndex ?? Math.max(marked, 0);
  const measures = size === SegmentedControlSize.Large ? large : small;
  const bubble = segments.every((_, index) => boxes[index]) ? boxes[selected] : undefined;
  const shadow = theme.traits.segmentShadow[type === SegmentedControlType.Vivid ? 'vivid' : 'regular'];

  return (
    <Wrapper {...radioKeys} role="radiogroup" aria-label={label} testID={testID} $type={type} $height={measures.track}>
      {bubble && (
        <Bubble
          $type={type}
          $height={measures.segment}
          style={[
            getShadowCss(shadow),
            {
              width: bubble.width,
              transform: [{ translateX: bubble.x }],
              transitionProperty: ['transform', 'width'],
              transitionDuration: theme.animations.tappableDuration,
              transitionTimingFunction: 'ease-in-out',
            },
          ]}
        />
      )}
      {segments.map((segment, index) => (
        <Segment
          // Segments have no identity but their place.
          // oxlint-disable-next-line react/no-array-index-key
          key={index}
          {...segment}
          type={type}
          measures={measures}
          isSelected={index === selected}
          isHovered={index === hoveredIndex}
          onlyIcon={onlyIcons}
          testID={testID && `${testID}_segment${index}`}
          onPress={() => onChange(index)}
          onHover={(isOver) => setHoveredIndex((current) => (isOver ? index : current === index ? undefined : current))}
          onMeasure={(x, width) =>
            setBoxes((known) =>
              known[index]?.x === x && known[index].width === width ? known : { ...known, [index]: { x, width } },
            )
          }
        />
      ))}
    </Wrapper>
  );
}

interface SegmentProps extends SegmentedControlOption {
  type: SegmentedControlType;
  measures: typeof large;
  isSelected: boolean;
  isHovered: boolean;
  onlyIcon: boolean;
  testID: string | undefined;
  onPress: () => void;
  onHover: (isOver: boolean) => void;
  onMeasure: (x: number, width: number) => void;
}

/** The horizontal padding of the track, at whose inner edge the bubble starts. */
const TRACK_PADDING = 1.5;

function Segment({
  label,
  iconName,
  state,
  type,
  measures,
  isSelected,
  isHovered,
  onlyIcon,
  testID,
  onPress,
  onHover,
  onMeasure,
}: SegmentProps) {
  const theme = useTheme();
  const name = useControlName({ title: label, icon: iconName });
  const isDisabled = state === SegmentedControlState.Disabled;
  const ink = (inks[type] ?? inks[SegmentedControlType.Neutral])[isSelected ? 'selected' : 'other'];
  const variant = isDisabled ? TextVariant.Disabled : ink;

  return (
    <TouchableSegment
      {...(!isDisabled && keyPress(' ', onPress))}
      role="radio"
      aria-label={name}
      aria-checked={isSelected}
      disabled={isDisabled}
      hitSlop={touchArea(measures.segment)}
      testID={testID}
      onPress={onPress}
      onPointerEnter={({ nativeEvent }) => onHover(nativeEvent.pointerType !== 'touch')}
      onPointerLeave={() => onHover(false)}
      onLayout={({ nativeEvent: { layout } }) => onMeasure(layout.x - TRACK_PADDING, layout.width)}
      style={({ pressed }) => pressed && { opacity: 0.5 }}
      $height={measures.segment}
      $isHovered={!isSelected && !isDisabled && (isHovered || state === SegmentedControlState.Hover)}
    >
      <Box margin={[0, 1]} style={{ maxWidth: '100%' }}>
        <IconLabelWrapper>
          {iconName && <Icon name={iconName} size={measures.icon} color={textColor(variant, theme)} />}
          {!onlyIcon && (
            <Text
              size={measures.font}
              variant={variant}
              weight={isSelected ? TextWeight.SemiBold : TextWeight.Regular}
              numberOfLines={1}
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
