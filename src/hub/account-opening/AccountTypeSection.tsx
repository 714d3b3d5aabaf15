/*
 * Lets the user pick the platform of the new account from a group of cards that act as radio
 * buttons. A hook turns the offered platforms into translated card data, using the user's division
 * and its hedging setting. The selection belongs to the parent: a press or the space key reports
 * the platform, and the cards change when the new value comes back as a prop.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  getKeyPressProps,
  getRadioTabIndex,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  radioGroupKeyboardProps,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { useDivisionConfigContext } from '../shell/core/division/DivisionConfigProvider';
import { useUserContext } from '../shell/core/user/UserProvider';
import { LabelText } from '../shell/LabelText';
import { hubMessages } from '../translations';
import { AccountPlatform } from './AccountPlatform';
import { type AccountTypeInfo, getAccountTypeInfo, putMt5First } from './getAccountTypeInfo';

const accountTypeLabel = hubMessages.accountType;

/**
 * Returns one entry per offered platform, in the order set by `putMt5First`, so the display order
 * can differ from that of `options`. The texts are already translated, which is why this is a hook
 * and not a constant.
 */
export function useAccountTypeInfo(options: readonly AccountPlatform[]): AccountTypeInfo[] {
  const { lang } = useLocale();
  const division = useUserContext()?.division.division_id;
  // A missing configuration at any level counts as no hedging.
  const hasMt5Hedging = !!useDivisionConfigContext()?.mt5?.hedging?.isEnabled;
  return putMt5First(options).map((platform) => getAccountTypeInfo(platform, { division, hasMt5Hedging, lang }));
}

type Props = {
  accountType: AccountPlatform;
  options: readonly AccountPlatform[];
  setAccountType: (platform: AccountPlatform) => void;
};

/** Radio buttons for selecting the new account's platform. */
export function AccountTypeSection({ accountType, options, setAccountType }: Props) {
  const { lang } = useLocale();
  const cards = useAccountTypeInfo(options);
  // This is -1 if the current platform isn't among the options. Then no card is checked, and
  // `getRadioTabIndex` has to cope with a group without a selection.
  const selected = cards.findIndex(({ id }) => id === accountType);
  // One true per card: every offered platform can be selected, so keyboard navigation has nothing
  // to skip.
  const areEnabled = cards.map(() => true);
  return (
    <View style={styles.section}>
      <LabelText message={accountTypeLabel} />
      <View {...radioGroupKeyboardProps} role="radiogroup" aria-label={lang(accountTypeLabel)}>
        {cards.map((card, index) => (
          <CheckboxCard
            key={card.id}
            {...card}
            checked={index === selected}
            mainChoice={card.id === AccountPlatform.MT5}
            tabIndex={getRadioTabIndex(index, selected, areEnabled)}
            onPress={() => setAccountType(card.id)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The card data plus the state that depends on the whole group, which a single card can't work out
 * for itself.
 */
type CheckboxCardProps = AccountTypeInfo & {
  checked: boolean;
  mainChoice: boolean;
  /**
   * Within a radio group, 0 makes a card reachable with the Tab key and -1 leaves it focusable by
   * code alone.
   */
  tabIndex?: 0 | -1;
  onPress: () => void;
};

/**
 * Handles the space key through `getKeyPressProps`. `onPress` comes after that spread, so it is
 * the press handler that takes effect even if the helper returns one too. `mainChoice` affects
 * nothing but the weight of the title.
 */
function CheckboxCard({ title, typeLabel, rows, checked, mainChoice, tabIndex, onPress }: CheckboxCardProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      testID="CheckboxCard"
      role="radio"
      aria-checked={checked}
      tabIndex={tabIndex}
      {...getKeyPressProps(' ', onPress)}
      onPress={onPress}
      style={[
        styles.card,
        checked ? styles.checked : styles.unchecked,
        { borderColor: getBorderColor(checked, colors) },
      ]}
    >
      <View style={styles.titleRow}>
        <Icon
          name={checked ? IconName.RadioActive : IconName.RadioInactive}
          size={IconSize.Medium}
          color={checked ? colors.interactivePrimary : colors.iconSecondary}
        />
        <View style={styles.title}>
          <Text size={TextSize.size14} weight={mainChoice ? TextWeight.Medium : TextWeight.Regular}>
            {title}
          </Text>
        </View>
        {!!typeLabel && (
          <Text size={TextSize.size10} variant={TextVariant.Info}>
            {typeLabel}
          </Text>
        )}
      </View>
      {rows.map(({ label, content }) => (
        <Text key={label} size={TextSize.size11} lineHeight={1.5}>
          <Text size={TextSize.size11} weight={TextWeight.Bold} variant={TextVariant.Secondary}>
            {label}
          </Text>{' '}
          {content}
        </Text>
      ))}
    </Pressable>
  );
}

const getBorderColor = (checked: boolean, colors: ReturnType<typeof useTheme>['colors']) =>
  checked ? colors.borderTertiary : colors.borderPrimary;

/**
 * Border plus padding is GridBasis + 2 in both states: 2 + GridBasis when checked, 1 + GridBasis +
 * 1 when unchecked. Change these values together.
 */
const styles = StyleSheet.create({
  section: { zIndex: 10, marginBottom: 16 },
  card: { marginBottom: GridBasis, borderRadius: GridBasis / 2 },
  // Compensates for the thicker border, so that the content doesn't shift.
  checked: { borderWidth: 2, padding: GridBasis },
  unchecked: { borderWidth: 1, padding: GridBasis + 1 },
  titleRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: GridBasis,
    marginBottom: GridBasis / 2,
  },
  title: { flexGrow: 1 },
});
