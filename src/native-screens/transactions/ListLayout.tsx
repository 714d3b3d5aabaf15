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
  /** Space below the last row, in pixels. */
  bottomPadding?: number;
  onOpenTransaction: (type: NativeTransactionDetailsActionType, transactionID: string) => void;
  onOpenTransactionHistory: () => void;
};

/** Transaction list with sort controls. Initially shows the newest transaction first. */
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
          // Remounts the list after its sort order has changed, so that it starts at the top again.
          key={`${sort.sortType} ${sort.sortOrder}`}
          data={items}
          // Re-renders rows whose index has changed. Otherwise the separator below a new row would be missing.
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
 * When rows are added, the list keeps its first visible item in place. At the top, that is this spacer instead of a
 * row, so new rows become visible.
 */
const topSpacer = { id: 'top' } as LocalizedTransaction;

/**
 * Distance beyond the visible area in which rows are rendered in advance, in pixels. Prevents blank rows during fast
 * scrolling.
 */
const DRAW_DISTANCE = 1500;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // In browsers, renders open dropdowns in front of the rows. Phones don't need this, because their dropdowns open in a
  // separate window.
  bar: { paddingTop: 10, paddingHorizontal: 4, ...(Platform.OS !== 'android' && { zIndex: 1 }) },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  top: { height: 4 },
  empty: { paddingTop: 60, paddingHorizontal: 16 },
  // Compensates for the negative margin above an icon button.
  more: { paddingTop: 10 },
  group: { flexDirection: 'row', flexShrink: 1 },
});
