/*
 * Renders a themed panel of short statements about instant deposits, each marked with a success
 * icon by a small row component. The container translates the messages and hands the finished text
 * to the rows. It doesn't read its own props: they pass unchanged to the explainer at the bottom
 * of the panel.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { message } from '../../translations';
import { AchAdvanceExplainer } from './AchAdvanceExplainer';

export type AchAdvanceProps = {
  /** Maximum total of the instant credits for all deposits in progress. */
  instantAchCreditAllowance: number;
  currency: string;
};

/** Lists the benefits of an instant deposit. */
export function AchAdvanceInfoContainer(props: AchAdvanceProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View testID="achBankInfoContainer" style={[styles.panel, { backgroundColor: colors.backgroundSecondary }]}>
      <Text role="heading" aria-level={3} weight={TextWeight.Medium}>
        {lang(message('achInfoContainer.header'))}
      </Text>
      <AchAdvanceInfoRow message={lang(message('achInfoContainer.accessInfo'))} />
      <Text size={TextSize.size12} variant={TextVariant.Secondary} style={styles.detail}>
        {lang(message('achInfoContainer.accessInfoDetails'))}
      </Text>
      <AchAdvanceInfoRow message={lang(message('achInfoContainer.EVerifiedOnly'))} />
      <AchAdvanceInfoRow message={lang(message('achInfoContainer.noFees'))} />
      <AchAdvanceExplainer {...props} />
    </View>
  );
}

/**
 * Takes text that is already translated. The prop is renamed to `text`, because it would otherwise
 * shadow the imported `message` function inside this component.
 */
export function AchAdvanceInfoRow({ message: text }: { message: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <Icon name={IconName.AlertSuccess} size={IconSize.Medium} color={colors.interactiveSuccess} />
      <Text size={TextSize.size14} weight={TextWeight.Medium}>
        {text}
      </Text>
    </View>
  );
}

/**
 * `paddingBottom` overrides `padding` for the bottom edge. The background colour isn't set here,
 * because it comes from the theme at render time.
 */
const styles = StyleSheet.create({
  panel: { padding: 2 * GridBasis, paddingBottom: 3 * GridBasis, borderRadius: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginTop: 2 * GridBasis },
  detail: { marginTop: GridBasis, marginLeft: 4 * GridBasis },
});
