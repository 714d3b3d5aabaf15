import { wait } from '~/platform/clock';
import { fetchAllInstrumentDetails, type InstrumentsFetchParams } from './fetchInstruments';
import { type InstrumentDetails } from './InstrumentDetails';
import { storeInstruments } from './instrumentStore';

type FetchBatch = { ids: Set<string>; done: Promise<void> };

/**
 * Caches instrument details for one account and loads missing ones. Simultaneous requests are batched, and instruments
 * already in flight aren't requested again.
 */
export class InstrumentsService {
  readonly cachedInstruments = new Map<string, InstrumentDetails>();
  private fetchParams: InstrumentsFetchParams;
  private nextBatch: FetchBatch | undefined;
  private loading = new Map<string, FetchBatch>();

  constructor(fetchParams: InstrumentsFetchParams) {
    this.fetchParams = fetchParams;
  }

  updateParams(changes: Partial<InstrumentsFetchParams>) {
    this.fetchParams = { ...this.fetchParams, ...changes };
  }

  updateCache(instruments: readonly InstrumentDetails[]) {
    for (const instrument of instruments) this.cachedInstruments.set(instrument.id, instrument);
    storeInstruments(instruments);
  }

  /** Returns the cached details. Skips instruments that aren't cached. */
  getCached(ids: Iterable<string>): InstrumentDetails[] {
    return [...new Set(ids)].flatMap((id) => this.cachedInstruments.get(id) ?? []);
  }

  /** Returns the details in the order of the IDs. Skips instruments that the gateway doesn't know. */
  async getInstruments(ids: readonly string[]): Promise<InstrumentDetails[]> {
    const missing = ids.filter((id) => !this.cachedInstruments.has(id));
    await Promise.all(new Set(missing.map((id) => this.load(id).done)));
    return this.getCached(ids);
  }

  private load(id: string): FetchBatch {
    const currentBatch = this.loading.get(id);
    if (currentBatch) return currentBatch;
    const batch = (this.nextBatch ??= this.startBatch());
    batch.ids.add(id);
    this.loading.set(id, batch);
    return batch;
  }

  private startBatch(): FetchBatch {
    const ids = new Set<string>();
    return { ids, done: this.triggerFetch(ids) };
  }

  private async triggerFetch(ids: Set<string>) {
    await wait(0);
    this.nextBatch = undefined;
    try {
      this.updateCache(await fetchAllInstrumentDetails(this.fetchParams, [...ids]));
    } finally {
      for (const id of ids) this.loading.delete(id);
    }
  }
}

const serviceByAccount = new Map<string, InstrumentsService>();

/**
 * Returns the service for an account. Accounts don't share a service, so that cached details are never used for another
 * account.
 */
export function getInstrumentsService(account: InstrumentsFetchParams): InstrumentsService {
  const key = [account.gateway.uri, account.server, account.id, account.fund].join();
  let service = serviceByAccount.get(key);
  if (!service) serviceByAccount.set(key, (service = new InstrumentsService(account)));
  service.updateParams(account);
  return service;
}

export const clearInstrumentsServices = () => serviceByAccount.clear();
