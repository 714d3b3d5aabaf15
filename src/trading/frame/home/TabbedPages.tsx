import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, type IconName, Tabs, TabsSize, TabsView, useSegment, useTheme } from '~/design-system';
import { deviceInfo } from '~/platform/deviceInfo';
import { useAccount } from '../../data/account/AccountProvider';
import { isPlatformWeb } from '../../data/common/isPlatformWeb';

type Props = {
  tabs: readonly { key: string; label: string; iconName?: IconName }[];
  selected: number;
  onSelect: (index: number) => void;
  /** Analytics event sent when the user switches tabs. */
  event: string;
  /** Name of the event property that contains the new tab's key. */
  property: string;
  'aria-label': string;
  /** One page per tab. */
  children: ReactNode;
};

/** Tabs and pages for the older home screens and the spot portfolio. The user can press a tab or swipe. */
export function TabbedPages({ tabs, selected, onSelect, event, property, 'aria-label': label, children }: Props) {
  const [offset, setOffset] = useState(0);
  const { background } = useTheme().colors;
  const { track } = useSegment();
  const { isLiveAccount } = useAccount();
  const select = (index: number) => {
    if (index === selected) return;
    setOffset(0);
    onSelect(index);
    const properties = { [property]: tabs[index]?.key, isLiveAccount, platform: deviceInfo.platform };
    // Errors are ignored, because a lost analytics event doesn't affect the user.
    track({ event, properties }).catch(() => undefined);
  };
  return (
    <View style={[styles.pages, { backgroundColor: background }]}>
      <Tabs
        tabs={tabs}
        selected={selected}
        onChange={select}
        size={TabsSize.Medium}
        indicatorOffset={offset}
        variant={isPlatformWeb()}
        stretched
        aria-label={label}
      />
      <TabsView activePage={selected} onPageChange={select} onPageScroll={setOffset} shouldSkipAnimations>
        {children}
      </TabsView>
    </View>
  );
}

/**
 * Mounts its content only while the page is visible, so that hidden pages don't load data or subscribe to prices.
 * Loaded data stays cached.
 */
export function TabPage({ isFocused, children }: { isFocused: boolean; children: ReactNode }) {
  const { backgroundPrimary } = useTheme().colors;
  return <View style={{ flex: 1, backgroundColor: backgroundPrimary }}>{isFocused && children}</View>;
}

const styles = StyleSheet.create({ pages: { flex: 1, paddingTop: GridBasis } });
