/*
 * Draws one payment method as a pressable card with its logo, title, optional texts and a badge
 * for the processing time. The card keeps no selection state: the parent passes `isActive` and
 * learns of a press through `onSelect`. Hovering changes just the background of a card that is not
 * active. The badge gets the same `isActive` and `isInstant` values, so its colors follow the
 * card.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Icon,
  IconName,
  Link,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useHover,
  useTheme,
} from '~/design-system/funding';
import { useResponsive } from '~/page-kit';
import { getPressedProps } from '~/platform/getPressedProps';
import { type TransferMethod } from '../core/accounts/TransferMethod';
import { PaymentMethodLogo } from '../payment-methods/methods/PaymentMethodIcon';

type Props = {
  title: string;
  titleSuffix?: string;
  /** Whether Braintree and Nuvei are both available. If so, `titleSuffix` is added to the title. */
  isBraintreeAndNuvei?: boolean;
  paymentMethod: TransferMethod;
  processingTime: string;
  isInstant?: boolean;
  isActive: boolean;
  disabled?: boolean;
  onSelect: () => void;
  feesMsg?: string;
  description?: string;
  /**
   * Spread into `Link` as props, so the keys must keep the names that `Link` expects.
   */
  link?: { url: string; title: string };
  /**
   * Without this callback, no info button is drawn.
   */
  infoIconOnPress?: () => void;
};

export function PaymentMethodCard({
  title,
  titleSuffix,
  isBraintreeAndNuvei = false,
  paymentMethod,
  processingTime,
  isInstant = false,
  isActive,
  disabled = false,
  onSelect,
  feesMsg,
  description,
  link,
  infoIconOnPress,
}: Props) {
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const { isSmallOrLess } = useResponsive();
  // Being active takes precedence over being hovered. The two digits appended to a color are its
  // alpha channel: `0A` is 10 of 255 (about 4 percent) and `14` is 20 of 255 (about 8 percent).
  // This works only while these theme colors are written as six hex digits, so that `#112233`
  // becomes `#1122330A`.
  const cardStyle = isActive
    ? { backgroundColor: `${colors.interactivePrimaryHover}0A`, borderColor: colors.interactivePrimary, borderWidth: 2 }
    : {
        backgroundColor: isHovered ? `${colors.interactiveTertiaryHover}14` : colors.backgroundPrimary,
        borderColor: colors.borderPrimary,
        borderWidth: 1,
      };
  // The `!!` turns an empty text into `false`, because React Native does not accept a bare string
  // inside a `View`. The info button is a `Pressable` of its own inside the card, so pressing it
  // does not select the card.
  return (
    <Pressable
      ref={hoverRef}
      role="button"
      {...getPressedProps(isActive)}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onSelect}
      style={[styles.card, cardStyle, disabled && styles.disabled]}
    >
      <View style={styles.logo}>
        <PaymentMethodLogo method={paymentMethod} />
      </View>
      <View style={styles.texts}>
        <Text size={isSmallOrLess ? TextSize.size16 : TextSize.size18} weight={TextWeight.SemiBold}>
          {isBraintreeAndNuvei && titleSuffix ? `${title} ${titleSuffix}` : title}
        </Text>
        {!!feesMsg && (
          <Text size={TextSize.size11} variant={TextVariant.Secondary}>
            {feesMsg}
          </Text>
        )}
        {!!description && (
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {description}
          </Text>
        )}
        {link && <Link {...link} />}
      </View>
      <ProcessingTimeBadge {...{ isActive, isInstant }}>{processingTime}</ProcessingTimeBadge>
      {infoIconOnPress && (
        <Pressable role="button" aria-label={title} hitSlop={12} onPress={infoIconOnPress} style={styles.info}>
          <Icon name={IconName.Info2} size={24} color={colors.iconDarkInversed} />
        </Pressable>
      )}
    </Pressable>
  );
}

function ProcessingTimeBadge({
  isActive,
  isInstant,
  children,
}: {
  isActive: boolean;
  isInstant: boolean;
  children: string;
}) {
  const { colors } = useTheme();
  // The order decides: a card that is both active and instant gets the active colors. It still
  // shows the instant icon, which depends on `isInstant` alone and takes the text color chosen
  // here.
  const getBadgeColors = () => {
    if (isActive) return { fill: colors.interactivePrimary, textColor: colors.fontLightInversed };
    if (isInstant) return { fill: colors.backgroundSuccessSupport, textColor: colors.fontSuccessOnSupport };
    return { fill: colors.fieldPrimary, textColor: colors.fontPrimary };
  };
  const { fill, textColor } = getBadgeColors();
  return (
    <View style={[styles.badge, { backgroundColor: fill }]}>
      {isInstant && <Icon name={IconName.Instant} size={14} color={textColor} />}
      <Text size={TextSize.size10} weight={TextWeight.SemiBold} style={{ color: textColor }}>
        {children}
      </Text>
    </View>
  );
}

/**
 * The badge and the info button are positioned absolutely, so they take no space in the row.
 * `overflow: 'hidden'` cuts the badge's square outer corner to the card's rounded one.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * GridBasis,
    minWidth: 260,
    minHeight: 88,
    paddingHorizontal: 2 * GridBasis,
    paddingVertical: 3 * GridBasis,
    borderRadius: GridBasis,
    overflow: 'hidden',
  },
  disabled: { opacity: 0.5 },
  logo: { width: 40, height: 40 },
  texts: { flex: 1, gap: 2 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: 18,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: GridBasis,
    borderBottomLeftRadius: GridBasis,
  },
  info: { position: 'absolute', bottom: GridBasis, right: GridBasis },
});
