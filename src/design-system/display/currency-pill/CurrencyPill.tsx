import { StyleSheet, View } from 'react-native';
import { Box } from '../../foundations/box/Box';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { TextSize, TextTransform, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis, GridVariant } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { CurrencyCodeToIcon, OlderCurrencyCodeToIcon } from './CurrencyCodeToIcon';

const flags = new Map<string, IconName>(Object.entries(CurrencyCodeToIcon));
const olderFlags = new Map<string, IconName>(Object.entries(OlderCurrencyCodeToIcon));

/** Currency code with the currency's flag, if available. */
export function CurrencyPill({ currency }: { currency: string }) {
  const { colors, traits } = useTheme();
  const isOlder = !traits.clippedPillFlag;
  const flag = (isOlder ? olderFlags : flags).get(currency);
  return (
    <View style={[styles.pill, { backgroundColor: colors.fieldPrimary }]}>
      {flag && (
        <View style={!isOlder && styles.flag}>
          <Icon name={flag} size={20} />
        </View>
      )}
      <Box testID="CurrencyPill" variant={GridVariant.Text} margin={[0, 3]}>
        <Text size={TextSize.size10} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
          {currency}
        </Text>
      </Box>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    marginRight: GridBasis,
    padding: 2,
    paddingRight: 0,
  },
  flag: {
    width: 20,
    height: 20,
    borderRadius: 10,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
