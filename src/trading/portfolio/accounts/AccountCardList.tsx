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
  const [inView, setInView] = useState<ReadonlySet<string>>(new Set());
  // The list refuses another function than its first.
  const [report] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<SelectedUserAccount>[] }) => {
    setInView(new Set(viewableItems.map(({ key }) => key)));
  });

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
  const above = useRef<{ notices?: number; offers?: number }>({});
  const [moves, setMoves] = useState(0);
  const tell = (part: keyof typeof above.current, height: number) => {
    const former = above.current[part];
    above.current[part] = height;
    if (former !== undefined && former !== height) setMoves((count) => count + 1);
  };

  return (
    <View style={styles.area} onLayout={({ nativeEvent }) => tell('notices', nativeEvent.layout.y)}>
      <FlatList
        ref={list}
        role="radiogroup"
        aria-label={lang('accounts')}
        style={styles.list}
        data={accounts}
        keyExtractor={getAccountKey}
        renderItem={({ item }) => (
          <AccountProvider account={item}>
            <AccountListCard isInView={inView.has(getAccountKey(item))} closeDrawer={closeDrawer} />
          </AccountProvider>
        )}
        extraData={inView}
        ListHeaderComponent={
          fund === Fund.LIVE ? (
            <MarketingOffers onHeight={(offers) => tell('offers', offers)}>
              {components?.HalvixMarketingManager}
            </MarketingOffers>
          ) : undefined
        }
        ItemSeparatorComponent={CardGap}
        // Nobody has so many accounts that drawing them all would take long.
        initialNumToRender={20}
        viewabilityConfig={viewabilityConfig}
        onViewableItemsChanged={report}
        showsVerticalScrollIndicator={false}
      />
      {moves > 0 && <DoubleTapCover key={moves} />}
    </View>
  );
}

/** What stands above the cards keeps clear of them; often there is nothing. */
function MarketingOffers({ onHeight, children }: { onHeight: (height: number) => void; children: ReactNode }) {
  const [areShown, setAreShown] = useState(false);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        setAreShown(nativeEvent.layout.height > 0);
        onHeight(nativeEvent.layout.height);
      }}
      style={areShown && { marginBottom: GridBasis }}
    >
      {children}
    </View>
  );
}

const CardGap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ area: { flex: 1 }, list: { flex: 1 }, gap: { height: GridBasis } });
