import { type ReactNode, useRef, useState } from 'react';
import { Platform, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useHover, ContextMenuVariant, useContextMenu, useTheme } from '~/design-system/funding-ui-kit';

/** Gets what closes the menu. The content is made anew for each opening, and then keeps itself. */
export type RenderMenu = (close: () => void) => ReactNode;

type Props = {
  /** The name of the menu, and of what opens it. */
  'aria-label': string;
  /** What is shown names itself. */
  isNamedByContent?: boolean;
  renderContent: RenderMenu;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** What opens a menu of the header beside itself, or over the whole window where that is narrow. */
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

/** On the web what lies under the pointer lights up within 0.1 s. */
export const hoverTransitionStyle: ViewStyle | undefined = Platform.select({
  web: {
    cursor: 'pointer',
    transitionProperty: 'background-color',
    transitionDuration: '100ms',
    transitionTimingFunction: 'linear',
  } as ViewStyle,
});
