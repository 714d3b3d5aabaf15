import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  ThemeZone,
  useLocale,
  useTheme,
  Zone,
} from '~/design-system';
import { MarginBar } from '../../components/account-stats/MarginBar';

type Amount = number | string;

type Props = {
  tradeValue: number;
  marginUsed?: Amount;
  marginAvailable?: Amount;
  marginRequired?: Amount;
  currency: string;
  /** Message key: "not_enough_margin" or "margin_closeout_risk". Other values are ignored. */
  message?: string;
} & ({ showCommission?: false; commission?: number } | { showCommission: true; commission: number });

const alertTypeByMessage = { not_enough_margin: 'ERROR', margin_closeout_risk: 'WARNING' } as const;
const isAlertMessage = (message: string): message is keyof typeof alertTypeByMessage =>
  Object.hasOwn(alertTypeByMessage, message);

const toOptionalNumber = (amount: Amount | undefined) => (amount === undefined ? undefined : Number(amount));

/** An order's value and commission, next to the margin it requires. */
export function OrderMargin({
  tradeValue,
  marginUsed,
  marginAvailable,
  marginRequired,
  currency,
  message = '',
  showCommission = false,
  commission,
}: Props) {
  const { lang } = useLocale();
  const { colors, zone } = useTheme();
  const isWide = zone.layout.width >= ThemeZone.sizes[Zone.Medium];
  const amountProps = { currency, isWide };
  return (
    <View style={styles.row}>
      <View style={[styles.values, { width: isWide ? '35%' : '40%', borderRightColor: colors.borderSecondary }]}>
        <LabelledAmount {...amountProps} label={lang('trade_value')} value={tradeValue} />
        {showCommission && <LabelledAmount {...amountProps} label={lang('commission')} value={commission} />}
      </View>
      <View style={styles.margin}>
        <View style={styles.columns}>
          <Column>
            <LabelledAmount {...amountProps} label={lang('margin')} value={toOptionalNumber(marginRequired)} />
          </Column>
          <Column>
            <LabelledAmount {...amountProps} label={lang('available')} value={toOptionalNumber(marginAvailable)} />
          </Column>
        </View>
        <MarginBar
          marginUsed={toOptionalNumber(marginUsed)}
          marginRequired={toOptionalNumber(marginRequired)}
          marginAvailable={toOptionalNumber(marginAvailable)}
          alert={
            isAlertMessage(message)
              ? { type: alertTypeByMessage[message], message: lang(message) }
              : { type: 'SUCCESS' }
          }
        />
      </View>
    </View>
  );
}

const Column = ({ children }: { children: ReactNode }) => <View style={styles.column}>{children}</View>;

type LabelledAmountProps = { label: string; value?: number; currency: string; isWide: boolean };

function LabelledAmount({ label, value, currency, isWide }: LabelledAmountProps) {
  const { num } = useLocale();
  return (
    <>
      <Text size={isWide ? TextSize.size11 : TextSize.size10} variant={TextVariant.Secondary} align={TextAlign.Right}>
        {`${label.toUpperCase()} (${currency})`}
      </Text>
      <Text size={isWide ? TextSize.size14 : TextSize.size13} align={TextAlign.Right}>
        {value === undefined || !Number.isFinite(value) ? '-' : num(value, 2)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', minHeight: 72, zIndex: 10 },
  values: { borderRightWidth: 1, paddingRight: GridBasis },
  margin: { flex: 1, gap: 0.5 * GridBasis, paddingLeft: GridBasis },
  columns: { flexDirection: 'row', alignItems: 'flex-end', gap: GridBasis },
  column: { flex: 1, minWidth: 0 },
});
