import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import {
  shieldAgainstDoubleTap,
  Text,
  TextSize,
  TextVariant,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { createLiveAccountValue } from '../../components/account-stats/createLiveAccountValue';
import { accountStats, formatStat, getStatColorRole } from '../../components/account-stats/accountStats';
import { StatType } from '../../components/account-stats/StatType';
import { derive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { useHeaderFontScale } from './useHeaderFontScale';

type Props = { isExpanded: boolean; onToggle: () => void; onStatLongPress?: (type: StatType) => void };

const collapsibleStats = [StatType.Margin, StatType.FreeMargin, StatType.Balance];
const alwaysVisibleStats = [StatType.Equity, StatType.MarginLevel, StatType.TotalProfit];

/** Height of a label and its value in pixels, at the default font size. */
const STAT_HEIGHT = 31;
const ROW_GAP = 8;

/** Live account values. A tap expands or collapses the second row, and a long press explains a value. */
export function LegendCollapsibleHeader({ isExpanded, onToggle, onStatLongPress }: Props) {
  const { colors, animations } = useTheme();
  const toggle = () => {
    shieldAgainstDoubleTap();
    onToggle();
  };
  /** Distance that the upper row moves down to reveal the row behind it. */
  const slideDistance = STAT_HEIGHT * useHeaderFontScale() + ROW_GAP;
  const row = [styles.row, { paddingHorizontal: useContentColumnInset() }];
  const renderStat = (type: StatType) => (
    <LegendCollapsibleHeaderStatItem
      key={type}
      type={type}
      isExpanded={isExpanded}
      isCovered={!isExpanded && collapsibleStats.includes(type)}
      onPress={toggle}
      onLongPress={onStatLongPress}
    />
  );
  const backgroundStyle = { backgroundColor: colors.backgroundPrimary };
  return (
    <View style={[styles.block, backgroundStyle]}>
      {/* Users can also press the space between the values. The keyboard and screen readers use the values
          themselves. */}
      <Pressable accessible={false} tabIndex={-1} onPress={toggle}>
        <View aria-hidden={!isExpanded} style={[row, !isExpanded && styles.covered]}>
          {collapsibleStats.map(renderStat)}
        </View>
        <Animated.View
          style={[
            styles.cover,
            backgroundStyle,
            isExpanded && { borderBottomWidth: 1, borderColor: colors.interactiveSecondary },
            {
              transform: [{ translateY: isExpanded ? slideDistance : 0 }],
              transitionProperty: 'transform',
              transitionDuration: animations.tappableDuration,
            },
          ]}
        >
          <View style={row}>{alwaysVisibleStats.map(renderStat)}</View>
          <View style={styles.handle}>
            <View style={[styles.handleLine, { backgroundColor: colors.interactiveSecondary }]} />
          </View>
        </Animated.View>
      </Pressable>
    </View>
  );
}

type StatProps = {
  type: StatType;
  isExpanded: boolean;
  isCovered: boolean;
  onPress: () => void;
  onLongPress?: (type: StatType) => void;
};

/** Single account value. When it changes, the rest of the header isn't re-rendered. */
function LegendCollapsibleHeaderStatItem({ type, isExpanded, isCovered, onPress, onLongPress }: StatProps) {
  const { label, select, isPercentage } = accountStats[type];
  const { colors } = useTheme();
  const locale = useLocale();
  const { currency } = useAccount();
  const maxFontScale = useHeaderFontScale();
  const liveValue = createLiveAccountValue(select);
  const text = derive([liveValue], (value) => formatStat(type, value, currency, locale));
  const color = derive([liveValue], (value) => colors[getStatColorRole(type, value)]);
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      tabIndex={isCovered ? -1 : 0}
      testID={`stat:${type}`}
      style={styles.stat}
      onPress={onPress}
      onLongPress={onLongPress && (() => onLongPress(type))}
    >
      <View style={styles.label}>
        <Text
          size={TextSize.size11}
          lineHeight={14 / 11}
          variant={TextVariant.Secondary}
          numberOfLines={1}
          maxFontSizeMultiplier={maxFontScale}
        >
          {locale.lang(label)}
        </Text>
        {isPercentage && <View style={[styles.dot, { backgroundColor: colors.interactiveAlert }]} />}
      </View>
      <LiveText
        text={text}
        color={color}
        size={TextSize.size13}
        lineHeight={17 / 13}
        numberOfLines={1}
        maxFontSizeMultiplier={maxFontScale}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: 6, paddingBottom: 7 },
  row: { flexDirection: 'row', marginBottom: ROW_GAP },
  covered: { pointerEvents: 'none' },
  cover: { position: 'absolute', left: 0, right: 0, zIndex: 10, elevation: 1000 },
  handle: { alignItems: 'center', marginBottom: 3 },
  handleLine: { width: 80, height: 4, borderRadius: 2 },
  stat: { minWidth: 106, flex: 1, alignItems: 'center' },
  label: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, marginLeft: 5 },
});
