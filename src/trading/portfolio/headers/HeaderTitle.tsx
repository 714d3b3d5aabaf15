import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, Text, TextAlign, TextSize, TextVariant } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { useHeaderFontScale } from './useHeaderFontScale';

/** Beyond the padding, which reaches over the line below. The icons beside a long title keep their own. */
const titleHitSlop = { left: GridBasis, right: GridBasis };

/** Names the account a header speaks of. */
export function useAccountLabel(): string {
  const { id = '', currency = '' } = useAccount();
  return `ID: ${id} • ${currency}`;
}

type Props = {
  title: string;
  /** Lets the user choose something else; without it the title is only a text. */
  onPress?: () => void;
};

/** The middle of a header: what is shown, and of which account. */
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
        // The longest numbers don't fit between the icons of a narrow phone.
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
