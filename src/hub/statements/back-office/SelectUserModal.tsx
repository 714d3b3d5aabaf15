/*
 * Lists the users it is given and reports which one was picked. The selection is local state that
 * starts out empty, which keeps the continue button disabled until a user is pressed. Continuing
 * reports the index and then closes the dialog, whereas cancelling only closes it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { UserItemWithInfoList } from '~/page-kit';
import { hubMessages } from '../../translations';

export type SelectUserModalProps = {
  users: readonly { email: string; username: string }[];
  /** Called with false to close the dialog. */
  setShowModal: (isShown: boolean) => void;
  /**
   * Receives a position in `users` rather than a user ID, so the caller has to look it up in the
   * same array, in the same order.
   */
  onSubmit: (index: number) => void;
};

/** Dialog content for selecting a user if several have the same email address. */
export function SelectUserModal({ users, setShowModal, onSubmit }: SelectUserModalProps) {
  const { lang } = useLocale();
  const { colors, zone } = useTheme();
  // Takes 550 at most, and on narrower layouts leaves 4 * GridBasis of the width free around the
  // panel.
  const width = Math.min(550, zone.layout.width - 4 * GridBasis);
  const [selected, setSelected] = useState<number>();
  const title = lang(hubMessages.statementsFeadmin.selectUser);
  const submit = () => {
    // Compares with undefined, because the first user has index 0, which a check such as
    // `!selected` would reject.
    if (selected === undefined) return;
    // Runs before closing, so that the caller gets the index while the dialog is still shown.
    onSubmit(selected);
    setShowModal(false);
  };
  return (
    <View style={[styles.panel, { width, backgroundColor: colors.backgroundPrimary }]}>
      <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.Bold}>
        {title}
      </Text>
      <Text variant={TextVariant.Secondary}>{lang(hubMessages.statementsFeadmin.moreThanOneUser)}</Text>
      <Text size={TextSize.size14} weight={TextWeight.Bold}>
        {title}
      </Text>
      <UserItemWithInfoList users={users} selectedUserIndex={selected} onPress={setSelected} />
      <View style={styles.buttons}>
        <Button
          fit
          type={ButtonType.Secondary}
          size={ButtonSize.Large}
          title={lang(hubMessages.cancel)}
          onPress={() => setShowModal(false)}
        />
        <Button
          fit
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang(hubMessages.continue)}
          disabled={selected === undefined}
          onPress={submit}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 2 * GridBasis, padding: 2 * GridBasis, borderRadius: GridBasis },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: GridBasis },
});
