import { useEffect, useState } from 'react';
import { type IllustrationName } from './IllustrationName';

type IllustrationImages = Record<string, string>;

let loadedImages: IllustrationImages | undefined;

const loadImages = async () => (loadedImages = (await import('./images')).images);

/**
 * Returns the data URI of an illustration. Browsers load the images when the first illustration is displayed, so that
 * they don't delay the start of a screen.
 */
export const useIllustrationImage = (name: `${IllustrationName}`): string | undefined => {
  const [images, setImages] = useState(loadedImages);
  useEffect(() => {
    if (images) return;
    loadImages().then(
      setImages,
      () => undefined, // Leaves the box empty. The text beside the image is sufficient.
    );
  }, [images]);
  return images?.[name];
};
