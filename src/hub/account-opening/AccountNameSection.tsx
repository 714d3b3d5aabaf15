/*
 * Name field of the account form. The typed text stays in local state and is validated on every
 * render; the parent receives just the result, through an effect, as a valid name or null. The
 * error appears after the first edit, but the parent learns about an invalid name right after
 * mounting.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  Text,
  TextSize,
  TextVariant,
  Tooltip,
  TooltipPlacement,
  TooltipType,
} from '~/design-system/hub';
import { LabelText } from '../shell/LabelText';
import { hubMessages } from '../translations';
import { validateAccountName } from './validateAccountName';

const accountName = hubMessages.accounts.table.columns.name;
const accountNameHint = hubMessages.accountNameInfo;

type Props = {
  /** Called with the entered name, or with null if it is invalid. */
  setValidAccountName: (name: string | null) => void;
  /**
   * Names already in use, passed on to the validation. Because the check runs during rendering, a
   * changed list is applied to the text already entered.
   */
  accountsNames?: readonly string[];
  isLarge?: boolean;
};

export function AccountNameSection({ setValidAccountName, accountsNames, isLarge = false }: Props) {
  const { lang } = useLocale();
  const [name, setName] = useState('');
  const [isTouched, setIsTouched] = useState(false);
  const error = validateAccountName(name, accountsNames);
  // Keeps an untouched field neutral even if its initial value is invalid.
  const hasError = isTouched && !!error;

  // Lets the effect call the latest callback without depending on it. As a dependency, an inline
  // callback from the parent would rerun the effect after each of the parent's renders.
  const reportName = useEffectEvent(setValidAccountName);
  const validName = error ? null : name;
  // Runs on mount and when the result changes. Going from one invalid name to another leaves
  // `validName` at null, so the parent isn't called again.
  useEffect(() => reportName(validName), [validName]);
  return (
    <View style={styles.section}>
      <LabelText message={accountName} />
      <Tooltip
        type={TooltipType.Error}
        placement={TooltipPlacement.Bottom}
        active={hasError}
        content={error ? lang(error, { name }) : undefined}
      >
        <Input
          type={InputType.Text}
          size={isLarge ? InputSize.Large : InputSize.Medium}
          variant={InputVariant.SecondaryBordered}
          status={hasError ? InputStatus.Invalid : InputStatus.Default}
          aria-label={lang(accountName)}
          value={name}
          onChange={(text) => {
            setName(text);
            setIsTouched(true);
          }}
        />
      </Tooltip>
      <View style={styles.hint}>
        <Text size={TextSize.size10} variant={TextVariant.Secondary}>
          {lang(accountNameHint)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { zIndex: 9, marginBottom: 2 * GridBasis },
  hint: { marginTop: GridBasis / 2 },
});
