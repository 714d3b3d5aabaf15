/**
 * Returns the props for the container of a meaningful image. Without `collapsable: false`, phones remove a view that
 * draws nothing, and with it the image's name.
 */
export const getImageProps = (name: string) => ({ role: 'img', 'aria-label': name, collapsable: false }) as const;
