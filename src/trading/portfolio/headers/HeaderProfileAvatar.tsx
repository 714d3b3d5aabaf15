import { DrawerActions, useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  Spinner,
  SpinnerSize,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { getInitials } from '../../data/formatting/names';

const touchArea = { left: 10, top: 10, bottom: 10, right: 20 };

/** The user's initials with the fund of the selected account. A press opens the accounts. */
export function HeaderProfileAvatar() {
  const navigation = useNavigation();
  const { colors } = useTheme();
  const { lang } = useLocale();
  const { fund } = useAccount();
  const { data: user } = useUserExtendedQuery();
  const initials = getInitials(user?.name || user?.email);
  return (
    <Pressable
      role="button"
      aria-label={lang('accounts')}
      hitSlop={touchArea}
      style={styles.avatar}
      onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
    >
      <View style={[styles.circle, { borderColor: colors.interactiveSecondary }]}>
        {initials ? <Text size={TextSize.size16}>{initials}</Text> : <Spinner size={SpinnerSize.Small} />}
      </View>
      {!!fund && (
        <View style={[styles.fund, { backgroundColor: colors.backgroundSuccessSupport }]}>
          <Text
            size={TextSize.size10}
            weight={TextWeight.Bold}
            variant={TextVariant.SuccessOnSupport}
            transform={TextTransform.Uppercase}
            numberOfLines={1}
            ellipsizeMode="clip"
          >
            {fund}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  avatar: { alignSelf: 'center' },
  circle: {
    width: 36,
    height: 36,
    borderRadius: 20,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  fund: { position: 'absolute', top: -6, left: 17, borderRadius: 2, padding: 2, justifyContent: 'center' },
});
