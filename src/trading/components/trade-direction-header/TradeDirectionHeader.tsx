import { Pressable, StyleSheet, View } from 'react-native';
import {
  Badge,
  BadgeType,
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { type TradeDirection, TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { DailyChangeBlock } from './DailyChangeBlock';

type Props = {
  title?: string;
  instrumentDisplayName: string;
  /** Whether its market is open. */
  isTradeable?: boolean;
  /** The instrument's id. */
  symbol: string;
  onCancelPress: () => void;
  openInstrumentInfo: () => void;
  direction?: TradeDirection;
};

/** The head of every screen that acts on one instrument, with the way back. */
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
  return (
    <View style={styles.header}>
      {!!title && (
        <Text
          size={TextSize.size16}
          weight={TextWeight.Medium}
          align={TextAlign.Center}
          transform={TextTransform.Uppercase}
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
      {direction && (
        <Badge
          type={direction === 'LONG' ? BadgeType.Success : BadgeType.Error}
          label={lang(TradeDirectionToPembloSide[direction]).toUpperCase()}
        />
      )}
    </View>
  );
}

type RowProps = Pick<Props, 'instrumentDisplayName' | 'isTradeable' | 'onCancelPress' | 'openInstrumentInfo'>;

/** The name stays in the middle whatever stands at the edges. */
function InstrumentRowBlock({ instrumentDisplayName, isTradeable, onCancelPress, openInstrumentInfo }: RowProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <View style={styles.info}>
        <Button
          type={ButtonType.Transparent}
          size={ButtonSize.Medium}
          icon={IconName.InstrumentInfo}
          onPress={openInstrumentInfo}
        />
      </View>
      <View style={styles.name}>
        {!isTradeable && (
          <View style={styles.halted}>
            <Icon name={IconName.Halted} size={2 * GridBasis} color={colors.fontSecondary} />
          </View>
        )}
        <Text
          role="heading"
          aria-level={1}
          size={TextSize.size24}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
          variant={isTradeable ? TextVariant.Primary : TextVariant.Secondary}
          numberOfLines={2}
        >
          {instrumentDisplayName}
        </Text>
      </View>
      <Pressable role="button" onPress={onCancelPress} style={styles.cancel}>
        <Text size={TextSize.size14} align={TextAlign.Right}>
          {lang('cancel')}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { width: '100%', alignItems: 'center' },
  // The padding keeps a long name clear of the longest word for "cancel".
  row: {
    width: '100%',
    minHeight: 44,
    paddingHorizontal: 11.5 * GridBasis,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { maxWidth: '100%' },
  halted: { position: 'absolute', right: '100%', top: 0, bottom: 0, marginRight: GridBasis, justifyContent: 'center' },
  info: { position: 'absolute', left: GridBasis, top: 0, bottom: 0, justifyContent: 'center' },
  cancel: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    paddingHorizontal: 2 * GridBasis,
    justifyContent: 'center',
  },
});
