import { defaultFlags, flags } from '../flags';

export function FeatureFlags({ on, onChange }: { on: readonly string[]; onChange: (on: string[]) => void }) {
  const allFlags = [...new Set([...Object.keys(flags), ...on])];
  return (
    <details className="flags">
      <summary>
        Feature flags
        <span>
          {on.length} of {allFlags.length} on
        </span>
      </summary>
      {allFlags.map((flag) => (
        <label key={flag}>
          <input
            type="checkbox"
            checked={on.includes(flag)}
            onChange={({ target }) =>
              onChange(allFlags.filter((name) => (name === flag ? target.checked : on.includes(name))))
            }
          />
          {flag.replace(/^enable/, '')}
        </label>
      ))}
      <div className="buttons">
        <button type="button" onClick={() => onChange(defaultFlags)}>
          As usual
        </button>
        <button type="button" onClick={() => onChange([])}>
          All off
        </button>
      </div>
    </details>
  );
}
