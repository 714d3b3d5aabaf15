/*
 * Renders a controlled search form: the chosen option, the email address and the progress flag
 * come from props, and changes go back through callbacks, so nothing is stored here.
 * `SearchByHeader` uses the two option props itself and passes the rest on to `EmailUserInput`,
 * which is mounted only for the single user option. Because the address lives outside that field,
 * unmounting the field doesn't clear it.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Input,
  InputSize,
  InputVariant,
  SegmentedControl,
  SegmentedControlSize,
} from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { LabelText } from '../../shell/LabelText';
import { hubMessages } from '../../translations';

type EmailUserInputProps = {
  email: string;
  setEmail: (email: string) => void;
  /** Whether the search is in progress. */
  clicked: boolean;
  onSubmit: () => void;
};

export type SearchByHeaderProps = EmailUserInputProps & {
  /** 0 for a single user, 1 for multiple accounts. */
  selectedSearchByOption: number;
  /**
   * Receives the index of the pressed segment, so the order of `options` below must match the
   * meaning of 0 and 1.
   */
  setSearchByOption: (index: number) => void;
};

/** Lets staff search for a user by email address, or switch to multiple accounts. */
export function SearchByHeader({ selectedSearchByOption, setSearchByOption, ...email }: SearchByHeaderProps) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const label = hubMessages.statementsFeadmin.searchBy;
  return (
    <View style={[styles.column, isSmallOrLess && styles.narrow]}>
      <View>
        <LabelText message={label} />
        <SegmentedControl
          aria-label={lang(label)}
          size={SegmentedControlSize.Medium}
          options={['Single user', 'Multiple accounts']}
          selectedIndex={selectedSearchByOption}
          onChange={setSearchByOption}
        />
      </View>
      {selectedSearchByOption === 0 && <EmailUserInput {...email} />}
    </View>
  );
}

function EmailUserInput({ email, setEmail, clicked, onSubmit }: EmailUserInputProps) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const label = hubMessages.emailAddress;
  // Blocks submitting during a search and while the field is empty. The format of the address
  // isn't checked here.
  const isLocked = clicked || email === '';
  return (
    <View>
      <LabelText message={label} />
      <View style={[styles.search, isSmallOrLess && styles.stacked]}>
        <View style={!isSmallOrLess && styles.field}>
          <Input
            aria-label={lang(label)}
            size={InputSize.Large}
            variant={InputVariant.SecondaryBordered}
            value={email}
            onChange={setEmail}
            onSubmitEditing={() => {
              // The keyboard's submit key doesn't go through the button, so its `disabled` state
              // has no effect here. Without this check, the key could start a second search while
              // one is running.
              if (!isLocked) onSubmit();
            }}
          />
        </View>
        <View style={!isSmallOrLess && styles.button}>
          <Button
            type={ButtonType.Secondary}
            size={ButtonSize.Large}
            title={lang(hubMessages.buttonLabels.submit)}
            disabled={isLocked}
            onPress={onSubmit}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * In a style array, later entries win: `narrow` lowers the `maxWidth` of `column` from 650 to 345,
 * and `stacked` turns the row of `search` into a column.
 */
const styles = StyleSheet.create({
  column: { maxWidth: 650, gap: 2 * GridBasis },
  narrow: { maxWidth: 345 },
  search: { flexDirection: 'row', gap: GridBasis },
  stacked: { flexDirection: 'column' },
  field: { flex: 1 },
  button: { width: 105 },
});
