import { type OrderType } from '~/design-system';
import { Fund, useAppConfig } from '~/app-shell/trading-config';
import { expo } from '../../../../app.json';
import { type TradeDirection } from '../enumerations/trading';
import { useEnvironment } from '../environment/useEnvironment';
import { type OrderAction } from '../orders/buildOrderRequest';

/** Order data for the attribution service. */
export type AdjustEvent = {
  units: number | null | undefined;
  action: OrderAction;
  direction: TradeDirection | null | undefined;
  orderType: OrderType | null | undefined;
  assetType: null;
  instrument: string;
};

type TrackingData = { accountId?: string; currency?: string; divisionId?: string };

/** Account, currency and division added to each event. Updated when the account or user changes. */
let trackingData: TrackingData = {};

const setTrackingData = (changes: TrackingData) => {
  trackingData = { ...trackingData, ...changes };
};

/** Returns functions that send events to the attribution service through the host. */
export function useAdjust() {
  const { sendAdjustEvent, selectedAccount } = useAppConfig();
  const tokens = useEnvironment().adjustEventTokens[expo.android.package];
  const token = selectedAccount.fund === Fund.LIVE ? tokens?.live : tokens?.demo;
  return {
    handleAdjustEvent: (event: AdjustEvent) => sendAdjustEvent({ token, ...trackingData, ...event }),
    setTrackingData,
  };
}
