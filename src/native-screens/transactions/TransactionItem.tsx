/*
 * Draws one transaction of the list with the row component that `getTransactionComponent` picks, a
 * chevron and, if needed, a note about the FIFO requirement. The same content goes into a
 * `Pressable` if the transaction has a details type, and into a plain `View` otherwise. A press
 * hands that type and the transaction's ID to the parent.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, IconName, Text, TextSize, TextVariant, useLocale, useTheme } from '~/design-system/older';
import { type NativeTransactionDetailsActionType } from '../enumerations';
import { type LocalizedTransaction } from './localizeTransaction';
import { getTransactionComponent } from './getTransactionComponent';

type Props = {
  item: LocalizedTransaction;
  /**
   * Should be the same function in each render of the parent, because `memo` compares props by
   * identity and a new function would render the row again.
   */
  onPress: (type: NativeTransactionDetailsActionType, transactionID: string) => void;
};

/**
 * Row that opens the details of a fill or of daily financing. Memoised manually, because the list is refetched every
 * few seconds, and unchanged transactions keep their identity.
 */
export const TransactionItem = memo(function TransactionItem({ item, onPress }: Props) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  const { TransactionComponent, detailsActionType } = getTransactionComponent(item);
  // Rows without details still contain the chevron, but in a transparent colour, so that it takes
  // up the same width and the amounts stay aligned between rows.
  const content = (
    <>
      <View style={styles.row}>
        <TransactionComponent transaction={item} />
        <View style={styles.chevron}>
          <Icon
            name={IconName.ChevronUp}
            size={20}
            color={detailsActionType ? colors.fontSecondary : colors.transparent}
          />
        </View>
      </View>
      {item.isAgainstFifoRequirement && (
        <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.note}>
          {lang('fifo_requirement_message')}
        </Text>
      )}
    </>
  );
  if (!detailsActionType) return <View>{content}</View>;
  return (
    <Pressable
      role="button"
      android_ripple={{}}
      onPress={() => onPress(detailsActionType, item.id)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {content}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingLeft: 8, paddingRight: 4 },
  pressed: { opacity: 0.85 },
  chevron: { transform: [{ rotate: '90deg' }] },
  note: { paddingLeft: 8, paddingBottom: 12 },
});
