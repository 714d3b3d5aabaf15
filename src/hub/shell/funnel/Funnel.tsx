import { useState } from 'react';
import { View } from 'react-native';
import { GridBasis } from '~/design-system/hub';
import { makeResponsiveStyles } from '~/page-kit';
import { type HubMessage, hubMessages } from '../../translations';
import { useLabelMapping } from '../core/division/useLabelMapping';
import { useUserContext } from '../core/user/UserProvider';
import { FunnelBanner } from './FunnelBanner';
import { FunnelBar } from './FunnelBar';
import { FunnelHeader } from './FunnelHeader';
import { type FunnelBannerType, type FunnelType, type NextStepType, type ProcessStatus } from './FunnelStatus';
import { NextStep } from './NextStep';

const { accountFunnel, cfdFunnel } = hubMessages;

type Props = {
  status: ProcessStatus;
  bannerType?: FunnelBannerType;
  nextStepType?: NextStepType;
  funnelConfig: {
    type: FunnelType;
    hideProcessingTime?: boolean;
    onCryptoActivate?: () => void;
    onCfdFunnelReload?: () => void;
  };
};

/** Progress of an application, with an optional banner and the next step for the user. */
export function Funnel({ status, bannerType, nextStepType, funnelConfig }: Props) {
  const { type, hideProcessingTime, onCryptoActivate, onCfdFunnelReload } = funnelConfig;
  const { title, containerStyle } = useFunnelConfig().getConfig(type);
  const [closed, setClosed] = useState<FunnelBannerType>();
  // Forgets the dismissed banner once a different one is due, so that it can be shown again later.
  if (closed && closed !== bannerType) setClosed(undefined);
  return (
    <View style={containerStyle}>
      <FunnelHeader status={status} title={title} funnelType={type} hideProcessingTime={hideProcessingTime} />
      <FunnelBar status={status} funnelType={type} />
      {bannerType && closed !== bannerType && <FunnelBanner type={bannerType} onClose={() => setClosed(bannerType)} />}
      {nextStepType && bannerType !== 'IRA_APPROVED' && (
        <NextStep type={nextStepType} onCryptoActivate={onCryptoActivate} onCfdFunnelReload={onCfdFunnelReload} />
      )}
    </View>
  );
}

/** Returns a function that looks up the title and container style for a type of application. */
export function useFunnelConfig() {
  const { getLabel } = useLabelMapping();
  const styles = useStyles();
  const isIra = useUserContext()?.is_ira;
  const titles: Record<FunnelType, HubMessage> = {
    ACCOUNTS: isIra ? accountFunnel.applicationIraStatusTitle : accountFunnel.applicationStatusTitle,
    CRYPTO: accountFunnel.applicationStatusTitle,
    CFD: getLabel(cfdFunnel, 'yourCFDApplicationStatus'),
  };
  return {
    getConfig: (type: FunnelType) => ({
      title: titles[type],
      containerStyle: type === 'ACCOUNTS' ? styles.container : styles.innerContainer,
    }),
  };
}

const useStyles = makeResponsiveStyles(({ colors }, { isSmallOrLess }) => ({
  container: {
    paddingTop: 4 * GridBasis,
    paddingHorizontal: 3 * GridBasis,
    borderRadius: 4,
    borderColor: colors.borderDark,
    ...(isSmallOrLess ? { borderTopWidth: 8 } : { borderLeftWidth: 6 }),
  },
  /** Used for crypto and CFD applications, which are embedded in another container. */
  innerContainer: {
    paddingHorizontal: 3 * GridBasis,
    paddingTop: (isSmallOrLess ? 2 : 4) * GridBasis,
    marginTop: isSmallOrLess ? 0 : 2 * GridBasis,
  },
}));
