import { StyleSheet, View } from 'react-native';
import {
  Badge,
  BadgeType,
  GridBasis,
  Side,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextWeight,
  useLocale,
} from '~/design-system';
import { convertDirectionToPembloType } from '../../data/enumerations/conversions';
import { type TradeDirection } from '../../data/enumerations/trading';
import { InstrumentRowBlock } from '../order-header/InstrumentRowBlock';
import { DailyChangeBlock } from './DailyChangeBlock';

type Props = {
  title?: string;
  instrumentDisplayName: string;
  /** Whether the instrument's market is open. */
  isTradeable?: boolean;
  /** Instrument ID. */
  symbol: string;
  onCancelPress: () => void;
  openInstrumentInfo: () => void;
  direction?: TradeDirection;
};

/** Header for screens about a single instrument, with an optional trade direction and a cancel button. */
export function TradeDirectionHeader({
  title,
  instrumentDisplayName,
  isTradeable = false,
  symbol,
  onCancelPress,
  openInstrumentInfo,
  direction,
}: Props) {
  const { lang } = useLocale();
  const side = convertDirectionToPembloType(direction);
  return (
    <View style={styles.header}>
      {!!title && (
        <Text
          size={TextSize.size16}
          weight={TextWeight.Medium}
          align={TextAlign.Center}
          transform={TextTransform.Uppercase}
          style={styles.title}
        >
          {title}
        </Text>
      )}
      <InstrumentRowBlock
        instrumentDisplayName={instrumentDisplayName}
        isTradeable={isTradeable}
        onCancelPress={onCancelPress}
        openInstrumentInfo={openInstrumentInfo}
      />
      <DailyChangeBlock isTradeable={isTradeable} symbol={symbol} />
      {side && (
        <Badge type={side === Side.Buy ? BadgeType.Success : BadgeType.Error} label={lang(side).toUpperCase()} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { width: '100%', alignItems: 'center' },
  title: { marginTop: 1.5 * GridBasis },
});
