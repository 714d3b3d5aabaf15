import { useEffect, useState } from 'react';
import { type IllustrationName } from './IllustrationName';

type IllustrationImages = Record<string, string>;

let loadedImages: IllustrationImages | undefined;

const loadImages = async () => (loadedImages = (await import('./images')).images);

/**
 * Returns an illustration's data URI. Browsers load the images on first use, so that they don't delay the start of a
 * screen.
 */
export const useIllustrationImage = (name: `${IllustrationName}`): string | undefined => {
  const [images, setImages] = useState(loadedImages);
  useEffect(() => {
    if (images) return;
    loadImages().then(
      setImages,
      () => undefined, // Leaves the box empty, because the text beside the image is sufficient.
    );
  }, [images]);
  return images?.[name];
};
