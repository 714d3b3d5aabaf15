/*
 * Turns an asset class into a selectable row by looking up its translated title and its icon, and
 * passes the other row props, such as `onPress` and `action`, on unchanged.
 */
import { useLocale } from '~/design-system';
import {
  ASSET_CLASS_ICONS,
  assetClassesTranslationsMap,
  type AvailableAssetClasses,
} from '../../data/enumerations/assetClasses';
import { AssetClassItem, type AssetClassItemProps } from './AssetClassItem';

type Props = Omit<AssetClassItemProps, 'title' | 'icon'> & { assetClass: AvailableAssetClasses };

export function AssetClassRow({ assetClass, ...row }: Props) {
  const { lang } = useLocale();
  return (
    <AssetClassItem
      {...row}
      title={lang(assetClassesTranslationsMap[assetClass])}
      icon={ASSET_CLASS_ICONS[assetClass]}
    />
  );
}
