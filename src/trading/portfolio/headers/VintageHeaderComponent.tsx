/*
 * Draws the older header bar and a drawer that grows out from under it. The drawer hook owns the
 * open state, the height and a timer, and the header passes these on to the button, the bar and
 * the drawer. Opening starts the height transition at once and reveals the rows when the timer
 * ends, while closing removes the rows first and lets the empty drawer shrink. The theme's
 * tappableDuration sets both the transition and the timer, so the two must keep using the same
 * value.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  type MessageKey,
  Text,
  TextSize,
  TextVariant,
  Theme,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system';
import { type Cancel, runAfter } from '~/platform/clock';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { AccountsDrawerButton } from '../../screen-kit/navigation/AccountsDrawerButton';
import { type Balance, NavigationBalance } from './NavigationBalance';
import { useVintageHeaderHeight } from './useVintageHeaderHeight';
import { useHeaderFontScale } from './useHeaderFontScale';

/**
 * Height of a drawer row before it is multiplied by the header's font scale.
 */
export const DRAWER_ROW_HEIGHT = 25;
/**
 * The same factor limits the text size in the rows, so a row grows with the largest text it can
 * contain: a factor of 1.2 gives 30. This is a hook, so it must be called unconditionally while
 * rendering.
 */
const useDrawerRowHeight = () => DRAWER_ROW_HEIGHT * useHeaderFontScale();

export type DrawerRow = {
  label: string;
  value: string;
  /** Displayed after the value, for example a warning icon. */
  element?: ReactNode;
  /** Called when the row is pressed, to explain the value. */
  onPress?: () => void;
};

export type VintageHeaderProps = {
  /** Content of the button that opens the drawer. Undefined until the account's values have been loaded. */
  navData?: Balance;
  /**
   * Labels must be unique, because they are the React keys of the rows.
   */
  drawerData: readonly DrawerRow[];
  /**
   * Used by the information button, which replaces the accounts button while the drawer is
   * expanded.
   */
  onInfoPress?: () => void;
  /** Accessible name of the information button. */
  infoName?: MessageKey;
  onSearchPress?: () => void;
  isSearchVisible?: boolean;
};

/**
 * Header with the account's net asset value. Pressing the value opens a drawer with more values, which covers part of
 * the screen.
 */
export function VintageHeaderComponent({
  navData,
  drawerData,
  onInfoPress,
  infoName = 'margin_info_title',
  onSearchPress,
  isSearchVisible = false,
}: VintageHeaderProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { top } = useSafeArea();
  const inset = useContentColumnInset();
  // Leaves one row height of space below the rows: 7 rows at a font scale of 1 give (7 + 1) * 25 =
  // 200.
  const drawer = useHeaderDrawer((drawerData.length + 1) * useDrawerRowHeight());
  const backgroundStyle = { backgroundColor: colors.backgroundPrimary };
  return (
    <View style={{ height: useVintageHeaderHeight(), zIndex: 1 }}>
      <View
        style={[
          styles.bar,
          backgroundStyle,
          { paddingTop: Math.max(top, 20), paddingHorizontal: inset + GridBasis / 2 },
        ]}
      >
        {drawer.isExpanded ? (
          <HeaderButton icon={IconName.InstrumentInfo} name={lang(infoName)} onPress={onInfoPress} />
        ) : (
          <AccountsDrawerButton size={ButtonSize.Large} />
        )}
        {navData && <NavigationBalance {...navData} isExpanded={drawer.isExpanded} onPress={drawer.toggle} />}
        {isSearchVisible ? (
          <HeaderButton icon={IconName.Search} name={lang('search')} onPress={onSearchPress} />
        ) : (
          <View style={styles.placeholder} />
        )}
      </View>
      {!drawer.isExpanded && !drawer.isFullyOpen && (
        <>
          <HeaderShadow />
          <View style={styles.pointerContainer}>
            <View style={[styles.pointer, backgroundStyle]} />
          </View>
        </>
      )}
      <Drawer {...drawer} rows={drawerData} inset={inset} />
    </View>
  );
}

/**
 * Manages the state of the header's drawer. The height is calculated when the drawer opens, and the rows are rendered
 * after the animation. The drawer closes when the header is hidden, for example because the user switches tabs.
 */
function useHeaderDrawer(openHeight: number) {
  // Also the duration of the drawer's height transition, so the rows appear when the drawer has
  // reached its full height.
  const { tappableDuration } = useTheme().animations;
  const [isExpanded, setIsExpanded] = useState(false);
  // Lags behind isExpanded when opening, but is reset together with it when closing. The bar's
  // shadow and pointer need both to be false.
  const [isFullyOpen, setIsFullyOpen] = useState(false);
  const [height, setHeight] = useState(0);
  // Cancels the timer of the latest opening. It is a ref because changing it needn't render
  // anything.
  const cancel = useRef<Cancel>(undefined);
  const setOpen = (next: boolean) => {
    // Without this, closing the drawer before the timer ends would still set isFullyOpen later.
    // The closed drawer would then render its rows at height 0, and the shadow and pointer would
    // stay hidden.
    cancel.current?.();
    setIsExpanded(next);
    // Copies the height at this moment, so rows that are added while the drawer is open don't
    // change it.
    setHeight(next ? openHeight : 0);
    if (next) cancel.current = runAfter(tappableDuration, () => setIsFullyOpen(true));
    else setIsFullyOpen(false);
  };
  useEffect(
    () => () => {
      // The timer is stopped before the state is reset, as it could otherwise mark the closed
      // drawer as fully open.
      cancel.current?.();
      setIsExpanded(false);
      setIsFullyOpen(false);
      setHeight(0);
    },
    [],
  );
  return { isExpanded, isFullyOpen, height, toggle: () => setOpen(!isExpanded) };
}

type DrawerProps = { isFullyOpen: boolean; height: number; rows: readonly DrawerRow[]; inset: number };

/**
 * The height alone drives the animation: the style names it as the transition property, so a new
 * value is animated instead of applied at once. The bottom border is dropped at height 0, because
 * it would otherwise remain visible as a line under the bar.
 */
function Drawer({ isFullyOpen, height, rows, inset }: DrawerProps) {
  const { colors, animations } = useTheme();
  const maxFontScale = useHeaderFontScale();
  return (
    <Animated.View
      testID="header-drawer"
      style={[
        styles.drawer,
        {
          height,
          backgroundColor: colors.backgroundPrimary,
          borderBottomWidth: height > 0 ? 1 : 0,
          borderBottomColor: colors.interactiveSecondary,
          paddingHorizontal: inset,
          transitionProperty: 'height',
          transitionDuration: animations.tappableDuration,
        },
      ]}
    >
      {isFullyOpen &&
        rows.map(({ label, value, element, onPress }) => (
          <Row key={label} onPress={onPress}>
            <Text size={TextSize.size14} maxFontSizeMultiplier={maxFontScale}>
              {label}
            </Text>
            <View style={styles.value}>
              <Text size={TextSize.size14} variant={TextVariant.Secondary} maxFontSizeMultiplier={maxFontScale}>
                {value}
              </Text>
              {element}
            </View>
          </Row>
        ))}
    </Animated.View>
  );
}

/**
 * A row becomes a button only if it has a press handler, so rows without an explanation aren't
 * announced as buttons. Both variants have the same height, which the drawer's total height
 * depends on.
 */
function Row({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  const row = [styles.row, { height: useDrawerRowHeight() }];
  return onPress ? (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [row, pressed && styles.pressed]}>
      {children}
    </Pressable>
  ) : (
    <View style={row}>{children}</View>
  );
}

type HeaderButtonProps = { icon: IconName; name: string; onPress?: () => void };

const HeaderButton = ({ icon, name, onPress }: HeaderButtonProps) => (
  <Button type={ButtonType.Transparent} size={ButtonSize.Large} icon={icon} aria-label={name} fit onPress={onPress} />
);

function HeaderShadow() {
  // The shadow is stronger in the dark theme, where 0.1 would hardly stand out.
  const opacity = useTheme().type === Theme.Light ? 0.1 : 0.3;
  return (
    <LinearGradient
      colors={[`rgba(0, 0, 0, ${opacity})`, 'rgba(0, 0, 0, 0)']}
      style={styles.shadow}
      pointerEvents="none"
    />
  );
}

/**
 * The bar's zIndex of 2 keeps it above the drawer, which has 1. The drawer, shadow and pointer
 * start at the bar's lower edge (top: '100%') and are absolute, so they cover the content instead
 * of pushing it down. The pointer is a 10-point square turned by 45 degrees and moved up by half
 * its size, so just its lower half shows below the bar. The drawer hides overflow so that rows
 * can't stick out of it.
 */
const styles = StyleSheet.create({
  bar: {
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: 15,
    zIndex: 2,
  },
  placeholder: { width: 50 },
  shadow: { position: 'absolute', top: '100%', left: 0, right: 0, height: 8 },
  pointerContainer: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pointer: { width: 10, height: 10, marginTop: -5, transform: [{ rotate: '45deg' }] },
  drawer: { position: 'absolute', top: '100%', left: 0, right: 0, zIndex: 1, overflow: 'hidden' },
  row: {
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pressed: { opacity: 0.6 },
  value: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
});
