import { type IllustrationName } from './IllustrationName';
import { images } from './images';

/** Returns the data URI of an illustration, or undefined for an unknown name. */
export const useIllustrationImage = (name: `${IllustrationName}`): string | undefined => images[name];
