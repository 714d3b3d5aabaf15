/*
 * Shows that two-factor authentication is on and offers to turn it off. The upper block tells the
 * current state, and the panel below explains the consequences, links to the risk disclosure and
 * holds the button. The component keeps no state and changes nothing itself: both presses go
 * straight to the caller's callbacks.
 */
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';

/**
 * Both callbacks are required, so any confirmation or request after a press is up to the caller.
 */
type Props = { onRiskDisclosurePress: () => void; onDisablePress: () => void; testID?: string };

export function Disable2FA({ onRiskDisclosurePress, onDisablePress, testID }: Props) {
  const { lang } = useLocale();
  // The panel's colour comes from the theme at render time, which is why it is merged in inline
  // and isn't part of the static styles.
  const { backgroundSecondary } = useTheme().colors;
  return (
    <View testID={testID} style={styles.screen}>
      <View style={styles.top}>
        <Icon name={IconName.TwoFactorAuthOff} size={100} />
        <Text
          role="heading"
          aria-level={1}
          size={TextSize.size21}
          variant={TextVariant.Info}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
        >
          {lang('two_factor_authentication_enabled')}
        </Text>
        <Text size={TextSize.size14} variant={TextVariant.Tertiary} align={TextAlign.Center}>
          {lang('disable2fa_general_info')}
        </Text>
      </View>
      <View style={[styles.panel, { backgroundColor: backgroundSecondary }]}>
        <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Medium}>
          {lang('disable_two_factor_authentication')}
        </Text>
        <Text size={TextSize.size13} variant={TextVariant.Tertiary}>
          {lang('disable2fa_message')}
        </Text>
        <Text
          role="link"
          size={TextSize.size13}
          variant={TextVariant.Info}
          weight={TextWeight.Medium}
          onPress={onRiskDisclosurePress}
        >
          {lang('disable2fa_risk_disclosure_statement')}
        </Text>
        <Button
          type={ButtonType.Secondary}
          size={ButtonSize.XLarge}
          title={lang('disable').toUpperCase()}
          onPress={onDisablePress}
        />
      </View>
    </View>
  );
}

/**
 * The screen fills its parent, and space-evenly then shares the free height before, between and
 * after the two blocks.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-evenly', padding: 2 * GridBasis },
  top: { alignItems: 'center', gap: 2 * GridBasis },
  panel: { gap: 2 * GridBasis, padding: 2 * GridBasis, borderRadius: 4 },
});
