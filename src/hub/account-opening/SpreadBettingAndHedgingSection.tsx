/*
 * Offers the spread betting and hedging checkboxes, each under its own condition, and exports the
 * country check as a hook. The parent holds both values: a press asks for the opposite of the
 * current prop, and the box changes when the new value comes back.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Checkbox, GridBasis } from '~/design-system/hub';
import { useDivisionConfigContext } from '../shell/core/division/DivisionConfigProvider';
import { useUserContext } from '../shell/core/user/UserProvider';
import { hubMessages } from '../translations';

const { enableSpreadBetting, enableHedging, hedgingLink } = hubMessages;

export function useIsSpreadBettingAllowed() {
  const country = useUserContext()?.country;
  const allowed = useDivisionConfigContext()?.spreadBetting?.allowedCountryCodes;
  // A missing user, country or list gives false. With the list ['GB', 'IE'], a user whose country
  // is 'FR' isn't allowed.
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
  const hasSpreadBetting = useIsSpreadBettingAllowed();
  // Without this return, an empty section would still add its bottom margin to the form.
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
      {isHedgingEnabled && (
        <Checkbox
          isMultiline
          label={lang(enableHedging, { hedgingLink: lang(hedgingLink) })}
          value={hedging}
          onChange={() => setHedging(!hedging)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 2 * GridBasis, marginBottom: 3 * GridBasis } });
