/**
 * Returns the props for the container of a meaningful image. `collapsable: false` keeps React Native from flattening a
 * container that draws nothing itself. Otherwise, the image would lose its accessible name on phones.
 */
export const getImageProps = (name: string) => ({ role: 'img', 'aria-label': name, collapsable: false }) as const;
