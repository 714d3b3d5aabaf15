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
  /** Gets the name as it was typed while it can be used, else null. */
  setValidAccountName: (name: string | null) => void;
  accountsNames?: readonly string[];
  isLarge?: boolean;
};

export function AccountNameSection({ setValidAccountName, accountsNames, isLarge = false }: Props) {
  const { lang } = useLocale();
  const [name, setName] = useState('');
  const [isTouched, setIsTouched] = useState(false);
  const fault = validateAccountName(name, accountsNames);
  const isFaulty = isTouched && !!fault;

  const report = useEffectEvent(setValidAccountName);
  const accepted = fault ? null : name;
  useEffect(() => report(accepted), [accepted]);
  return (
    <View style={styles.section}>
      <LabelText message={accountName} />
      <Tooltip
        type={TooltipType.Error}
        placement={TooltipPlacement.Bottom}
        active={isFaulty}
        content={fault ? lang(fault, { name }) : undefined}
      >
        <Input
          type={InputType.Text}
          size={isLarge ? InputSize.Large : InputSize.Medium}
          variant={InputVariant.SecondaryBordered}
          status={isFaulty ? InputStatus.Invalid : InputStatus.Default}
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
