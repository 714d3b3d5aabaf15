/**
 * Returns the props for the container of a meaningful image. Without `collapsable: false`, React Native flattens a view
 * that draws nothing on phones, and the image loses its accessible name.
 */
export const getImageProps = (name: string) => ({ role: 'img', 'aria-label': name, collapsable: false }) as const;
