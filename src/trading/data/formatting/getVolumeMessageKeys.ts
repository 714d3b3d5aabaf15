/*
 * Supplies the message keys for texts about order and trade quantities, worded in lots, share CFDs
 * or ETF CFDs. Three parallel tables share the same fields, and the symbol picks a whole table, so
 * one set never mixes units. An undefined symbol gets the lots.
 */
import { type MessageKey } from '~/design-system';
import { selectDependingOnSymbolType } from './symbols';

/**
 * `satisfies` checks the values but keeps the exact field names, from which `VolumeMessageKeys` is
 * derived. A field added here must also be added to `cfd` and `etf`, or they no longer compile.
 */
const lots = {
  unit: 'lots',
  amount: 'x_lots',
  atMarket: 'lot_at_market_order_price',
  atPrice: 'x_lots_at_x',
  closedAt: 'lot_at_price',
  remaining: 'lots_remaining',
  outOfRange: 'invalid_volume',
  overLimit: 'invalid_volume_limit',
} satisfies Record<string, MessageKey>;

type VolumeMessageKeys = Record<keyof typeof lots, MessageKey>;

const cfd: VolumeMessageKeys = {
  unit: 'share_cfd',
  amount: 'x_shareCfds',
  atMarket: 'shareCfd_at_market_order_price',
  atPrice: 'x_sharecfds_at_x',
  closedAt: 'sharecfd_at_price',
  remaining: 'share_cfds_remaining',
  outOfRange: 'invalid_volume_shareCfds',
  overLimit: 'invalid_volume_limit_shareCfds',
};

const etf: VolumeMessageKeys = {
  unit: 'etf_cfd',
  amount: 'x_etfCfds',
  atMarket: 'etfCfd_at_market_order_price',
  atPrice: 'x_etfcfds_at_x',
  closedAt: 'etf_at_price',
  remaining: 'etf_cfds_remaining',
  outOfRange: 'invalid_volume_etfCfds',
  overLimit: 'invalid_volume_limit_etfCfds',
};

/** Returns the message keys for quantities in the instrument's unit: lots, share CFDs or ETF CFDs. */
export const getVolumeMessageKeys = (symbol: string | undefined): VolumeMessageKeys =>
  selectDependingOnSymbolType(symbol, { lots, cfd, etf });
