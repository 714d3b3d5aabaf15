import { useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { IconName } from '../../foundations/icons/IconName';
import { styled } from '../../foundations/theme/styled';
import { useTheme } from '../../foundations/theme/useTheme';
import { useOutsidePress } from '../../overlays/layer/useOutsidePress';
import { type AnimatedIconProps } from '../animated-icon/AnimatedIcon';
import { DropdownButton } from './DropdownButton';
import { DropdownOverlay } from './DropdownOverlay';
import { DropdownPanel } from './DropdownPanel';
import { type DropdownPosition } from './DropdownPosition';
import { select } from './dropdownRules';

/**
 * Item in a dropdown list. The style properties are strings of CSS declarations that override the dropdown's own
 * styles.
 */
export interface DropdownItem {
  text: string;
  /** Identifies the item in `onSelection`. Not used by the dropdown itself. */
  key?: string;
  /** If no item sets this, the items are actions rather than choices. */
  selected?: boolean;
  textStyles?: string;
  containerStyles?: string;
  iconColor?: string;
  iconStyle?: string;
  /** Hidden if `showSelectedIcon` is set, because the items then have checkboxes. */
  customIcon?: AnimatedIconProps;
  /** Whether to hide the icon while the item isn't selected. */
  disappearOnUncheck?: boolean;
}

export interface DropdownProps<Item extends DropdownItem = DropdownItem> {
  dropdownItems: readonly Item[];
  /**
   * Called with the index of the pressed item and copies of all items with the new selection. Pass the copies back as
   * `dropdownItems`.
   */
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
  /** Accessible name. Required if the dropdown has no text. */
  'aria-label'?: string;
}

/** Button that opens a list of actions or selectable items. */
export function Dropdown<Item extends DropdownItem>(props: DropdownProps<Item>) {
  const { dropdownItems, onSelection, isIconButtonDropDown = false, showSelectedItemLabel, buttonTextFormat } = props;
  const [isOpen, setIsOpen] = useState(false);
  const [labelledIndex, setLabelledIndex] = useState(() => dropdownItems.findLastIndex(({ selected }) => selected));
  const selectedText = showSelectedItemLabel ? dropdownItems[labelledIndex]?.text : undefined;
  const label = selectedText === undefined ? '' : (buttonTextFormat?.(selectedText) ?? selectedText);
  const container = useRef<View>(null);
  const close = () => setIsOpen(false);
  useOutsidePress(container, isOpen, close);

  const onItemPress = (index: number) => {
    if (!onSelection) return;
    if (props.closeOnSelect) close();
    const items = select(dropdownItems, index, !!props.allowMultiselect);
    if (items[index]?.selected) setLabelledIndex(index);
    onSelection(index, items);
  };
  return (
    <ParentContainer ref={container} collapsable={false} $width={props.width} $isIcon={isIconButtonDropDown}>
      <DropdownTrigger {...props} label={label} isOpen={isOpen} onPress={() => setIsOpen(!isOpen)} />
      {isOpen && (
        <DropdownOverlay container={container} onOutsidePress={close}>
          <DropdownPanel {...props} onItemPress={onItemPress} onClose={close} />
        </DropdownOverlay>
      )}
    </ParentContainer>
  );
}

type DropdownTriggerProps = Omit<DropdownProps, 'dropdownItems' | 'onSelection'> & {
  label: string;
  isOpen: boolean;
  onPress: () => void;
};

function DropdownTrigger({
  label,
  isOpen,
  onPress,
  isIconButtonDropDown: isIcon,
  width,
  buttonIcon,
  ...props
}: DropdownTriggerProps) {
  const { colors } = useTheme();
  const widthCss = `width: ${width ?? (Platform.OS === 'web' ? 'fit-content' : 'auto')};`;
  const backgroundCss = `background-color: ${colors.backgroundPrimary};`;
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
        (isIcon
          ? { ...buttonIcon, color: isOpen ? (buttonIcon.color ?? colors.fontSecondary) : colors.iconPrimary }
          : buttonIcon)
      }
      suffixIcon={isIcon ? undefined : arrow}
      touchZoneStyle={widthCss + (isIcon ? `border-radius: 100px; ${backgroundCss}` : '')}
      containerStyle={`${widthCss} ${isIcon ? `${backgroundCss} padding: 0;` : ''} ${props.buttonStyle ?? ''}`}
      textStyle={props.buttonTextStyle}
      onPress={onPress}
    />
  );
}

const ParentContainer = styled(View)<{ $width: string | undefined; $isIcon: boolean }>`
  margin: ${({ $isIcon }) => ($isIcon ? '-5px 5px 5px' : '5px')};
  flex-shrink: 1;
  width: ${({ $width }) => $width ?? 'auto'};
  ${Platform.OS === 'android' ? '' : 'z-index: 1;'}
`;
