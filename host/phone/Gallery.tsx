/** Shown until the design system has its gallery. */
export function Gallery() {
  return <main className="notice">Gallery</main>;
}
