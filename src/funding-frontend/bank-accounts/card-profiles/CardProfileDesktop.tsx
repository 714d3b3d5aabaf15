/*
 * Offers two ways to go on with a card scan: a QR code that holds the address of the card page for
 * another device, and a button that leaves the next step to the host through `onPress`. Keeps no
 * state of its own; the address comes from the settings.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Color,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { useSettings } from '../../core/settings/SettingsProvider';
import { QrCode } from '../../ui-kit/tools/QrCode';
import { CardProfileDesktopMessages as messages } from './cardScanMessages';

/** Lets the user continue the scan on their phone, which has a better camera. */
export function CardProfileDesktop({ onPress }: { onPress: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // The query is simply appended, so `cardProfilesURL` must not contain a query or fragment
  // itself. For a page at `/cards` the code holds `/cards?qrCode=QRCode`.
  const address = `${useSettings().cardProfilesURL}?qrCode=QRCode`;
  return (
    <View style={styles.view}>
      <Text size={TextSize.size18} weight={TextWeight.SemiBold} align={TextAlign.Center}>
        {lang(messages.cardProfileDesktopHeader)}
      </Text>
      <Text size={TextSize.size14} align={TextAlign.Center}>
        {lang(messages.cardProfileDesktopLabel)}
      </Text>
      <View style={[styles.frame, { borderColor: colors.borderPrimary }]}>
        <QrCode text={address} size={120} aria-label={lang(messages.cardProfileDesktopLabel)} />
      </View>
      <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(messages.cardProfileDesktopOr)}
      </Text>
      <View>
        <Button
          fit
          type={ButtonType.Tertiary}
          size={ButtonSize.Medium}
          title={lang(messages.cardProfileDesktopButton)}
          onPress={onPress}
        />
      </View>
    </View>
  );
}

/**
 * The frame uses a fixed white instead of a theme color, because QR codes need a light margin to
 * be readable.
 */
const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 1.5 * GridBasis },
  frame: { padding: GridBasis, borderWidth: 1, borderRadius: 4, backgroundColor: Color.white },
});
