import { FlashList } from '@shopify/flash-list';
import { Platform, StyleSheet, View } from 'react-native';
import { type ThemeDefinition } from '~/design-system';
import {
  ContentColumn,
  Dropdown,
  DropdownPosition,
  IconName,
  tabOrderListProps,
  tabOrderRowProps,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system/older';
import { getAccountDivision } from '../engine/getAccountDivision';
import { Division, type NativeTransactionDetailsActionType } from '../enumerations';
import { TransactionsSortOrder } from './compareByProperty';
import { type LocalizedTransaction } from './localizeTransaction';
import { TransactionsMoreMenu } from './TransactionsMoreMenu';
import { ReverseSortOrderButton } from './ReverseSortOrderButton';
import { TransactionItem } from './TransactionItem';
import { useSortDropdown } from './useSortDropdown';

type Props = {
  data: readonly LocalizedTransaction[];
  accountID: string;
  theme: Pick<ThemeDefinition, 'colors'>;
  /** Kept free below the last row. */
  bottomPadding?: number;
  onOpenTransaction: (type: NativeTransactionDetailsActionType, transactionID: string) => void;
  onOpenTransactionHistory: () => void;
};

/** The transactions in the order that the user chooses, the newest first to begin with. */
export function ListLayout({
  data,
  accountID,
  theme,
  bottomPadding = 0,
  onOpenTransaction,
  onOpenTransactionHistory,
}: Props) {
  const { colors } = theme;
  const { lang } = useLocale();
  const inset = useContentColumnInset();
  const sort = useSortDropdown(data, TransactionsSortOrder.Descending, 'id', theme);
  const items = data.length > 0 ? [topSpacer, ...sort.sortedData] : [];
  return (
    <View style={styles.fill}>
      <View style={styles.bar}>
        <ContentColumn>
          <View style={styles.ends}>
            <View style={styles.group}>
              <Dropdown
                dropdownItems={sort.sortDropdownItems}
                onSelection={sort.onSortSelection}
                showSelectedItemLabel
                buttonTextFormat={sort.sortButtonTextFormat}
                closeOnSelect
                showIconAsSuffix
                showDivider
                highlightHovered
                showDropdownShadow
                footerText={lang('sort_transaction_dropdown_footer_message')}
                dropdownPosition={DropdownPosition.Bottom}
                dropdownBorderStyle="none"
                dropdownStyle={`min-width: 270px; background-color: ${colors.colorPrimary};`}
                dropdownIcon={IconName.ChevronDown}
                dropdownIconSize={26}
                dropdownIconColor={colors.fontPrimary}
                buttonStyle={`padding: 0 6px 0 10px; border: 1px solid ${colors.backgroundTertiary}; border-radius: 4px; background-color: ${colors.backgroundSecondary};`}
                buttonTextStyle={`font-size: 14px; color: ${colors.fontPrimary};`}
              />
              <ReverseSortOrderButton sortOrder={sort.sortOrder} onPress={sort.toggleSortOrder} />
            </View>
            {getAccountDivision(accountID) !== Division.KJ && (
              <View style={styles.more}>
                <TransactionsMoreMenu onOpenTransactionHistory={onOpenTransactionHistory} />
              </View>
            )}
          </View>
        </ContentColumn>
      </View>
      <View {...tabOrderListProps} style={styles.fill}>
        <FlashList
          // Another order begins at its top.
          key={`${sort.sortType} ${sort.sortOrder}`}
          data={items}
          // Otherwise rows that move keep their former place.
          extraData={items}
          keyExtractor={({ id }) => id}
          getItemType={(item) => (item === topSpacer ? 'space' : 'row')}
          renderItem={({ item, index }) =>
            item === topSpacer ? (
              <View style={styles.top} />
            ) : (
              <View {...tabOrderRowProps}>
                {index > 1 && <Separator />}
                <TransactionItem item={item} onPress={onOpenTransaction} />
              </View>
            )
          }
          ListEmptyComponent={TransactionsEmptyState}
          contentContainerStyle={{ paddingHorizontal: inset, paddingBottom: bottomPadding }}
          drawDistance={DRAW_DISTANCE}
        />
      </View>
    </View>
  );
}

function TransactionsEmptyState() {
  const { lang } = useLocale();
  return (
    <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center} style={styles.empty}>
      {lang('no_transactions')}
    </Text>
  );
}

function Separator() {
  const { colors } = useTheme();
  return <View style={{ height: 1, backgroundColor: colors.borderSecondary }} />;
}

/**
 * The list holds its first visible item in place when rows come in above it. At the top that is this space, not a row:
 * so whoever is there sees what is new.
 */
const topSpacer = { id: 'top' } as LocalizedTransaction;

/** Rows so far beyond the screen are drawn ahead, in pixels, so that a fast scroll shows no blank ones. */
const DRAW_DISTANCE = 1500;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // On Android the open lists lie above the rows by their elevation.
  bar: { paddingTop: 10, paddingHorizontal: 4, ...(Platform.OS !== 'android' && { zIndex: 1 }) },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  top: { height: 4 },
  empty: { paddingTop: 60, paddingHorizontal: 16 },
  // Makes up for the margin that an icon button has above it.
  more: { paddingTop: 10 },
  group: { flexDirection: 'row', flexShrink: 1 },
});
