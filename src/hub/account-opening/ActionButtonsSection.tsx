/*
 * Cancel and create buttons at the end of the account form. The parent decides when creating is
 * possible and handles both presses.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, useTheme } from '~/design-system/hub';
import { hubMessages } from '../translations';

const { cancel, create } = hubMessages;

type Props = { onClose: () => void; onCreateAccount: () => void; isCreateAccountDisabled: boolean };

export function ActionButtonsSection({ onClose, onCreateAccount, isCreateAccountDisabled }: Props) {
  const { lang } = useLocale();
  // The buttons wrap onto two lines if the row is too narrow for their labels.
  const half = { flexGrow: 1, flexBasis: 130 * useTheme().zone.fontScale };
  // With a font scale of 1.5, each half asks for 130 * 1.5 = 195, so the row wraps below 195 + 16
  // + 195 = 406. Because of `flexGrow`, the buttons then fill a line each.
  return (
    <View style={styles.row}>
      <View style={half}>
        <Button type={ButtonType.Secondary} size={ButtonSize.Large} title={lang(cancel)} onPress={onClose} />
      </View>
      <View style={half}>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang(create)}
          disabled={isCreateAccountDisabled}
          onPress={onCreateAccount}
        />
      </View>
    </View>
  );
}

/**
 * The automatic top margin moves the row to the bottom if a column container has height to spare.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginTop: 'auto' },
});
