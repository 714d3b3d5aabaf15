import { type ReactNode, useRef, useState } from 'react';
import { Platform, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useHover, ContextMenuVariant, useContextMenu, useTheme } from '~/design-system/funding-ui-kit';

/** Renders the menu. An open menu ignores prop changes, so dynamic content needs its own state. */
export type RenderMenu = (close: () => void) => ReactNode;

type Props = {
  /** Accessible name for the menu and its trigger. */
  'aria-label': string;
  /** Whether the trigger's accessible name comes from its content. */
  isNamedByContent?: boolean;
  renderContent: RenderMenu;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Header control that opens a menu next to it, or across the whole window if the window is narrow. */
export function ContextMenuTrigger({
  'aria-label': label,
  isNamedByContent = false,
  renderContent,
  children,
  style,
}: Props) {
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const [isOpen, setIsOpen] = useState(false);
  const viewRef = useRef<View>(null);
  useContextMenu({
    'aria-label': label,
    isOpen,
    viewRef,
    renderContent,
    variant: ContextMenuVariant.Primary,
    onClose: () => setIsOpen(false),
  });
  return (
    <View ref={viewRef} collapsable={false}>
      <Pressable
        ref={hoverRef}
        role="button"
        aria-label={isNamedByContent ? undefined : label}
        aria-haspopup="dialog"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={[style, hoverTransitionStyle, isHovered && { backgroundColor: colors.interactiveTertiaryHover }]}
      >
        {children}
      </Pressable>
    </View>
  );
}

/** Fades the background colour in 0.1 s on hover. Browsers only. */
export const hoverTransitionStyle: ViewStyle | undefined = Platform.select({
  web: {
    cursor: 'pointer',
    transitionProperty: 'background-color',
    transitionDuration: '100ms',
    transitionTimingFunction: 'linear',
  } as ViewStyle,
});
