/*
 * Lays out segments in a track and slides a bubble behind the selected one. The caller owns the
 * selection: a press calls onChange, and the bubble moves once selectedIndex changes. Each segment
 * reports its position through onMeasure into segmentLayouts, from which the position and width of
 * the bubble are taken. String options are first turned into objects, so the rest of the code
 * handles a single shape.
 */
import { useState } from 'react';
import { TextSize } from '../../foundations/text/enumerations';
import { getShadowCss } from '../../foundations/theme/shadows';
import { useTheme } from '../../foundations/theme/useTheme';
import { getRadioTabIndex, radioGroupKeyboardProps } from '../radioGroupKeyboard';
import { SegmentedControlSize, SegmentedControlState, SegmentedControlType } from './enumerations';
import { Bubble, Wrapper } from './segmentedControlStyles';
import { Segment, type SegmentedControlOption } from './Segment';

export interface SegmentedControlProps {
  options: readonly (string | SegmentedControlOption)[];
  onChange: (index: number) => void;
  /** If `null`, the first option with the state `Selected` is selected or, if there is none, the first option. */
  selectedIndex?: number | null;
  size?: SegmentedControlSize;
  type?: SegmentedControlType;
  onlyIcons?: boolean;
  /** Whether long labels take space from the others instead of being truncated. */
  hasUnequalWidths?: boolean;
  'aria-label'?: string;
  testID?: string;
}

/**
 * The track is 6 pixels higher than the segment in both sizes, which matches the vertical padding
 * of 3 pixels on each side.
 */
const largeMetrics = { track: 40, segment: 34, font: TextSize.size15, icon: 24 };
const smallMetrics = { track: 34, segment: 28, font: TextSize.size13, icon: 20 };

export function SegmentedControl({
  options,
  onChange,
  selectedIndex = 0,
  size = SegmentedControlSize.Large,
  type = SegmentedControlType.Neutral,
  onlyIcons = false,
  hasUnequalWidths = false,
  'aria-label': label,
  testID,
}: SegmentedControlProps) {
  const theme = useTheme();
  // Measured positions by segment index. The setter keeps the current object if a measurement is
  // unchanged, which avoids a needless render.
  const [segmentLayouts, setSegmentLayouts] = useState<Record<number, { x: number; width: number }>>({});

  const segments = options.map((option) => (typeof option === 'string' ? { label: option } : option));
  const preselectedIndex = segments.findIndex(({ state }) => state === SegmentedControlState.Selected);
  // If selectedIndex is null and no option has the Selected state, findIndex returns -1 and
  // Math.max turns it into 0. An explicit index is used as it is, even if it is out of range.
  const selected = selectedIndex ?? Math.max(preselectedIndex, 0);
  const areEnabled = segments.map(({ state }) => state !== SegmentedControlState.Disabled);
  // Medium and Small share the same metrics.
  const metrics = size === SegmentedControlSize.Large ? largeMetrics : smallMetrics;
  // Stays undefined until all segments have been measured, so the bubble first appears in its
  // final place. It is also undefined if the selected index is out of range. Added options hide
  // the bubble until they are measured too.
  const bubbleLayout = segments.every((_, index) => segmentLayouts[index]) ? segmentLayouts[selected] : undefined;
  const shadow = theme.traits.segmentShadow[type === SegmentedControlType.Vivid ? 'vivid' : 'regular'];

  // The bubble comes before the segments so that it is painted beneath their labels.
  return (
    <Wrapper
      {...radioGroupKeyboardProps}
      role="radiogroup"
      aria-label={label}
      testID={testID}
      $type={type}
      $height={metrics.track}
    >
      {bubbleLayout && (
        <Bubble
          $type={type}
          $height={metrics.segment}
          style={[
            getShadowCss(shadow),
            {
              width: bubbleLayout.width,
              transform: [{ translateX: bubbleLayout.x }],
              transitionProperty: ['transform', 'width'],
              transitionDuration: theme.animations.tappableDuration,
              transitionTimingFunction: 'ease-in-out',
            },
          ]}
        />
      )}
      {segments.map((segment, index) => (
        <Segment
          // Segments have no ID, so the index is the key.
          key={index}
          {...segment}
          type={type}
          metrics={metrics}
          isSelected={index === selected}
          tabIndex={getRadioTabIndex(index, selected, areEnabled)}
          onlyIcon={onlyIcons}
          hasUnequalWidths={hasUnequalWidths}
          testID={testID && `${testID}_segment${index}`}
          onPress={() => onChange(index)}
          onMeasure={(x, width) =>
            setSegmentLayouts((current) =>
              current[index]?.x === x && current[index].width === width
                ? current
                : { ...current, [index]: { x, width } },
            )
          }
        />
      ))}
    </Wrapper>
  );
}
