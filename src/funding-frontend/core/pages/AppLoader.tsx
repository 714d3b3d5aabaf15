import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, TextAlign, TextSize } from '~/design-system/funding';
import { TextArea } from '~/page-kit';
import { message } from '../../translations';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { commonMessages } from '../locales/commonMessages';
import { DEMO_PATH } from '../settings/constants';
import { useSettings } from '../settings/SettingsProvider';
import { useRedirects } from '../ui/useRedirects';
import { useDivisionConfig } from '../user/DivisionConfigProvider';
import { hasLoadFailed } from '../user/hasLoadFailed';
import { RolloutFeatures, useRollout } from '../user/RolloutProvider';
import { useCurrentUser } from '../user/UserProvider';
import { errorMessages } from './errorMessages';
import { ErrorPage } from './ErrorPage';
import { type GetLastPaymentOutcome, useLastPaymentOutcomeMessage } from './lastPaymentOutcome';
import { LoadingPage } from './LoadingPage';
import { RolloutsLoadingPage } from './RolloutsLoadingPage';
import { InlineLink } from '../ui/InlineLink';

type Props = {
  children?: ReactNode;
  /** Shown if the user or the division's configuration can't be loaded. */
  errorComponent?: ReactNode;
  /** Whether the flow only needs the user, and not the division's configuration or the rollouts. */
  needsOnlyUser?: boolean;
};

/** Renders the flow once the user and the division's configuration have been loaded. */
export function AppLoader({ children, errorComponent, needsOnlyUser = false }: Props) {
  const user = useCurrentUser();
  const config = useDivisionConfig();
  const { isConfigLoading, shouldEnable } = useRollout();
  const { isDemo } = useAppEnv();
  if (hasLoadFailed(user) || hasLoadFailed(config)) return errorComponent ?? <DefaultErrorPage />;
  if (user && needsOnlyUser) return children;
  if (!user || !config) return <LoadingPage />;
  if (!isDemo) return children;
  if (isConfigLoading) return <RolloutsLoadingPage />;
  return shouldEnable(RolloutFeatures.Demo) ? children : <DemoFundingRedirect />;
}

const demoMessages = {
  text: message('demoFunding.text'),
  link: message('demoFunding.link'),
};

/** Opens the public website's page for funding a demo account. Also shows a link to that page. */
function DemoFundingRedirect() {
  const { lang } = useLocale();
  const { redirectTo } = useRedirects();
  const { torvekBaseUrl } = useSettings().paths;
  const address = torvekBaseUrl + DEMO_PATH;
  const open = useEffectEvent(() => redirectTo(address));
  useEffect(() => void open(), []);
  return (
    <TextArea oneLine textStyle={{ align: TextAlign.Center }} style={{ margin: 3 * GridBasis }}>
      {lang(demoMessages.text, {
        link: (
          <InlineLink url={address} size={TextSize.size16}>
            {lang(demoMessages.link)}
          </InlineLink>
        ),
      })}
    </TextArea>
  );
}

function DefaultErrorPage() {
  const { lang } = useLocale();
  return (
    <ErrorPage
      primaryMessage={lang(errorMessages.somethingWrong)}
      secondaryMessage={lang(errorMessages.reloadPage)}
      buttonTitle={lang(commonMessages.reload)}
    />
  );
}

type HalvixErrorProps = { getLastPaymentOutcome?: GetLastPaymentOutcome; onRetry: () => void; onClose: () => void };

/** Error page shown in the app at `ERROR_PATH`, or if `AppLoader` can't load its data. */
export function AppLoaderHalvixError({ getLastPaymentOutcome, onRetry, onClose }: HalvixErrorProps) {
  const { lang } = useLocale();
  return (
    <ErrorPage
      primaryMessage={lang(errorMessages.somethingWrong)}
      secondaryMessage={useLastPaymentOutcomeMessage(getLastPaymentOutcome)}
      buttonTitle={lang(commonMessages.tryAgain)}
      onReload={onRetry}
      slotBottom={
        <Button
          stretch={false}
          type={ButtonType.Secondary}
          size={ButtonSize.Medium}
          title={lang(commonMessages.close)}
          onPress={onClose}
        />
      }
    />
  );
}
