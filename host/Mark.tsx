/** The maker's mark: three bars of a price chart. */
export function Mark() {
  return (
    <svg className="mark" viewBox="0 0 32 32" width="32" height="32" aria-hidden="true">
      <path d="M8 9v14M16 5v18M24 13v14" stroke="currentColor" strokeWidth="1.5" strokeLinecap="round" />
      <rect x="5.5" y="12" width="5" height="8" rx="1.5" fill="currentColor" />
      <rect x="13.5" y="8" width="5" height="11" rx="1.5" fill="var(--accent)" />
      <rect x="21.5" y="16" width="5" height="8" rx="1.5" fill="currentColor" />
    </svg>
  );
}
