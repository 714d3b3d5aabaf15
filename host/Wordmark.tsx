/** Copy of the design system's wordmark, so that this page doesn't have to load the design system. */
export function Wordmark() {
  return (
    <svg className="wordmark" viewBox="0 0 128 30" role="img" aria-label="Torvek" fill="none" strokeWidth="3">
      <path d="M2 5h16m-8 0v20" stroke="var(--accent)" strokeLinecap="round" />
      <rect x="5.25" y="10" width="9.5" height="10" rx="1.5" fill="var(--accent)" />
      <path
        d="M23.8 15a10 10 0 1 1 20 0 10 10 0 1 1-20 0M50.7 25v-20h6.5a5.5 5.5 0 0 1 0 11h-6.5m6.5 0l6 9M70.1 5l8 20 8-20M104.5 5h-11.5v20h11.5m-11.5-10h9.5M111.4 5v20m12.5-20l-12.5 12.2m4.6-4.4l8.4 12.2"
        stroke="currentColor"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  );
}
