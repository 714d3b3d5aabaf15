/*
 * Shows users as rows with a radio icon, of which at most one is selected. The position in `users`
 * is the only identity of a row: it decides which row is selected and is what a press reports. The
 * component stores no selection, so the parent has to pass the reported index back as
 * `selectedUserIndex`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding-ui-kit';

type Props = {
  users: readonly { email: string; username: string }[];
  /**
   * The index refers to the `users` array of the current render, so it can point to someone else
   * once the array is reordered.
   */
  onPress: (index: number) => void;
  /**
   * If omitted, no row is selected, since no index equals `undefined`.
   */
  selectedUserIndex?: number;
};

/** Radio group for selecting a user. */
export function UserItemWithInfoList({ users, onPress, selectedUserIndex }: Props) {
  const { colors } = useTheme();
  return (
    <View role="radiogroup" style={styles.list}>
      {users.map(({ email, username }, index) => {
        const isSelected = index === selectedUserIndex;
        // Used for both presses and the space key, so that they report the same index.
        const press = () => onPress(index);
        return (
          <Pressable
            // Users have no ID here and can share an e-mail address, so the index is the key.
            key={index}
            {...getKeyPressProps(' ', press)}
            role="radio"
            aria-checked={isSelected}
            onPress={press}
            style={[styles.row, { backgroundColor: colors.backgroundSecondary }]}
          >
            <Icon
              name={isSelected ? IconName.RadioActive : IconName.RadioInactive}
              size={IconSize.Large}
              color={isSelected ? colors.interactivePrimary : colors.interactiveSecondary}
            />
            <View style={styles.user}>
              <Text size={TextSize.size15} weight={TextWeight.Medium} numberOfLines={2}>
                {email}
              </Text>
              <Text size={TextSize.size15} variant={TextVariant.Secondary}>
                {`- ${username}`}
              </Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { maxWidth: 700, gap: GridBasis },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    padding: GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
  // Wraps the username below the e-mail address if there isn't enough space.
  user: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: GridBasis },
});
