import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { useDeveloperMenu } from '../../data/developerMenu/useDeveloperMenu';

/** The user's name and email address. For staff, five quick taps on the email address open the developer menu. */
export function AccountsListHeader() {
  const { data: user } = useUserExtendedQuery();
  const { handleEmailTap } = useDeveloperMenu();
  return (
    <View style={styles.header}>
      <Text role="heading" aria-level={1} size={TextSize.size16} weight={TextWeight.Bold}>
        {user?.name?.trim() || 'No name'}
      </Text>
      {/* Hidden from the keyboard and screen readers, because for most users this is plain text. */}
      <Pressable accessible={false} tabIndex={-1} onPress={handleEmailTap} style={styles.email}>
        <Text size={TextSize.size14} variant={TextVariant.Secondary}>
          {user?.email?.trim() || 'No email'}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: GridBasis / 2, paddingVertical: 2 * GridBasis },
  email: { alignSelf: 'flex-start', cursor: 'auto' },
});
