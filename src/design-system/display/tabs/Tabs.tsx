/*
 * Lays out the tabs in a scroll view and derives the rest from measured widths. Each tab and the
 * scroll view report their width after layout; once all are known, the sums show where the marker
 * belongs and whether the tabs overflow. An overflow in the web variant adds a button that opens a
 * list of all tabs through `useSelect`. Presses in the row and choices in the list both end in
 * `onChange`, and the parent answers with a new `selected` index.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { type IconName } from '../../foundations/icons/IconName';
import { useTheme } from '../../foundations/theme/useTheme';
import { SelectSize, SelectVariant } from '../../overlays/select/enumerations';
import { useSelect } from '../../overlays/select/useSelect';
import { TabsSize, TabState, TabsVariant } from './enumerations';
import { MoreButton } from './MoreButton';
import { Tab } from './Tab';

export interface TabDescriptor {
  label: string;
  href?: string;
  iconName?: IconName;
  showOnlyIcon?: boolean;
  state?: TabState;
}

export interface TabsProps {
  tabs: readonly TabDescriptor[];
  /**
   * Also called when the tab that is already selected is pressed.
   */
  onChange: (index: number) => void;
  /** Index of the selected tab. Controlled by the parent component. */
  selected?: number;
  size?: TabsSize;
  variant?: TabsVariant;
  /** Offset of the marker, as a fraction of the selected tab's width. Used while a page below is being swiped. */
  indicatorOffset?: number;
  /**
   * Placed outside the scroll view, so it stays put while the tabs scroll.
   */
  leftSlot?: ReactNode;
  /** Whether the tabs share the row equally. */
  stretched?: boolean;
  'aria-label'?: string;
}

/** Scrollable row of tabs with a marker below the selected tab. */
export function Tabs({
  tabs,
  onChange,
  selected = 0,
  size = TabsSize.Medium,
  variant = TabsVariant.Mobile,
  indicatorOffset = 0,
  leftSlot,
  stretched = false,
  'aria-label': label,
}: TabsProps) {
  const { colors, traits, animations } = useTheme();
  // Keyed by tab index. Entries of removed tabs stay here, so read it through the current `tabs`,
  // as below.
  const [widths, setWidths] = useState<Record<number, number>>({});
  const [visibleWidth, setVisibleWidth] = useState<number>();
  const [isOpen, setIsOpen] = useState(false);
  const scrollView = useRef<ScrollView>(null);
  // A ref and not state, so that scrolling doesn't render the tabs again.
  const scrollOffset = useRef(0);
  // Empty view in the bottom right corner of the bar, to which the list is attached.
  // `collapsable={false}` keeps React Native from removing it from the native hierarchy.
  const listAnchor = useRef<View>(null);

  // Filtering closes gaps: if only tabs 0 and 2 are measured, the width of tab 2 is at position 1.
  // Positions match tab indices only once `isMeasured` is true.
  const measuredWidths = tabs.map((_, index) => widths[index]).filter((width) => width !== undefined);
  const isMeasured = visibleWidth !== undefined && measuredWidths.length === tabs.length;
  // Tabs that share the row have no overflow button, and no space is reserved for one.
  const fillsRow = stretched && traits.richTabs;
  const hasMoreButton =
    variant === TabsVariant.Web && !fillsRow && isMeasured && sumWidths(measuredWidths) >= visibleWidth;

  // With widths of 80, 90 and 100 px and index 2, the start is 170 px.
  const start = sumWidths(measuredWidths.slice(0, selected));
  const width = isMeasured ? measuredWidths[selected] : undefined;
  // Updated during rendering, so the marker moves without an extra pass through an effect. The
  // comparison below is essential, because setting the state unconditionally would render forever.
  const [marker, setMarker] = useState({ x: 0, width: 0 });
  // A tab that starts at 200 px and is 100 px wide puts the marker at 150 px for an offset of
  // -0.5.
  const x = start + indicatorOffset * (width ?? 0);
  // If there is no tab with the selected index, the marker stays where it was.
  if (width !== undefined && (marker.x !== x || marker.width !== width)) setMarker({ x, width });

  // An effect event reads the latest widths without making them dependencies, so a new measurement
  // doesn't undo the user's own scrolling.
  const scrollToSelectedTab = useEffectEvent(() => {
    if (visibleWidth === undefined || width === undefined) return;
    // Both edges must be inside the visible range. At an offset of 150 px, a tab from 100 to 200
    // px is cut off on the left and is scrolled to 100 px.
    const isVisible = start >= scrollOffset.current && start + width <= scrollOffset.current + visibleWidth;
    if (!isVisible) scrollView.current?.scrollTo({ x: start });
  });
  useEffect(() => scrollToSelectedTab(), [selected]);

  // The list also closes when the tabs fit again, even if `isOpen` is still true. Options are
  // disabled under the same condition as in `Tab`, so both ways of choosing a tab agree.
  useSelect({
    isOpen: isOpen && hasMoreButton,
    viewRef: listAnchor,
    options: tabs.map((tab, index) => ({
      value: String(index),
      label: tab.label,
      disabled: traits.richTabs && tab.state === TabState.Disabled,
    })),
    value: [String(selected)],
    size: SelectSize.Medium,
    variant: SelectVariant.Primary,
    multiselect: false,
    // Option values are tab indices as strings, so they are converted back.
    onChange: ([index]) => onChange(Number(index)),
    onClose: () => setIsOpen(false),
  });

  return (
    <View
      role="navigation"
      aria-label={label}
      style={[styles.bar, { backgroundColor: colors.backgroundPrimary, borderBottomColor: colors.borderSecondary }]}
    >
      <View>{leftSlot}</View>
      <ScrollView
        ref={scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          scrollOffset.current = nativeEvent.contentOffset.x;
        }}
        onLayout={({ nativeEvent }) => setVisibleWidth(nativeEvent.layout.width)}
        style={styles.scrollView}
        contentContainerStyle={styles.scrolled}
      >
        <View role="list" style={styles.row}>
          {tabs.map((tab, index) => (
            <Tab
              // Stretching changes the width of every tab, so they are remounted to be measured again.
              key={`${index}-${stretched ? 'stretched' : 'condensed'}`}
              label={tab.label}
              href={tab.href}
              iconName={tab.iconName}
              showOnlyIcon={tab.showOnlyIcon}
              state={tab.state}
              size={size}
              stretched={stretched}
              selected={index === selected}
              onPress={() => onChange(index)}
              onLayout={({ nativeEvent: { layout } }) =>
                setWidths((current) => ({ ...current, [index]: layout.width }))
              }
            />
          ))}
          <Animated.View
            aria-hidden
            style={[
              styles.marker,
              {
                backgroundColor: colors.interactivePrimary,
                width: marker.width,
                transform: [{ translateX: marker.x }],
                transitionProperty: ['transform', 'width'],
                transitionDuration: animations.fadeDuration,
                transitionTimingFunction: 'ease-in-out',
              },
            ]}
          />
        </View>
      </ScrollView>
      {!fillsRow && (
        <View style={traits.richTabs && styles.more}>
          {hasMoreButton && <MoreButton size={size} isOpen={isOpen} onPress={() => setIsOpen((current) => !current)} />}
        </View>
      )}
      <View ref={listAnchor} collapsable={false} style={styles.listAnchor} />
    </View>
  );
}

/**
 * Returns 0 for an empty list, which puts the first tab at the left edge.
 */
const sumWidths = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/**
 * `more` has a fixed width and is kept even without a button, so showing the button doesn't narrow
 * the scroll area whose width decides about it.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', width: '100%', overflow: 'hidden', borderBottomWidth: 1 },
  scrollView: { flexGrow: 1, flexShrink: 1 },
  scrolled: { flexGrow: 1 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  marker: { position: 'absolute', left: 0, bottom: 0, height: 2, borderTopLeftRadius: 2, borderTopRightRadius: 2 },
  more: { width: 48, alignItems: 'center' },
  listAnchor: { position: 'absolute', right: 0, bottom: 0, width: 220 },
});
