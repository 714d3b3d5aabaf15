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
  /** What the analytics hear of a change, and as which property they get the tab's key. */
  event: string;
  property: string;
  'aria-label': string;
  /** One for each tab. */
  children: ReactNode;
};

/** The tabs of the older home screens above their pages. A press and a swipe come to the same. */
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
    // An event that is lost isn't worth a word.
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

/** Only the page in sight may read and ask for prices. What the others have read is kept. */
export function TabPage({ isFocused, children }: { isFocused: boolean; children: ReactNode }) {
  const { backgroundPrimary } = useTheme().colors;
  return <View style={{ flex: 1, backgroundColor: backgroundPrimary }}>{isFocused && children}</View>;
}

const styles = StyleSheet.create({ pages: { flex: 1, paddingTop: GridBasis } });
