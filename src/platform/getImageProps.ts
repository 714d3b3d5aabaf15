/** For the box around a picture that tells something: phones leave out one that draws nothing, and its name with it. */
export const getImageProps = (name: string) => ({ role: 'img', 'aria-label': name, collapsable: false }) as const;
