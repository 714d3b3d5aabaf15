import * as v from 'valibot';
import { NotFoundError } from '../broker/accountBooks';
import { defineSceneState, type RouteContext, type World } from '../world/world';
import { getFundingUser } from './fundingCustomer';
import { FundingApiError } from './fundingApiError';

export type CardProfileStatus = 'confirmed' | 'unconfirmed' | 'disabled';

/** Card that the customer has scanned to prove that they own it. */
export interface CardProfile {
  card_profile_id: number;
  cardholder_name: string;
  brand: string;
  first_six_digits: string;
  last_four_digits: string;
  status: CardProfileStatus;
}

class CardProfileStore {
  list: CardProfile[];

  constructor(private readonly world: World) {
    this.list = world.scene.rules.isNewCustomer ? [] : [this.defaultProfile];
  }

  get(id: number) {
    const profile = this.list.find(({ card_profile_id }) => card_profile_id === id);
    if (!profile) throw new NotFoundError(`There is no card profile ${id}`);
    return profile;
  }

  add(profile: Omit<CardProfile, 'card_profile_id'>) {
    const last = Math.max(0, ...this.list.map(({ card_profile_id }) => card_profile_id));
    this.list.push({ card_profile_id: last + 1, ...profile });
  }

  /** Replaces all profiles. Omitted fields get default values. */
  replace(records: (Partial<CardProfile> & { card_profile_id: number })[]) {
    this.list = records.map((record) => ({ ...this.defaultProfile, ...record }));
  }

  private get defaultProfile(): CardProfile {
    return {
      card_profile_id: 1,
      cardholder_name: this.world.user.name,
      brand: 'mastercard',
      first_six_digits: '555555',
      last_four_digits: '4444',
      status: 'confirmed',
    };
  }
}

export const getCardProfiles = defineSceneState((world) => new CardProfileStore(world));

const scanSchema = v.object({
  brand: v.optional(v.nullable(v.string()), ''),
  cardholder_name: v.optional(v.nullable(v.string()), ''),
  first_six_digits: v.pipe(v.string(), v.regex(/^\d{6}$/)),
  last_four_digits: v.pipe(v.string(), v.regex(/^\d{4}$/)),
  card_images: v.optional(v.array(v.object({ name: v.string(), data: v.string() })), []),
});

/** Rejects cards in another person's name. If the name or images are missing, an agent has to review the card. */
function reviewCardScan(name: string, customer: string, imageCount: number): CardProfileStatus {
  if (name && name.toLowerCase() !== customer.toLowerCase()) return 'disabled';
  return name && imageCount > 0 ? 'confirmed' : 'unconfirmed';
}

export function registerCardProfileRoutes({ app, world }: RouteContext) {
  app.get('/v1/card-profiles', async () => ({ card_profiles: getCardProfiles(world).list }));

  app.post('/v1/card-profiles', async ({ body }) => {
    const result = v.safeParse(scanSchema, body);
    if (!result.success) throw new FundingApiError(1302);
    const { brand, first_six_digits, last_four_digits, card_images } = result.output;
    const name = result.output.cardholder_name?.trim() ?? '';
    const imageCount = card_images.filter(({ data }) => data).length;
    if (!name && imageCount === 0) throw new FundingApiError(1302);

    const status = reviewCardScan(name, getFundingUser(world).full_name, imageCount);
    getCardProfiles(world).add({
      cardholder_name: name,
      brand: brand ?? '',
      first_six_digits,
      last_four_digits,
      status,
    });
    return { status };
  });
}
