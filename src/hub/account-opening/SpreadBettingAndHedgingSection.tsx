import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Checkbox, GridBasis, Icon, IconName, IconSize, keyPress, Text, TextSize, useTheme } from '~/design-system/hub';
import { useDivisionConfigContext } from '../shell/core/division/DivisionConfigProvider';
import { useUserContext } from '../shell/core/user/UserProvider';
import { message } from '../translations';

const enableSpreadBetting = message('enableSpreadBetting');
const enableHedging = message('enableHedging');
const hedgingLink = message('hedgingLink');

/** Whether the customer's country may bet on spreads. */
export function useHasSpreadBetting() {
  const country = useUserContext()?.country;
  const allowed = useDivisionConfigContext()?.spreadBetting?.allowedCountryCodes;
  return !!country && !!allowed?.includes(country);
}

type Props = {
  spreadBetting: boolean;
  setSpreadBetting: (value: boolean) => void;
  hedging: boolean;
  setHedging: (value: boolean) => void;
  isHedgingEnabled: boolean;
};

export function SpreadBettingAndHedgingSection(props: Props) {
  const { spreadBetting, setSpreadBetting, hedging, setHedging, isHedgingEnabled } = props;
  const { lang } = useLocale();
  const hasSpreadBetting = useHasSpreadBetting();
  if (!hasSpreadBetting && !isHedgingEnabled) return null;
  return (
    <View style={styles.section}>
      {hasSpreadBetting && (
        <Checkbox
          isMultiline
          label={lang(enableSpreadBetting)}
          value={spreadBetting}
          onChange={() => setSpreadBetting(!spreadBetting)}
        />
      )}
      {isHedgingEnabled && <HedgingRow checked={hedging} onPress={() => setHedging(!hedging)} />}
    </View>
  );
}

function HedgingRow({ checked, onPress }: { checked: boolean; onPress: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const label = lang(enableHedging, { hedgingLink: lang(hedgingLink) });
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      hitSlop={14}
      {...keyPress(' ', onPress)}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.mark}>
        <Icon
          name={checked ? IconName.CheckboxChecked : IconName.CheckboxUnchecked}
          size={IconSize.Large}
          color={checked ? colors.borderTertiary : colors.backgroundTertiary}
        />
      </View>
      <View style={styles.label}>
        <Text size={TextSize.size13}>{label}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { gap: 2 * GridBasis, marginBottom: 3 * GridBasis },
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  mark: { width: 16, height: 16, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  label: { flexShrink: 1 },
});
