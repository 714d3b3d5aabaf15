import { useEffect, useState } from 'react';
import { type IllustrationName } from './IllustrationName';

type Images = Record<string, string>;

let loaded: Images | undefined;

const load = async () => (loaded = (await import('./images')).images);

/** In a browser the pictures come with the first one that is shown, so that no screen waits for them when it opens. */
export const useImage = (name: `${IllustrationName}`): string | undefined => {
  const [images, setImages] = useState(loaded);
  useEffect(() => {
    if (images) return;
    load().then(
      setImages,
      () => undefined, // The picture's box stays empty; the text beside it says what matters.
    );
  }, [images]);
  return images?.[name];
};
