import { useEffect, useState } from 'react';
import { type IllustrationName } from './IllustrationName';

type IllustrationImages = Record<string, string>;

let loadedImages: IllustrationImages | undefined;

const loadImages = async () => (loadedImages = (await import('./images')).images);

/** In a browser the pictures come with the first one that is shown, so that no screen waits for them when it opens. */
export const useIllustrationImage = (name: `${IllustrationName}`): string | undefined => {
  const [images, setImages] = useState(loadedImages);
  useEffect(() => {
    if (images) return;
    loadImages().then(
      setImages,
      () => undefined, // The picture's box stays empty; the text beside it says what matters.
    );
  }, [images]);
  return images?.[name];
};
