import { useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { IconName } from '../../foundations/icons/IconName';
import { type ElementPosition, useRootView } from '../../foundations/root/RootViewProvider';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { styled } from '../../foundations/theme/styled';
import { useTheme } from '../../foundations/theme/useTheme';
import { useWindowSize } from '../../foundations/theme/useWindowSize';
import { PressCatcher } from '../../overlays/layer/PressCatcher';
import { useDismissal } from '../../overlays/layer/useDismissal';
import { useFocusScope } from '../../overlays/layer/useFocusScope';
import { useOutsidePress } from '../../overlays/layer/useOutsidePress';
import { type AnimatedIconProps } from '../animated-icon/AnimatedIcon';
import { DropdownButton } from './DropdownButton';
import { type DropdownPosition } from './DropdownPosition';
import { initialLabel, listHeight, MOST_ROWS, panelEdges, ROW_HEIGHT, select } from './dropdownRules';

/** The styles are declarations as in a style template; they win over the dropdown's own. */
export interface DropdownItem {
  text: string;
  selected?: boolean;
  textStyles?: string;
  containerStyles?: string;
  iconColor?: string;
  iconStyle?: string;
  /** Has no checkbox while it isn't selected. */
  disappearOnUncheck?: boolean;
}

export interface DropdownProps<Item extends DropdownItem = DropdownItem> {
  dropdownItems: readonly Item[];
  /** Gets the pressed row and copies of the items with the new selection; the owner hands them back. */
  onSelection?: (index: number, items: Item[]) => void;
  allowMultiselect?: boolean;
  closeOnSelect?: boolean;
  showSelectedIcon?: boolean;
  showIconAsSuffix?: boolean;
  showDivider?: boolean;
  highlightHovered?: boolean;
  footerText?: string;
  buttonText?: string;
  buttonTextPrefix?: string;
  buttonTextSuffix?: string;
  showSelectedItemLabel?: boolean;
  buttonTextFormat?: (text: string) => string;
  buttonIcon?: AnimatedIconProps;
  isIconButtonDropDown?: boolean;
  dropdownIcon?: IconName;
  dropdownIconSize?: number;
  dropdownIconColor?: string;
  buttonStyle?: string;
  buttonTextStyle?: string;
  width?: string;
  dropdownPosition?: DropdownPosition;
  dropdownBorderStyle?: string;
  dropdownStyle?: string;
  showDropdownShadow?: boolean;
  /** The name of a dropdown that has no text. */
  'aria-label'?: string;
}

/** A button with a list of items that can be selected. */
export function Dropdown<Item extends DropdownItem>(props: DropdownProps<Item>) {
  const { dropdownItems, onSelection, isIconButtonDropDown = false, showSelectedItemLabel, buttonTextFormat } = props;
  const [isOpen, setIsOpen] = useState(false);
  const [label, setLabel] = useState(() =>
    showSelectedItemLabel ? initialLabel(dropdownItems, buttonTextFormat) : '',
  );
  const container = useRef<View>(null);
  const close = () => setIsOpen(false);
  useOutsidePress(container, isOpen, close);

  const onItemPress = (index: number) => {
    if (!onSelection) return;
    if (props.closeOnSelect) close();
    const items = select(dropdownItems, index, !!props.allowMultiselect);
    const pressed = items[index];
    if (showSelectedItemLabel && pressed?.selected) setLabel(buttonTextFormat?.(pressed.text) ?? pressed.text);
    onSelection(index, items);
  };
  return (
    <ParentContainer ref={container} collapsable={false} $width={props.width} $isIcon={isIconButtonDropDown}>
      <Trigger {...props} label={label} isOpen={isOpen} onPress={() => setIsOpen(!isOpen)} />
      {isOpen && Platform.OS !== 'web' && <OutsideClickOverlay container={container} onPress={close} />}
      {isOpen && <Panel {...props} onItemPress={onItemPress} onClose={close} />}
    </ParentContainer>
  );
}

type TriggerProps = Omit<DropdownProps, 'dropdownItems' | 'onSelection'> & {
  label: string;
  isOpen: boolean;
  onPress: () => void;
};

function Trigger({ label, isOpen, onPress, isIconButtonDropDown: isIcon, width, buttonIcon, ...props }: TriggerProps) {
  const { colors } = useTheme();
  const ownWidth = `width: ${width ?? (Platform.OS === 'web' ? 'fit-content' : 'auto')};`;
  const ground = `background-color: ${colors.backgroundPrimary};`;
  const text = props.showSelectedItemLabel ? label : isIcon ? '' : props.buttonText;
  const arrow: AnimatedIconProps = {
    icon: props.dropdownIcon ?? IconName.DownArrow,
    size: props.dropdownIconSize ?? 20,
    color: props.dropdownIconColor ?? colors.backgroundPrimary,
    iconStyle: 'margin-left: 5px;',
    animation: {
      type: 'timing',
      transform: 'rotate',
      outputRange: ['0deg', '180deg'],
      initialValue: isOpen ? 0 : 1,
      descriptor: { toValue: isOpen ? 1 : 0, duration: 100 },
    },
  };
  return (
    <DropdownButton
      aria-label={props['aria-label']}
      aria-expanded={isOpen}
      title={text}
      titlePrefix={props.buttonTextPrefix}
      titleSuffix={props.buttonTextSuffix}
      prefixIcon={
        buttonIcon &&
        (isIcon ? { ...buttonIcon, color: isOpen ? colors.fontSecondary : colors.iconPrimary } : buttonIcon)
      }
      suffixIcon={isIcon ? undefined : arrow}
      touchZoneStyle={ownWidth + (isIcon ? `border-radius: 100px; ${ground}` : '')}
      containerStyle={`${ownWidth} ${props.buttonStyle ?? ''}; ${isIcon ? `${ground} padding: 0;` : ''}`}
      textStyle={props.buttonTextStyle}
      onPress={onPress}
    />
  );
}

type PanelProps = Omit<DropdownProps, 'onSelection'> & { onItemPress: (index: number) => void; onClose: () => void };

function Panel({ dropdownItems, footerText, onItemPress, onClose, ...props }: PanelProps) {
  const { animations } = useTheme();
  const window = useWindowSize();
  const scope = useFocusScope();
  useDismissal(onClose);

  // Rows that come while the list is open don't change its height.
  const [fullHeight] = useState(() => listHeight(dropdownItems.length, !!footerText));
  const height = useSharedValue(0);
  useEffect(() => {
    height.set(withTiming(fullHeight, { duration: animations.tappableDuration, easing: Easing.inOut(Easing.ease) }));
  }, [height, fullHeight, animations.tappableDuration]);
  const grown = useAnimatedStyle(() => ({ height: height.get() }));

  const isScrolled = dropdownItems.length > MOST_ROWS;
  return (
    <View
      pointerEvents="box-none"
      style={[{ width: window.width }, panelEdges(props.dropdownPosition, !!props.isIconButtonDropDown)]}
    >
      <DropdownOuterContainer
        ref={scope}
        tabIndex={-1}
        role="group"
        aria-label={props['aria-label'] ?? props.buttonText}
        $border={props.dropdownBorderStyle ?? '1px solid black'}
        $own={props.dropdownStyle}
        $hasShadow={!!props.showDropdownShadow}
        style={grown}
      >
        <ScrollView scrollEnabled={isScrolled} showsVerticalScrollIndicator={isScrolled}>
          {dropdownItems.map((item, index) => (
            <Row key={index} {...props} item={item} onPress={() => onItemPress(index)} />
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

type RowProps = Pick<DropdownProps, 'showSelectedIcon' | 'showIconAsSuffix' | 'showDivider' | 'highlightHovered'> & {
  item: DropdownItem;
  onPress: () => void;
};

function Row({ item, showSelectedIcon, showIconAsSuffix, showDivider, highlightHovered, onPress }: RowProps) {
  const { colors } = useTheme();
  const color = item.iconColor ?? colors.interactiveNeutral;
  const checkbox: AnimatedIconProps | undefined =
    showSelectedIcon && (item.selected || !item.disappearOnUncheck)
      ? {
          icon: item.selected ? IconName.CheckboxChecked : IconName.CheckboxUnchecked,
          size: 20,
          color,
          hoverColor: color,
          iconStyle: `margin-right: 5px; ${item.iconStyle ?? ''}`,
          animation: item.selected
            ? { type: 'timing', transform: 'scale', initialValue: 0.4, descriptor: { toValue: 1, duration: 50 } }
            : { initialValue: 1 },
        }
      : undefined;
  return (
    <DropdownButton
      role="checkbox"
      aria-checked={!!item.selected}
      title={item.text}
      prefixIcon={showIconAsSuffix ? undefined : checkbox}
      suffixIcon={showIconAsSuffix ? checkbox : undefined}
      showDivider={showDivider}
      enableHover={highlightHovered}
      textStyle={`color: ${colors.fontPrimary}; ${item.textStyles ?? ''}`}
      textHoverStyle={highlightHovered ? `color: ${colors.fontSecondary};` : undefined}
      containerStyle={`min-height: ${ROW_HEIGHT - (showDivider ? 1 : 0)}px; background-color: ${colors.backgroundPrimary}; ${item.containerStyles ?? ''}`}
      containerHoverStyle={highlightHovered ? `background-color: ${colors.backgroundSecondary};` : undefined}
      onPress={onPress}
    />
  );
}

/** On phones: takes the presses everywhere around the open list. */
function OutsideClickOverlay({ container, onPress }: { container: React.RefObject<View | null>; onPress: () => void }) {
  const rootView = useRootView();
  const [position, setPosition] = useState<ElementPosition>();
  useEffect(() => {
    void rootView.getElementPosition(container).then(setPosition);
  }, [rootView, container]);
  if (!position) return null;
  const { startX, startY, windowWidth, windowHeight } = position;
  return (
    <PressCatcher
      onPress={onPress}
      style={{
        left: -startX,
        top: -startY,
        right: undefined,
        bottom: undefined,
        width: windowWidth,
        height: windowHeight,
      }}
    />
  );
}

const ParentContainer = styled(View)<{ $width: string | undefined; $isIcon: boolean }>`
  margin: ${({ $isIcon }) => ($isIcon ? '-5px 5px 5px' : '5px')};
  width: ${({ $width }) => $width ?? 'auto'};
  ${Platform.OS === 'android' ? '' : 'z-index: 1;'}
`;

const DropdownOuterContainer = styled(Animated.View)<{
  $border: string;
  $own: string | undefined;
  $hasShadow: boolean;
}>`
  max-width: 100%;
  overflow: hidden;
  border: ${({ $border }) => $border};
  border-radius: 5px;
  background-color: ${({ theme }) => theme.colors.backgroundPrimary};
  ${({ $hasShadow }) => ($hasShadow ? 'box-shadow: 0px 4px 5px rgba(0, 0, 0, 0.2);' : '')}
  ${({ $own }) => $own}
`;

const Footer = styled.View`
  align-items: center;
  height: ${ROW_HEIGHT}px;
  padding: 16px;
  border-radius: 4px;
`;
