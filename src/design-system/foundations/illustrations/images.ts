import { type IllustrationName } from './IllustrationName';
import { browserLogin } from './pictures/browserLogin';
import { coin } from './pictures/coin';
import { crossroads } from './pictures/crossroads';
import { cryptoTrade } from './pictures/cryptoTrade';
import { favourites } from './pictures/favourites';
import { headphones } from './pictures/headphones';
import { miningToaster } from './pictures/miningToaster';
import { orb } from './pictures/orb';
import { search } from './pictures/search';
import { torvekLogo } from './pictures/torvekLogo';
import { transaction } from './pictures/transaction';

/** Images as data URIs, so that they can be displayed without a file or a request. */
export const images: Record<`${IllustrationName}`, string> = {
  coin,
  headphones,
  crossroads,
  orb,
  browserLogin,
  miningToaster,
  transaction,
  cryptoTrade,
  torvekLogo,
  favourites,
  search,
};
