import { Button, ButtonSize, ButtonType, IconName, IconPosition, useLocale, useSegment } from '~/design-system';
import { openAddress } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';

/** Leads to the page where the user applies for a locked asset class. */
export function UnlockButton() {
  const { lang } = useLocale();
  const { track } = useSegment();
  const { marketDataDeclarationUri } = useEnvironment();
  const unlock = () => {
    track({ event: 'Action | Share CFDs apply from watchlist' }).catch(() => undefined);
    void openAddress(marketDataDeclarationUri);
  };
  return (
    <Button
      type={ButtonType.Tertiary}
      size={ButtonSize.Small}
      title={lang('unlock_now').toUpperCase()}
      icon={IconName.UpRightArrow}
      iconPosition={IconPosition.Right}
      fit
      onPress={unlock}
    />
  );
}
