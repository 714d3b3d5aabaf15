import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useHover,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { getPressedProps } from '~/platform/getPressedProps';
import { message } from '../../translations';
import { hoverTransitionStyle } from '../ContextMenuTrigger';

export const SwitcherLabel = { LEFT: 'Left', RIGHT: 'Right' } as const;
export type SwitcherLabel = (typeof SwitcherLabel)[keyof typeof SwitcherLabel];

type Props = { activeLabel: SwitcherLabel; onChange: () => void; isSmallSwitcher?: boolean };

/** Switch between the trading platform and the hub. */
export function TradeHubSwitcher({ activeLabel, onChange, isSmallSwitcher = false }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const common = { onPress: onChange, isSmallSwitcher };
  return (
    <View
      role="group"
      style={[styles.pill, isSmallSwitcher && styles.smallPill, { backgroundColor: colors.interactiveSecondary }]}
    >
      <View style={styles.trade}>
        <Segment
          {...common}
          appearance={trade}
          label={lang(message('trade')).toUpperCase()}
          isActive={activeLabel === SwitcherLabel.LEFT}
        />
      </View>
      <Segment
        {...common}
        appearance={hub}
        label={lang(message('hub'))}
        isActive={activeLabel === SwitcherLabel.RIGHT}
      />
    </View>
  );
}

const trade = {
  icon: IconName.TorvekWebPlatform,
  fill: 'interactivePrimary',
  activeIcon: 'iconLightInversed',
  textVariant: TextVariant.Inversed,
} as const;
const hub = {
  icon: IconName.Hub,
  fill: 'interactiveSuccess',
  activeIcon: 'iconDark',
  textVariant: TextVariant.Dark,
} as const;

type SegmentProps = {
  appearance: typeof trade | typeof hub;
  label: string;
  isActive: boolean;
  onPress: () => void;
  isSmallSwitcher: boolean;
};

function Segment({ appearance, label, isActive, onPress, isSmallSwitcher }: SegmentProps) {
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const idleBackground = isHovered ? colors.interactiveSecondaryHover : colors.transparent;
  return (
    <Pressable
      ref={hoverRef}
      role="button"
      aria-label={label}
      {...getPressedProps(isActive)}
      disabled={isActive}
      onPress={() => onPress()}
      style={[
        styles.segment,
        isSmallSwitcher && styles.smallSegment,
        hoverTransitionStyle,
        { backgroundColor: isActive ? colors[appearance.fill] : idleBackground },
      ]}
    >
      <Icon name={appearance.icon} size={24} color={colors[isActive ? appearance.activeIcon : 'iconDarkInversed']} />
      {!isSmallSwitcher && (
        <Text
          size={TextSize.size12}
          weight={TextWeight.Bold}
          variant={isActive ? appearance.textVariant : TextVariant.Primary}
        >
          {label}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 197,
    height: 38,
    borderRadius: 48,
  },
  smallPill: { width: 105, height: 40 },
  trade: { marginHorizontal: 3 },
  segment: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.5 * GridBasis,
    width: 94,
    height: 32,
    borderRadius: 32,
  },
  smallSegment: { width: 48 },
});
