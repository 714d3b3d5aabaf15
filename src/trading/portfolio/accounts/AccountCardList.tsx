import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';
import { Fund, useAppConfig } from '~/app-shell/trading-config';
import { DoubleTapCover, GridBasis, useLocale } from '~/design-system';
import { runAfter } from '~/platform/clock';
import { getAccountKey } from '../../data/account/getAccountKey';
import { AccountProvider } from '../../data/account/AccountProvider';
import { type SelectedUserAccount } from '../../data/account/UserAccount';
import { AccountListCard } from './AccountListCard';

type Props = { accounts: SelectedUserAccount[]; fund: Fund; closeDrawer?: () => void };

const viewabilityConfig = { itemVisiblePercentThreshold: 1 };
/**
 * Delay before the simulated scroll that makes the list report its visible cards, in milliseconds. By then, the list
 * has been laid out, even in a drawer that slides in.
 */
const INITIAL_SCROLL_DELAY_MS = 200;

/** List of account cards. Only the visible cards receive live values. */
export function AccountCardList({ accounts, fund, closeDrawer }: Props) {
  const { components } = useAppConfig();
  const { lang } = useLocale();
  const list = useRef<FlatList<SelectedUserAccount>>(null);
  const [visibleKeys, setVisibleKeys] = useState<ReadonlySet<string>>(new Set());
  // Created only once, because FlatList doesn't allow `onViewableItemsChanged` to change.
  const [updateVisibleKeys] = useState(
    () =>
      ({ viewableItems }: { viewableItems: ViewToken<SelectedUserAccount>[] }) => {
        setVisibleKeys(new Set(viewableItems.map(({ key }) => key)));
      },
  );

  // FlatList doesn't report visible cards until it has been scrolled, so this simulates a scroll.
  useEffect(
    () =>
      runAfter(INITIAL_SCROLL_DELAY_MS, () => {
        for (const offset of [1, 0]) list.current?.scrollToOffset({ offset, animated: false });
        list.current?.recordInteraction();
      }),
    [],
  );

  // Messages and offers above the list may load later and move the cards. In that case, the cards are briefly covered,
  // so that the user doesn't press the wrong one.
  const heightsAbove = useRef<{ notices?: number; offers?: number }>({});
  const [shiftCount, setShiftCount] = useState(0);
  const trackHeight = (part: keyof typeof heightsAbove.current, height: number) => {
    const previousHeight = heightsAbove.current[part];
    heightsAbove.current[part] = height;
    if (previousHeight !== undefined && previousHeight !== height) setShiftCount((count) => count + 1);
  };

  return (
    <View style={styles.area} onLayout={({ nativeEvent }) => trackHeight('notices', nativeEvent.layout.y)}>
      <FlatList
        ref={list}
        role="radiogroup"
        aria-label={lang('accounts')}
        style={styles.list}
        data={accounts}
        keyExtractor={getAccountKey}
        renderItem={({ item }) => (
          <AccountProvider account={item}>
            <AccountListCard isInView={visibleKeys.has(getAccountKey(item))} closeDrawer={closeDrawer} />
          </AccountProvider>
        )}
        extraData={visibleKeys}
        ListHeaderComponent={
          fund === Fund.LIVE ? (
            <MarketingOffers onHeightChange={(offers) => trackHeight('offers', offers)}>
              {components?.HalvixMarketingManager}
            </MarketingOffers>
          ) : undefined
        }
        ItemSeparatorComponent={CardGap}
        // Renders all cards immediately, because users don't have many accounts.
        initialNumToRender={20}
        viewabilityConfig={viewabilityConfig}
        onViewableItemsChanged={updateVisibleKeys}
        showsVerticalScrollIndicator={false}
      />
      {shiftCount > 0 && <DoubleTapCover key={shiftCount} />}
    </View>
  );
}

/** Container for marketing offers. Adds space below them, unless there are no offers. */
function MarketingOffers({
  onHeightChange,
  children,
}: {
  onHeightChange: (height: number) => void;
  children: ReactNode;
}) {
  const [hasOffers, setHasOffers] = useState(false);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        setHasOffers(nativeEvent.layout.height > 0);
        onHeightChange(nativeEvent.layout.height);
      }}
      style={hasOffers && { marginBottom: GridBasis }}
    >
      {children}
    </View>
  );
}

const CardGap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ area: { flex: 1 }, list: { flex: 1 }, gap: { height: GridBasis } });
