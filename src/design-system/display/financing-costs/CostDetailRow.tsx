import { StyleSheet, View } from 'react-native';
import { type Numeric } from '../../foundations/locale/numbers';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign, TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';

type Props = {
  label: string;
  value: string;
  /** Number of units that the amount refers to. */
  units?: Numeric;
};

export function CostDetailRow({ label, value, units }: Props) {
  const { lang, num } = useLocale();
  return (
    <View style={styles.line}>
      <Text size={TextSize.size12} style={styles.label}>
        {label}
      </Text>
      <View style={styles.value}>
        <Text size={TextSize.size12} align={TextAlign.Right}>
          {value}
        </Text>
        {units !== undefined && (
          <Text size={TextSize.size12} align={TextAlign.Right} variant={TextVariant.Secondary}>
            {`${lang('per')} ${lang('x_units', { amount: num(units), count: Number(units) })}`}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 2 * GridBasis, paddingVertical: 0.5 * GridBasis },
  label: { flexShrink: 1 },
  value: { flexShrink: 0, maxWidth: '65%', marginLeft: 'auto' },
});
