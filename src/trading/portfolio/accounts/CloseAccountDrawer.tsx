/*
 * Nothing here closes an account: the sheet hands the user over to an email that names the
 * account. A press or the Enter key on the address runs the same handler, which reports the
 * account to the parent and then opens the mailto URL. Closing the sheet is left to the parent
 * through `onPress`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  getKeyPressProps,
  GridBasis,
  Icon,
  IconName,
  Illustration,
  IllustrationName,
  Text,
  TextWeight,
  useLocale,
} from '~/design-system';
import { openUrl } from '~/platform/opener';
import { buildMailtoUrl } from '../../screen-kit/getContactUrl';

type Props = {
  accountID: string;
  /** Email address of customer support. */
  mail: string;
  /** Called when the close button is pressed. */
  onPress: () => void;
  onMailPressCallback: (account: { accountID: string }) => void;
};

/**
 * Subject and body are encoded because a raw space or ampersand could break or cut off the query.
 * Account ID 7 gives the body `Account%20ID%3A%207`. The URL from `buildMailtoUrl` must not
 * contain a query yet, as this one starts with `?`.
 */
const buildCloseAccountMailUrl = (mail: string, accountID: string) =>
  `${buildMailtoUrl(mail)}?subject=${encodeURIComponent('Account Closure')}&body=${encodeURIComponent(`Account ID: ${accountID}`)}`;

/** Explains how to close an account. Pressing the email address opens a prefilled email to customer support. */
export function CloseAccountDrawer({ accountID, mail, onPress, onMailPressCallback }: Props) {
  const { lang } = useLocale();
  const openMail = () => {
    // Runs before the URL is opened, so the parent hears of the press even if opening fails.
    onMailPressCallback({ accountID });
    void openUrl(buildCloseAccountMailUrl(mail, accountID));
  };
  return (
    <View style={styles.sheet}>
      <View style={styles.illustration}>
        <Illustration name={IllustrationName.Headphones} width={200} height={200} />
      </View>
      {/* Some translations already end with a colon. */}
      <Text weight={TextWeight.Bold}>{lang('close_account_prompt').replace(/([^:：])$/, '$1:')}</Text>
      <Pressable {...getKeyPressProps('Enter', openMail)} role="link" onPress={openMail} style={styles.mail}>
        <Text>{mail}</Text>
        <Icon name={IconName.Email} size={20} />
      </Pressable>
      <Divider />
      <Button
        title={lang('close').toUpperCase()}
        type={ButtonType.Primary}
        size={ButtonSize.Large}
        stretch={false}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * The mail row is at least 44 high to be easy to tap. Its negative margins let it reach 10 into
 * the space above and below, so the extra height doesn't widen the visible gaps.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, gap: 2 * GridBasis, padding: 2 * GridBasis },
  illustration: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mail: {
    minHeight: 44,
    marginVertical: -10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
