import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, Text, TextAlign, TextSize, TextVariant } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { useHeaderFontScale } from './useHeaderFontScale';

/**
 * Enlarges the title's hit area to the left and right, but not so far that it covers the icons beside a long title. The
 * padding already enlarges it vertically.
 */
const titleHitSlop = { left: GridBasis, right: GridBasis };

/** Returns the selected account's ID and currency, for example "ID: 7100001 • USD". */
export function useAccountLabel(): string {
  const { id = '', currency = '' } = useAccount();
  return `ID: ${id} • ${currency}`;
}

type Props = {
  title: string;
  /** Called when the title is pressed. If omitted, the title isn't a button. */
  onPress?: () => void;
};

/** Header title with the selected account below it. */
export function HeaderTitle({ title, onPress }: Props) {
  const accountLabel = useAccountLabel();
  const isNarrow = useIsNarrowScreen();
  const maxFontScale = useHeaderFontScale();
  const titleText = (
    <Text size={TextSize.size16} numberOfLines={1} maxFontSizeMultiplier={maxFontScale} style={styles.text}>
      {title}
    </Text>
  );
  return (
    <View style={styles.centre}>
      <View role="heading" aria-level={1} style={styles.heading}>
        {onPress ? (
          <Pressable role="button" aria-label={title} hitSlop={titleHitSlop} onPress={onPress} style={styles.title}>
            {titleText}
            <Icon name={IconName.ChevronDown} size={IconSize.Small} />
          </Pressable>
        ) : (
          titleText
        )}
      </View>
      <Text
        size={TextSize.size12}
        variant={TextVariant.Secondary}
        align={TextAlign.Center}
        maxFontSizeMultiplier={maxFontScale}
        // On a narrow phone, long account IDs don't fit on a single line between the icons.
        numberOfLines={isNarrow ? 2 : 1}
      >
        {accountLabel}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { flex: 4, alignItems: 'center' },
  heading: { zIndex: 1, paddingHorizontal: GridBasis, minHeight: 19, maxWidth: '100%', justifyContent: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2, paddingVertical: 18, marginVertical: -18 },
  text: { flexShrink: 1 },
});
