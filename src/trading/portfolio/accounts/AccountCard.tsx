import { StyleSheet, View } from 'react-native';
import {
  Badge,
  Button,
  ButtonSize,
  ButtonType,
  Color,
  CurrencyPill,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useShieldAfterClosing,
  useTheme,
} from '~/design-system';
import { RadioOption } from '../../components/RadioOption';
import { type AccountCardAccount } from './buildAccountCardData';
import { AccountTypeName } from './accountTypes';
import { getAccountDetails } from './getAccountDetails';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { MarginBar } from '../../components/account-stats/MarginBar';

type Props = {
  account: AccountCardAccount;
  isSelected: boolean;
  onPress: () => void;
  onPressTrade: () => void;
  /** If omitted, there is no "Add funds" button. */
  onPressAddFunds?: () => void;
};

/** Account card. Shows more details and buttons if the account is selected or is a crypto account. */
export function AccountCard({ account, isSelected, onPress, onPressTrade, onPressAddFunds }: Props) {
  const { colors, zone } = useTheme();
  const locale = useLocale();
  const { lang } = locale;
  const isExpanded = isSelected || account.accountType === 'CRYPTO';
  const details = getAccountDetails(account, isExpanded, locale);
  // When this card collapses, the buttons of another card may move under the user's finger, so an accidental second tap
  // is ignored.
  useShieldAfterClosing(isSelected);
  // Reduces the buttons' padding on narrow phones, because long labels need the space.
  const padding = useIsNarrowScreen() ? GridBasis : undefined;
  // With a large font, the buttons wrap if they don't fit side by side.
  const buttonStyle = { flexGrow: 1, flexShrink: 1, flexBasis: 11 * GridBasis * zone.fontScale };
  const borderColor = isSelected ? colors.borderTertiary : colors.borderPrimary;

  return (
    <View style={[styles.card, { borderColor, backgroundColor: colors.backgroundPrimary }]}>
      <RadioOption
        isSelected={isSelected}
        aria-label={[account.name, account.accountTypeName, account.accountNumber].join(', ')}
        onPress={onPress}
        style={styles.content}
      >
        <View style={styles.row}>
          <View style={styles.accountType}>
            <CurrencyPill currency={account.currency} />
            <AccountTypeLabel {...account} />
          </View>
          <Icon name={isSelected ? IconName.RadioActive : IconName.RadioInactive} color={borderColor} />
        </View>
        <View style={styles.row}>
          <View style={styles.name}>
            <Text numberOfLines={1} ellipsizeMode="tail">
              {account.name}
            </Text>
            <Text size={TextSize.size12} variant={TextVariant.Secondary}>
              {account.accountNumber}
            </Text>
          </View>
          {!!account.leverage && <Badge label={`1:${account.leverage}`} />}
        </View>
        {details.length > 0 && (
          <View style={[styles.details, { marginBottom: (isExpanded ? 1 : 0.5) * GridBasis }]}>
            {details.map(({ label, value, hasAlert }) => (
              <View key={label} style={styles.detail}>
                <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.label}>
                  {label}
                </Text>
                <View style={styles.value}>
                  <Text size={TextSize.size14} align={TextAlign.Right}>
                    {value}
                  </Text>
                  {hasAlert && <Icon name={IconName.Error} size={IconSize.Small} color={Color.red400} />}
                </View>
              </View>
            ))}
          </View>
        )}
        {account.accountType === 'MARL' && (
          <MarginBar
            showMarginLabels
            marginUsed={account.marginUsed}
            marginAvailable={account.marginAvailable}
            marginPercent={account.marginPercent}
            alert={account.marginAlert ? { type: 'WARNING', message: lang('margin_closeout_risk') } : undefined}
          />
        )}
      </RadioOption>
      {isExpanded && (
        <View style={styles.buttons}>
          <View style={buttonStyle}>
            <Button
              title={lang('trade').toUpperCase()}
              type={ButtonType.Secondary}
              size={ButtonSize.Medium}
              padding={padding}
              onPress={onPressTrade}
            />
          </View>
          {onPressAddFunds && (
            <View style={buttonStyle}>
              <Button
                title={lang('add_funds').toUpperCase()}
                type={ButtonType.Primary}
                size={ButtonSize.Medium}
                padding={padding}
                onPress={onPressAddFunds}
              />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/** Account type, trading engine and subtypes, for example "KGM • MT5". */
function AccountTypeLabel({ accountTypeName, tradingEngineName, accountSubTypes = [] }: AccountCardAccount) {
  const name = accountTypeName === AccountTypeName.KEL ? accountTypeName : accountTypeName.toUpperCase();
  const details = [tradingEngineName, ...accountSubTypes.map((subType) => subType.replace('_', ' '))].filter(Boolean);
  return (
    <Text size={TextSize.size12} weight={TextWeight.Bold} numberOfLines={1} style={styles.accountTypeName}>
      {name}
      {details.length > 0 && (
        <Text size={TextSize.size12} weight={TextWeight.Light}>
          {details.map((text) => ` • ${text?.toUpperCase()}`).join('')}
        </Text>
      )}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 4 },
  content: { padding: 2 * GridBasis },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: GridBasis },
  accountType: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: GridBasis / 2 },
  detail: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GridBasis },
  label: { flexShrink: 1 },
  value: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2, marginLeft: 'auto' },
  accountTypeName: { flexShrink: 1 },
  name: { flexShrink: 1, marginTop: GridBasis },
  details: { marginTop: 2 * GridBasis, gap: GridBasis / 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis, padding: 2 * GridBasis, paddingTop: 0 },
});
