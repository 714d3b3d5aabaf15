/*
 * Renders one entry of a tab bar as a pressable list item with an optional icon and label. The
 * theme's `richTabs` trait decides whether `state` counts at all; without it, `selected` alone
 * makes the tab active. The resulting flags pick the text and icon style, while `size` picks the
 * metrics. Selection isn't stored here: a press calls `onPress`, and the parent passes `selected`
 * back.
 */
import { Platform, Pressable, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { getTextBoxHeightStyle } from '../../controls/getTextBoxHeightStyle';
import { getHitSlop } from '../../controls/getHitSlop';
import { useAccessibilityLabel } from '../../controls/useAccessibilityLabel';
import { useHighlight } from '../../controls/useHighlight';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { getCurrentItemProps } from '../getCurrentItemProps';
import { TabsSize, TabState } from './enumerations';

export interface TabProps {
  label: string;
  onPress: () => void;
  size?: TabsSize;
  selected?: boolean;
  iconName?: IconName;
  /**
   * Needs `iconName`, because the label isn't drawn and the tab would otherwise be empty.
   */
  showOnlyIcon?: boolean;
  /** In browsers, the tab is also a link to this URL. */
  href?: string;
  /** Whether the tab takes up an equal share of the row. */
  stretched?: boolean;
  /**
   * Ignored unless the theme has `richTabs`, so in other themes even a disabled state leaves the
   * tab pressable.
   */
  state?: TabState;
  /**
   * Receives the layout of the outer list item, whose width `Tabs` uses to place its marker.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
}

interface TabStyle {
  text: TextVariant;
  weight: TextWeight;
  icon: ColorRole;
}

const defaultTabStyle: TabStyle = { text: TextVariant.Secondary, weight: TextWeight.Regular, icon: 'fontPrimary' };

const tabStyles: Record<TabState, TabStyle> = {
  [TabState.Default]: defaultTabStyle,
  [TabState.Hover]: defaultTabStyle,
  [TabState.Active]: { text: TextVariant.Info, weight: TextWeight.SemiBold, icon: 'borderTertiary' },
  [TabState.Disabled]: { text: TextVariant.Disabled, weight: TextWeight.Regular, icon: 'fontDisabled' },
};

const metricsBySize = {
  [TabsSize.Small]: { height: 32, padding: 12, font: TextSize.size14, icon: 20 },
  [TabsSize.Medium]: { height: 40, padding: 16, font: TextSize.size15, icon: 24 },
  [TabsSize.Large]: { height: 48, padding: 16, font: TextSize.size16, icon: 24 },
};

export function Tab({
  label,
  onPress,
  size = TabsSize.Medium,
  selected = false,
  iconName,
  showOnlyIcon = false,
  href,
  stretched = false,
  state: stateProp,
  onLayout,
}: TabProps) {
  const { colors, traits, zone } = useTheme();
  const { isHighlighted, highlightProps } = useHighlight();
  // Based on the label even if `showOnlyIcon` hides it, so that the name doesn't depend on the
  // visible text.
  const name = useAccessibilityLabel({ title: label, icon: iconName });

  const hasRichStyle = traits.richTabs;
  const state = hasRichStyle ? stateProp : undefined;
  const isDisabled = state === TabState.Disabled;
  // An active `state` looks like a selected tab, but `getCurrentItemProps` below still receives
  // `selected` alone.
  const isActive = !isDisabled && (selected || state === TabState.Active);
  const isHovered = hasRichStyle && Platform.OS === 'web' && isHighlighted;
  // A real pointer also fills the active tab, whereas the hover `state` fills a tab only while it
  // is inactive.
  const hasHoverFill = !isDisabled && (isHovered || (!isActive && state === TabState.Hover));

  // Disabled takes precedence over active. Hovering changes the fill and not the text, so it needs
  // no case here.
  const tabStyle = tabStyles[isDisabled ? TabState.Disabled : isActive ? TabState.Active : TabState.Default];
  // The fallback covers a size that isn't in the table at runtime. It works because the value of
  // `TabsSize.Medium` is the key `medium`.
  const { height, padding, font, icon } = metricsBySize[size] ?? metricsBySize.medium;
  // The link props are left out for a disabled tab, which becomes a plain button, so browsers have
  // no URL to follow.
  return (
    <View role="listitem" onLayout={onLayout} style={hasRichStyle && stretched && styles.share}>
      <Pressable
        {...highlightProps}
        {...getCurrentItemProps(selected)}
        {...(href && !isDisabled ? { href, role: 'link' } : { role: 'button' })}
        aria-label={name}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        hitSlop={{ top: getHitSlop(height), bottom: getHitSlop(height) }}
        onPress={onPress}
        style={({ pressed }) => [
          styles.tab,
          { ...getTextBoxHeightStyle(height, zone.fontScale), paddingHorizontal: padding },
          hasHoverFill && { backgroundColor: colors.interactiveTertiaryHover },
          pressed && styles.pressed,
        ]}
      >
        {iconName && (
          <View style={!showOnlyIcon && styles.icon}>
            <Icon name={iconName} size={icon} color={colors[tabStyle.icon]} />
          </View>
        )}
        {!showOnlyIcon && !!label && (
          <Text
            size={font}
            variant={tabStyle.text}
            weight={hasRichStyle ? tabStyle.weight : TextWeight.Regular}
            numberOfLines={1}
            adjustsFontSizeToFit={stretched}
          >
            {label}
          </Text>
        )}
      </Pressable>
    </View>
  );
}

/**
 * In `share`, a zero basis makes the growth factor divide the whole row and not just the space
 * left beside the labels: three tabs in 300 px get 100 px each.
 */
const styles = StyleSheet.create({
  share: {
    flexGrow: 1,
    flexBasis: 0,
    // Keeps browsers from shrinking long labels. Phones don't support this width and reduce the font size instead.
    ...Platform.select({ web: { minWidth: 'max-content' as unknown as number } }),
  },
  // Draws the focus ring inside the tab, because the tab bar would clip an outer ring.
  tab: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', outlineOffset: -3 },
  icon: { marginRight: 12 },
  pressed: { opacity: 0.5 },
});
