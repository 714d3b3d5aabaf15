import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Color,
  GridBasis,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { BannerActionType, useBannerDispatch } from '../../core/notices/bannerStack';

type Props = { title?: string; children: string; link?: ReactNode };

/** What a banner says, and what closes it. */
export function NoticeText({ title, children, link }: Props) {
  const { lang } = useLocale();
  const dispatch = useBannerDispatch();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {title !== undefined && (
          <Text weight={TextWeight.Medium} variant={TextVariant.Light} numberOfLines={1}>
            {title}
          </Text>
        )}
        <Text size={TextSize.size13} variant={TextVariant.Light}>
          {children}
        </Text>
        {link}
      </View>
      <Button
        type={ButtonType.Tertiary}
        size={ButtonSize.Small}
        icon={IconName.Close}
        iconColor={Color.white}
        aria-label={lang(commonMessages.close)}
        onPress={() => dispatch({ type: BannerActionType.REMOVE_CURRENT_BANNER })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: GridBasis },
  texts: { flex: 1, gap: GridBasis / 2 },
});
