import { useNavigation } from '@react-navigation/native';
import { Dimensions } from 'react-native';
import { Text, TextSize, useLocale } from '~/design-system';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { openSheet, type SheetProps } from '../../screen-kit/sheets/openSheet';
import { InfoSheet } from '../InfoSheet';
import { ScreenHeader } from '../ScreenHeader';

/** Returns the window height without the bottom safe area, in pixels. */
export function getNewsDisclaimerSheetHeight({ bottom }: { bottom: number }): number {
  const { height } = Dimensions.get('window');
  return height > 0 ? Math.round(height - bottom) : 700;
}

export function NewsDisclaimerContent({ onModalClose }: SheetProps) {
  const { lang } = useLocale();
  return (
    <InfoSheet title={lang('legal_disclaimer')} onModalClose={onModalClose} testID="news-disclaimer-got-it">
      <Text size={TextSize.size14}>{lang('news_legal_disclaimer')}</Text>
    </InfoSheet>
  );
}

export function NewsHeader() {
  const { lang } = useLocale();
  const navigation = useNavigation();
  const insets = useSafeArea();
  const openDisclaimer = () =>
    openSheet(navigation, {
      component: NewsDisclaimerContent,
      name: 'legal_disclaimer',
      height: getNewsDisclaimerSheetHeight(insets),
    });
  return <ScreenHeader title={lang('news')} onInfoPress={openDisclaimer} infoTestID="news-info-button" />;
}
