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
/** By then the list has been laid out, also in a drawer that slides in. */
const INITIAL_SCROLL_DELAY_MS = 200;

/** The cards of the accounts. Those on the screen have live figures. */
export function AccountCardList({ accounts, fund, closeDrawer }: Props) {
  const { components } = useAppConfig();
  const { lang } = useLocale();
  const list = useRef<FlatList<SelectedUserAccount>>(null);
  const [visibleKeys, setVisibleKeys] = useState<ReadonlySet<string>>(new Set());
  // The list refuses another function than its first.
  const [updateVisibleKeys] = useState(
    () =>
      ({ viewableItems }: { viewableItems: ViewToken<SelectedUserAccount>[] }) => {
        setVisibleKeys(new Set(viewableItems.map(({ key }) => key)));
      },
  );

  // A list tells which cards are on the screen only once it has been scrolled.
  useEffect(
    () =>
      runAfter(INITIAL_SCROLL_DELAY_MS, () => {
        for (const offset of [1, 0]) list.current?.scrollToOffset({ offset, animated: false });
        list.current?.recordInteraction();
      }),
    [],
  );

  // Notices and offers come late: a card must not slide under a finger that is on its way to another.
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
        // Nobody has so many accounts that drawing them all would take long.
        initialNumToRender={20}
        viewabilityConfig={viewabilityConfig}
        onViewableItemsChanged={updateVisibleKeys}
        showsVerticalScrollIndicator={false}
      />
      {shiftCount > 0 && <DoubleTapCover key={shiftCount} />}
    </View>
  );
}

/** What stands above the cards keeps clear of them; often there is nothing. */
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
