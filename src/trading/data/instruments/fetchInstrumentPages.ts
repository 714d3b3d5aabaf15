/*
 * Builds pages of instruments for lists, either by category or from a given list of IDs. The two
 * priced variants pass their page through a shared step that caches the details in the account's
 * `InstrumentsService`, then requests prices and joins them by instrument ID. `fetchItems` also
 * fills that cache but adds no prices.
 */
import { fetchPrices } from '../prices/fetchPrices';
import { type InstrumentPrice } from '../prices/InstrumentPrice';
import {
  fetchInstruments,
  fetchInstrumentsByCategory,
  type InstrumentsFetchParams,
  type InstrumentsPage,
  type Paging,
} from './fetchInstruments';
import { type InstrumentDetails, type ListedInstrument } from './InstrumentDetails';
import { getInstrumentsService } from './InstrumentsService';

/** Instrument for a list row, with the price to show until the stream sends one. */
export type InstrumentWithPrice<Instrument extends { id: string } = InstrumentDetails> = {
  instrument: Instrument;
  initialPrice?: InstrumentPrice;
};

export type ListedInstrumentWithPrice = InstrumentWithPrice<ListedInstrument>;

export function joinInstrumentsWithPrices<Instrument extends { id: string }>(
  instruments: readonly Instrument[],
  prices: readonly InstrumentPrice[],
): InstrumentWithPrice<Instrument>[] {
  // If an instrument has several prices, the last one wins. Without a price, the row is kept and
  // `initialPrice` is undefined.
  const priceByInstrument = new Map(prices.map((price) => [price.instrument, price]));
  return instruments.map((instrument) => ({ instrument, initialPrice: priceByInstrument.get(instrument.id) }));
}

async function addPricesToPage(
  account: InstrumentsFetchParams,
  page: InstrumentsPage,
): Promise<InstrumentsPage<InstrumentWithPrice>> {
  // Cached before the price request, so the details stay available even if that request fails.
  getInstrumentsService(account).updateCache(page.data);
  const prices = await fetchPrices(
    account,
    page.data.map(({ id }) => id),
  );
  return { ...page, data: joinInstrumentsWithPrices(page.data, prices) };
}

export async function fetchPageByAssetClassWithPrices(
  account: InstrumentsFetchParams,
  category: string,
  offset: number,
  limit: number,
) {
  return addPricesToPage(
    account,
    await fetchInstrumentsByCategory(account, category, { pageParam: offset, paginationLimit: limit }),
  );
}

/** Returns a page of instruments. `ids` is the complete list, from which the page is selected. */
export async function fetchPageByIdsWithPrices(
  account: InstrumentsFetchParams,
  ids: readonly string[],
  offset: number,
  limit: number,
): Promise<InstrumentsPage<InstrumentWithPrice>> {
  const pageIds = ids.slice(offset, offset + limit);
  // The IDs are already cut to this page, so the request starts at offset 0. With 45 IDs, offset
  // 40 and limit 20, it asks for 5 IDs with a limit of 5. Past the end of the list, no details are
  // requested.
  const details =
    pageIds.length > 0 ? await fetchInstruments(account, pageIds, { paginationLimit: pageIds.length }) : undefined;
  const byId = new Map(details?.data.map((instrument) => [instrument.id, instrument]));
  // Rows follow the order of `ids`, not of the response. Unknown IDs are dropped but still
  // included in `count`, so a page can be shorter than `limit` before the list ends.
  return addPricesToPage(account, {
    offset,
    limit,
    count: ids.length,
    data: pageIds.flatMap((id) => byId.get(id) ?? []),
  });
}

/** Returns a page of instrument details. The gateway selects the page. */
export async function fetchItems(account: InstrumentsFetchParams, ids: readonly string[], paging: Paging) {
  const page = await fetchInstruments(account, ids, paging);
  getInstrumentsService(account).updateCache(page.data);
  return page;
}
