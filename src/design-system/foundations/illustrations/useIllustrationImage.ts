import { type IllustrationName } from './IllustrationName';
import { images } from './images';

/** Returns an illustration's data URI, or undefined if the name is unknown. */
export const useIllustrationImage = (name: `${IllustrationName}`): string | undefined => images[name];
