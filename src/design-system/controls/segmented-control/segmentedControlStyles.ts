import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';
import { styled } from '../../foundations/theme/styled';
import { SegmentedControlType } from './enumerations';

/** Padding at both ends of the track, in pixels. The selection bubble is positioned relative to it. */
export const TRACK_PADDING = 1.5;

interface SegmentedControlStyleProps {
  $type: SegmentedControlType;
  $height: number;
}

export const Wrapper = styled.View<SegmentedControlStyleProps>`
  width: 100%;
  height: ${({ $height }) => $height}px;
  flex-direction: row;
  justify-content: flex-start;
  align-items: center;
  padding: 3px ${TRACK_PADDING}px;
  border-radius: 1000px;
  background-color: ${({ theme, $type }) =>
    $type === SegmentedControlType.Vivid ? theme.colors.transparent : theme.colors.interactiveTertiary};
`;

export const Bubble = styled(Animated.View)<SegmentedControlStyleProps>`
  position: absolute;
  left: ${TRACK_PADDING}px;
  height: ${({ $height }) => $height}px;
  border-radius: 1000px;
  background-color: ${({ theme, $type }) =>
    $type === SegmentedControlType.Vivid ? theme.colors.interactivePrimary : theme.colors.interactiveLight};
`;

export const TouchableSegment = styled(Pressable)<{ $height: number; $isHovered: boolean }>`
  flex: 1;
  height: ${({ $height }) => $height}px;
  margin: 0 3px;
  align-items: center;
  justify-content: center;
  border-radius: 1000px;
  outline-offset: 2px;
  background-color: ${({ theme, $isHovered }) =>
    $isHovered ? theme.colors[theme.traits.segmentHoverFill] : theme.colors.transparent};
`;

export const IconLabelWrapper = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: center;
  gap: 4px;
`;
