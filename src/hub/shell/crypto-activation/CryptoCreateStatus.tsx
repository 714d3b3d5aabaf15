/*
 * Shows a spinner while the crypto account is being created and a success icon afterwards.
 * `completed` switches both the icon and the texts. The live region stays mounted across that
 * switch, and its changed message tells screen reader users that the wait is over.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  Spinner,
  SpinnerSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  useTheme,
} from '~/design-system/hub';
import { LiveRegion } from '~/platform/LiveRegion';
import { hubMessages } from '../../translations';

const creatingMessages = { title: hubMessages.pleaseWait, body: hubMessages.requestBeingProcess };
const done = { title: hubMessages.cryptoAccountCreateSuccess, body: hubMessages.cryptoAccountCreateCompleted };

export function CryptoCreateStatus({ completed }: { completed: boolean }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { title, body } = completed ? done : creatingMessages;
  // Title and body are joined into one message, so that they are announced together.
  return (
    <LiveRegion message={[title, body].map((text) => lang(text)).join(' ')} style={styles.column}>
      {completed ? (
        <Icon name={IconName.AlertSuccess} size={64} color={colors.interactiveSuccess} />
      ) : (
        <Spinner size={SpinnerSize.Large} />
      )}
      <View style={styles.texts}>
        <Text size={TextSize.size12} align={TextAlign.Center}>
          {lang(title)}
        </Text>
        <Text size={TextSize.size12} align={TextAlign.Center} variant={TextVariant.Secondary}>
          {lang(body)}
        </Text>
      </View>
    </LiveRegion>
  );
}

/**
 * The fixed height keeps the layout still when the spinner is replaced by the icon, although the
 * two can differ in size.
 */
const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 168,
    paddingTop: 5 * GridBasis,
    paddingBottom: 3 * GridBasis,
    paddingHorizontal: GridBasis,
  },
  texts: { marginTop: 2 * GridBasis },
});
