import { type IllustrationName } from './IllustrationName';
import { images } from './images';

/** The picture's address; nothing for an unknown name. */
export const useIllustrationImage = (name: `${IllustrationName}`): string | undefined => images[name];
