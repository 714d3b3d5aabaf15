import { wait } from '~/platform/clock';
import { fetchAllDetails, type InstrumentsFetchParams } from './fetchInstruments';
import { type InstrumentDetails } from './InstrumentDetails';
import { fileInstruments } from './instrumentStore';

type Batch = { ids: Set<string>; done: Promise<void> };

/**
 * Knows the details of one account's instruments and loads the missing ones: all that are asked for
 * in one turn with one request, each only once.
 */
export class InstrumentsService {
  readonly cachedInstruments = new Map<string, InstrumentDetails>();
  private fetchParams: InstrumentsFetchParams;
  private nextBatch: Batch | undefined;
  private loading = new Map<string, Batch>();

  constructor(fetchParams: InstrumentsFetchParams) {
    this.fetchParams = fetchParams;
  }

  updateParams(changes: Partial<InstrumentsFetchParams>) {
    this.fetchParams = { ...this.fetchParams, ...changes };
  }

  updateCache(instruments: readonly InstrumentDetails[]) {
    for (const instrument of instruments) this.cachedInstruments.set(instrument.id, instrument);
    fileInstruments(instruments);
  }

  /** What is known already, without asking. */
  known(ids: Iterable<string>): InstrumentDetails[] {
    return [...new Set(ids)].flatMap((id) => this.cachedInstruments.get(id) ?? []);
  }

  /** The details in the order of the ids; those that the gateway doesn't know are left out. */
  async getInstruments(ids: readonly string[]): Promise<InstrumentDetails[]> {
    const missing = ids.filter((id) => !this.cachedInstruments.has(id));
    await Promise.all(new Set(missing.map((id) => this.load(id).done)));
    return this.known(ids);
  }

  private load(id: string): Batch {
    const underWay = this.loading.get(id);
    if (underWay) return underWay;
    const batch = (this.nextBatch ??= this.startBatch());
    batch.ids.add(id);
    this.loading.set(id, batch);
    return batch;
  }

  private startBatch(): Batch {
    const ids = new Set<string>();
    return { ids, done: this.triggerFetch(ids) };
  }

  private async triggerFetch(ids: Set<string>) {
    await wait(0);
    this.nextBatch = undefined;
    try {
      this.updateCache(await fetchAllDetails(this.fetchParams, [...ids]));
    } finally {
      for (const id of ids) this.loading.delete(id);
    }
  }
}

const services = new Map<string, InstrumentsService>();

/** Each account has a service of its own, so what one has loaded never counts for another. */
export function instrumentsServiceOf(account: InstrumentsFetchParams): InstrumentsService {
  const key = [account.gateway.uri, account.server, account.id, account.fund].join();
  let service = services.get(key);
  if (!service) services.set(key, (service = new InstrumentsService(account)));
  service.updateParams(account);
  return service;
}

export const forgetInstruments = () => services.clear();
