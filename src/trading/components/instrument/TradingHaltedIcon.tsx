import { View } from 'react-native';
import { Icon, IconName, IconSize, useLocale, useTheme } from '~/design-system';
import { getImageProps } from '~/platform/getImageProps';

type Props = {
  /** Whether the market is closed. If false, trading is blocked because an older trade must be closed first. */
  isMarketClosed: boolean;
  size?: IconSize;
};

/** Icon for an instrument or trade that can't be traded at the moment, labelled with the reason. */
export function TradingHaltedIcon({ isMarketClosed, size = IconSize.Medium }: Props) {
  const { lang } = useLocale();
  const { fontSecondary } = useTheme().colors;
  return (
    <View {...getImageProps(lang(isMarketClosed ? 'submit_market_closed' : 'submit_prohibited_by_fifo'))}>
      <Icon name={isMarketClosed ? IconName.Halted : IconName.Error} size={size} color={fontSecondary} />
    </View>
  );
}
