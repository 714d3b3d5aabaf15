import { useEffect, useState } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { styled } from '../../foundations/theme/styled';
import { useTheme } from '../../foundations/theme/useTheme';
import { useWindowSize } from '../../foundations/theme/useWindowSize';
import { useDismissHandler } from '../../overlays/layer/useDismissHandler';
import { useFocusTrap } from '../../overlays/layer/useFocusTrap';
import { type AnimatedIconProps } from '../animated-icon/AnimatedIcon';
import { type DropdownItem, type DropdownProps } from './Dropdown';
import { DropdownButton } from './DropdownButton';
import { getDropdownListHeight, getDropdownPanelPosition, MAX_VISIBLE_ROWS, ROW_HEIGHT } from './dropdownRules';

type DropdownPanelProps = Omit<DropdownProps, 'onSelection'> & {
  onItemPress: (index: number) => void;
  onClose: () => void;
};

/**
 * Space on each side of a list with the maximum width, in pixels. If the dropdown is further than this from the edge of
 * the window, such a list may extend beyond the window.
 */
const WINDOW_MARGIN = 10;

export function DropdownPanel({ dropdownItems, footerText, onItemPress, onClose, ...props }: DropdownPanelProps) {
  const { animations, zone } = useTheme();
  const window = useWindowSize();
  const scope = useFocusTrap();
  useDismissHandler(onClose);

  // Adding items while the list is open doesn't change its height.
  const [fullHeight] = useState(() => getDropdownListHeight(dropdownItems.length, !!footerText));
  const height = useSharedValue(0);
  useEffect(() => {
    height.set(withTiming(fullHeight, { duration: animations.tappableDuration, easing: Easing.inOut(Easing.ease) }));
  }, [height, fullHeight, animations.tappableDuration]);
  const animatedHeight = useAnimatedStyle(() => ({ height: height.get() }));

  // Lets the list be wider than the dropdown. Phones don't support `max-content`, so they use the window width instead.
  const width = Platform.OS === 'web' ? ('max-content' as 'auto') : window.width;
  const isSelectable = dropdownItems.some(({ selected }) => selected !== undefined);
  // With a larger system font, the rows outgrow the calculated height.
  const isScrollable = dropdownItems.length > MAX_VISIBLE_ROWS || zone.fontScale > 1;
  return (
    <View
      pointerEvents="box-none"
      style={[
        { width, maxWidth: window.width - 2 * WINDOW_MARGIN },
        getDropdownPanelPosition(props.dropdownPosition, !!props.isIconButtonDropDown),
      ]}
    >
      <DropdownOuterContainer
        ref={scope}
        tabIndex={-1}
        role="group"
        aria-label={props['aria-label'] ?? props.buttonText}
        $border={props.dropdownBorderStyle ?? '1px solid black'}
        $css={props.dropdownStyle}
        $hasShadow={!!props.showDropdownShadow}
        style={animatedHeight}
      >
        <ScrollView nestedScrollEnabled scrollEnabled={isScrollable} showsVerticalScrollIndicator={isScrollable}>
          {dropdownItems.map((item, index) => (
            <Row key={index} {...props} item={item} isSelectable={isSelectable} onPress={() => onItemPress(index)} />
          ))}
        </ScrollView>
        {!!footerText && (
          <Footer>
            <Text size={TextSize.size12} variant={TextVariant.Secondary}>
              {footerText}
            </Text>
          </Footer>
        )}
      </DropdownOuterContainer>
    </View>
  );
}

type DropdownRowProps = Pick<
  DropdownProps,
  'showSelectedIcon' | 'showIconAsSuffix' | 'showDivider' | 'highlightHovered'
> & {
  item: DropdownItem;
  isSelectable: boolean;
  onPress: () => void;
};

function Row({
  item,
  isSelectable,
  showSelectedIcon,
  showIconAsSuffix,
  showDivider,
  highlightHovered,
  onPress,
}: DropdownRowProps) {
  const { colors } = useTheme();
  const color = item.iconColor ?? colors.interactiveNeutral;
  const checkbox: AnimatedIconProps = {
    icon: item.selected ? IconName.CheckboxChecked : IconName.CheckboxUnchecked,
    size: 20,
    color,
    hoverColor: color,
    iconStyle: `margin-right: 5px; ${item.iconStyle ?? ''}`,
    animation: item.selected
      ? { type: 'timing', transform: 'scale', initialValue: 0.4, descriptor: { toValue: 1, duration: 50 } }
      : { initialValue: 1 },
  };
  const visibleIcon = showSelectedIcon ? checkbox : item.customIcon;
  const icon = item.selected || !item.disappearOnUncheck ? visibleIcon : undefined;
  return (
    <DropdownButton
      {...(isSelectable && { role: 'checkbox', 'aria-checked': !!item.selected })}
      title={item.text}
      prefixIcon={showIconAsSuffix ? undefined : icon}
      suffixIcon={showIconAsSuffix ? icon : undefined}
      showDivider={showDivider}
      enableHover={highlightHovered}
      // Draws the focus ring inside the row, because neighbouring rows would cover it otherwise.
      touchZoneStyle="outline-offset: -3px;"
      textStyle={`color: ${colors.fontPrimary}; ${item.textStyles ?? ''}`}
      textHoverStyle={highlightHovered ? `color: ${colors.fontSecondary};` : undefined}
      containerStyle={`min-height: ${ROW_HEIGHT - (showDivider ? 1 : 0)}px; background-color: ${colors.backgroundPrimary}; ${item.containerStyles ?? ''}`}
      containerHoverStyle={highlightHovered ? `background-color: ${colors.backgroundSecondary};` : undefined}
      onPress={onPress}
    />
  );
}

const DropdownOuterContainer = styled(Animated.View)<{
  $border: string;
  $css: string | undefined;
  $hasShadow: boolean;
}>`
  max-width: 100%;
  overflow: hidden;
  border: ${({ $border }) => $border};
  border-radius: 5px;
  background-color: ${({ theme }) => theme.colors.backgroundPrimary};
  ${({ $hasShadow }) => ($hasShadow ? 'box-shadow: 0px 4px 5px rgba(0, 0, 0, 0.2);' : '')}
  ${({ $css }) => $css}
`;

const Footer = styled.View`
  align-items: center;
  min-height: ${ROW_HEIGHT}px;
  justify-content: center;
  padding: 0 16px;
  border-radius: 4px;
`;
