/*
 * Draws the row and tracks whether it is hovered or pressed. `Hoverable` reports hovering, which
 * switches the hover declarations and is passed on to both icons. Callers restyle the parts with
 * CSS strings, which the styled components insert after their own declarations so that the
 * callers' values win.
 */
import { useState } from 'react';
import { Platform, Pressable, View } from 'react-native';
import { Hoverable } from '../../foundations/interaction/Hoverable';
import { styled } from '../../foundations/theme/styled';
import { getKeyPressProps } from '../getKeyPressProps';
import { AnimatedIcon, type AnimatedIconProps } from '../animated-icon/AnimatedIcon';

export interface DropdownButtonProps {
  title?: string;
  titlePrefix?: string;
  titleSuffix?: string;
  prefixIcon?: AnimatedIconProps;
  suffixIcon?: AnimatedIconProps;
  onPress?: () => void;
  /** CSS declarations that override the button's own styles, like the other style properties below. */
  touchZoneStyle?: string;
  containerStyle?: string;
  /**
   * Applied only while hovered, after `containerStyle`, so it wins where both set the same
   * property.
   */
  containerHoverStyle?: string;
  textStyle?: string;
  textHoverStyle?: string;
  enableHover?: boolean;
  showDivider?: boolean;
  /**
   * A checkbox also passes the space key to `getKeyPressProps` with `onPress` as its action. A
   * button gets no such props.
   */
  role?: 'button' | 'checkbox';
  'aria-label'?: string;
  'aria-expanded'?: boolean;
  'aria-checked'?: boolean;
}

/** Pressable row with optional icons at both ends, used for the dropdown's button and its items. */
export function DropdownButton({
  title = '',
  titlePrefix = '',
  titleSuffix = '',
  prefixIcon,
  suffixIcon,
  onPress,
  touchZoneStyle,
  containerStyle,
  containerHoverStyle,
  textStyle,
  textHoverStyle,
  enableHover = false,
  showDivider = false,
  role = 'button',
  ...aria
}: DropdownButtonProps) {
  const [isHovered, setIsHovered] = useState(false);
  // Dims the row on platforms other than Android, where the ripple shows the press instead.
  const [isPressed, setIsPressed] = useState(false);
  // The parts are joined without spaces, so a prefix must bring its own: "by " and "Volume" give
  // "by Volume". If all parts are empty, no text is rendered, and the accessible name has to come
  // from `aria-label`.
  const text = titlePrefix + title + titleSuffix;
  // Returns undefined while the row isn't hovered, which adds nothing to the CSS, so the normal
  // declarations apply again.
  const getHoverCss = (declarations: string | undefined) => (isHovered ? declarations : undefined);
  const contents = (
    <>
      <StyledTouchable
        {...aria}
        {...(role === 'checkbox' && getKeyPressProps(' ', () => onPress?.()))}
        role={role}
        android_ripple={{}}
        onPress={onPress}
        onPressIn={() => setIsPressed(true)}
        onPressOut={() => setIsPressed(false)}
        $isDimmed={isPressed && Platform.OS !== 'android'}
        $css={touchZoneStyle}
      >
        <StyledContainer $isHovered={isHovered} $css={containerStyle} $hoverCss={getHoverCss(containerHoverStyle)}>
          {prefixIcon && <AnimatedIcon {...prefixIcon} isHovered={isHovered} />}
          {!!text && (
            <StyledText $css={textStyle} $hoverCss={getHoverCss(textHoverStyle)}>
              {text}
            </StyledText>
          )}
          {suffixIcon && <AnimatedIcon {...suffixIcon} isHovered={isHovered} />}
        </StyledContainer>
      </StyledTouchable>
      {showDivider && <StyledDivider />}
    </>
  );
  return <Hoverable contents={contents} enableHover={enableHover} setIsHovered={setIsHovered} />;
}

interface CssOverrides {
  $css?: string;
  $hoverCss?: string;
}

const StyledTouchable = styled(Pressable)<CssOverrides & { $isDimmed: boolean }>`
  border-radius: 5px;
  opacity: ${({ $isDimmed }) => ($isDimmed ? 0.85 : 1)};
  ${({ $css }) => $css}
`;

/** Keeps the fill from covering the focus ring in browsers. */
const belowFocusRingCss = Platform.OS === 'web' ? 'z-index: -1;' : '';

/**
 * The order of declarations matters: defaults, then `$css`, then `$hoverCss`. A list row sets its
 * background in `$css` and a different one in `$hoverCss`, so the latter shows while hovering. The
 * default rounded corners are dropped on hover.
 */
const StyledContainer = styled(View)<CssOverrides & { $isHovered: boolean }>`
  flex-direction: row;
  align-items: center;
  justify-content: flex-start;
  padding: 10px;
  ${belowFocusRingCss}
  background-color: ${({ theme }) => theme.colors.interactivePrimary};
  ${({ $isHovered }) => ($isHovered ? undefined : 'width: auto; border-radius: 5px;')}
  ${({ $css }) => $css}
  ${({ $hoverCss }) => $hoverCss}
`;

/**
 * Shrinking lets a long text give way to the icons beside it instead of pushing them out of the
 * row.
 */
const StyledText = styled.Text<CssOverrides>`
  flex-shrink: 1;
  font-size: 14px;
  color: ${({ theme }) => theme.colors.backgroundPrimary};
  ${({ $css }) => $css}
  ${({ $hoverCss }) => $hoverCss}
`;

/**
 * Lies below the pressable area and adds 1 px to the row. `DropdownPanel` lowers the minimum
 * height of its rows by 1 to make up for it.
 */
const StyledDivider = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.interactivePrimary};
`;
