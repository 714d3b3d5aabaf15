/*
 * Draws a centered notice with an alert icon, a heading and an explanation. The type picks only
 * the heading; the explanation is the same for deposits and withdrawals.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { message } from '../../translations';

/**
 * The values, not the upper-case keys, are what the type allows and what titles is indexed by.
 */
export const IRAFundingViewType = { DEPOSIT: 'deposit', WITHDRAW: 'withdraw' } as const;
export type IRAFundingViewType = (typeof IRAFundingViewType)[keyof typeof IRAFundingViewType];

/**
 * Needs one entry for each value of IRAFundingViewType: 'withdraw', for example, selects
 * ira.withdrawalLimited.
 */
const titles = { deposit: message('ira.depositLimited'), withdraw: message('ira.withdrawalLimited') };

/** Explains that retirement accounts are funded in other ways. */
export function IRAFundingView({ type }: { type: IRAFundingViewType }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={styles.column}>
      <View style={[styles.sign, { backgroundColor: colors.backgroundAlertSupport }]}>
        <Icon name={IconName.AlertError} size={48} color={colors.fontAlertOnSupport} />
      </View>
      <Text
        role="heading"
        aria-level={2}
        size={TextSize.size24}
        weight={TextWeight.Bold}
        variant={TextVariant.Alert}
        align={TextAlign.Center}
      >
        {lang(titles[type])}
      </Text>
      <Text variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(message('ira.fundingIRAMessage'))}
      </Text>
    </View>
  );
}

/**
 * Colors are absent here because they come from the theme during rendering. The 48-pixel icon is
 * centered in the 60-pixel square, which leaves 6 on each side.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 2 * GridBasis, padding: 3 * GridBasis },
  sign: { width: 60, height: 60, borderRadius: GridBasis, alignItems: 'center', justifyContent: 'center' },
});
