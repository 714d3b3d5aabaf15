/*
 * Heading parts of the account form. The title comes from a hook that picks the live or demo
 * wording for the current app environment; the button that opens the form uses the same hook, so
 * both show the same words.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextSize, TextWeight, useTheme } from '~/design-system/hub';
import { hubMessages } from '../translations';
import { useAppEnv } from '../shell/core/bootstrap/HalvixProvider';

const titles = { live: hubMessages.action.addNewAccount, demo: hubMessages.action.addNewDemoAccount };
const { information } = hubMessages;

/**
 * Calls two hooks itself, so components must call it unconditionally on every render. `appEnv` is
 * used as the key into `titles`, so a further environment would need its own title there.
 */
export const useAddAccountTitle = () => useLocale().lang(titles[useAppEnv().appEnv]);

/** Form heading with a button that opens the information panel. */
export function AccountHeaderSection({ showInfo }: { showInfo: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={styles.header}>
      <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Bold}>
        {useAddAccountTitle()}
      </Text>
      <Pressable role="button" aria-label={lang(information)} hitSlop={12} onPress={showInfo}>
        <Icon name={IconName.Info} size={22} color={colors.fontDisabled} />
      </Pressable>
    </View>
  );
}

export function Separator() {
  const { colors } = useTheme();
  return <View style={[styles.separator, { borderBottomColor: colors.borderPrimary }]} />;
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, marginBottom: 3 * GridBasis },
  separator: { borderBottomWidth: 1, marginBottom: 2 * GridBasis },
});
