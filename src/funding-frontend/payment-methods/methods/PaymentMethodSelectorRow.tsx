/*
 * Renders one payment method as an icon, a name with an optional badge, and details about time,
 * restrictions and extra information. On small screens the details stand under the name as one
 * text, and on larger ones they form a right-aligned stack beside it. The elements for time and
 * restrictions are built once and placed in whichever layout applies.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextTransform, TextVariant, TextWeight } from '~/design-system/funding';
import { Badge, BadgeType, useResponsive } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { PaymentMethodIcon } from './PaymentMethodIcon';
import { type MethodIconName } from './TransferMethodConfig';

export const testIds = {
  container: 'paymentMethodSelectorRow',
  name: 'paymentMethodName',
  restrictions: 'restrictions',
  processingTime: 'processingTime',
};

export type PaymentMethodSelectorRowProps = {
  icon: MethodIconName;
  label: string;
  /**
   * Shown as passed, with capitals added by styling. Undefined leaves it out.
   */
  processingTime?: string;
  /**
   * Adds a fixed, localised note. The restrictions themselves aren't listed.
   */
  restrictions?: boolean;
  recommended?: boolean;
  /** Usually a fee. */
  additionalInfo?: string;
  /** Whether Braintree and Nuvei are both available. If so, `suffix` is added to the label. */
  isBraintreeAndNuvei?: boolean;
  /**
   * Has no effect unless `isBraintreeAndNuvei` is true.
   */
  suffix?: string;
  /** Whether the row is in the select's field, which has space for only two lines of details. */
  header?: boolean;
};

/** Payment method row with processing time and fee. */
export function PaymentMethodSelectorRow({
  icon,
  label,
  processingTime,
  restrictions = false,
  recommended = false,
  additionalInfo,
  isBraintreeAndNuvei = false,
  suffix,
  header = false,
}: PaymentMethodSelectorRowProps) {
  const { lang } = useLocale();
  // Decides the layout. The two blocks of details below test it in opposite ways, so at most one
  // of them appears.
  const { isSmallOrLess } = useResponsive();
  // Either an element or `false`, which React renders as nothing, so the value can be placed in
  // the layouts without another check.
  const time = processingTime !== undefined && (
    <Text
      testID={testIds.processingTime}
      size={TextSize.size10}
      weight={TextWeight.Medium}
      variant={TextVariant.Secondary}
      transform={TextTransform.Uppercase}
    >
      {processingTime}
    </Text>
  );
  // In the small layout this is nested in another `Text`, where React Native lets it flow inline.
  // In the stack it gets a line of its own.
  const restrictionsNote = restrictions && (
    <Text
      testID={testIds.restrictions}
      size={TextSize.size10}
      weight={TextWeight.Light}
      variant={TextVariant.Secondary}
    >
      {lang(commonMessages.restrictions)}
    </Text>
  );
  // Without details, neither layout adds its container, so no empty text or stack takes up space
  // next to the name. An empty `additionalInfo` counts as missing.
  const hasDetails = !!time || !!restrictionsNote || !!additionalInfo;
  // For example, a small row with the time `1 day`, restrictions and the information `Fee` shows
  // `1 DAY`, a space, the restrictions note and then ` - Fee`. In the field this is cut after two
  // lines, while in the list it wraps freely.
  return (
    <View testID={testIds.container} style={[styles.row, header && styles.header]}>
      <PaymentMethodIcon icon={icon} />
      <View style={[styles.texts, !isSmallOrLess && styles.sideBySide]}>
        <View style={styles.name}>
          <Text
            testID={testIds.name}
            size={TextSize.size14}
            weight={TextWeight.Bold}
            numberOfLines={1}
            style={styles.label}
          >
            {isBraintreeAndNuvei && suffix ? `${label} ${suffix}` : label}
          </Text>
          {recommended && <Badge label={lang(commonMessages.recommended).toUpperCase()} type={BadgeType.Green} />}
        </View>
        {hasDetails && isSmallOrLess && (
          // Rendered as a single `Text`, so that a long fee can wrap.
          <Text size={TextSize.size10} variant={TextVariant.Secondary} numberOfLines={header ? 2 : undefined}>
            {time}
            {time && restrictionsNote && ' '}
            {restrictionsNote}
            {!!additionalInfo && (
              <Text
                testID={testIds.restrictions}
                size={TextSize.size10}
                variant={TextVariant.Secondary}
              >{` - ${additionalInfo}`}</Text>
            )}
          </Text>
        )}
        {hasDetails && !isSmallOrLess && (
          <View style={styles.stack}>
            {time}
            {restrictionsNote}
            {!!additionalInfo && (
              <Text
                testID={testIds.restrictions}
                size={TextSize.size11}
                variant={TextVariant.Secondary}
                numberOfLines={1}
                style={styles.label}
              >
                {additionalInfo}
              </Text>
            )}
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `paddingRight` takes precedence over `paddingHorizontal`, so `header` reduces only the right
 * side, from 2 to half a `GridBasis`. `flexShrink` on the name and label lets a long name be cut
 * to its single line instead of pushing the badge out of the row.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 2 * GridBasis },
  header: { paddingRight: GridBasis / 2 },
  texts: { flex: 1 },
  sideBySide: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: GridBasis },
  name: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, flexShrink: 1 },
  label: { flexShrink: 1 },
  stack: { alignItems: 'flex-end', flexShrink: 1 },
});
