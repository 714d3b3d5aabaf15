/*
 * Renders a checkbox for each flag and reports every change as the complete new list of enabled
 * flags. The parent owns that list, so a checkbox only changes once the parent passes the new list
 * back.
 */
import { defaultFlags, flags } from '../flags';

export function FeatureFlags({
  enabledFlags,
  onChange,
}: {
  enabledFlags: readonly string[];
  onChange: (flags: string[]) => void;
}) {
  // Enabled flags that aren't in `flags` get a checkbox too, and the set prevents duplicates. Such
  // a flag disappears once it is disabled, because neither source contains it any more.
  const allFlags = [...new Set([...Object.keys(flags), ...enabledFlags])];
  return (
    <details className="flags">
      <summary>
        Feature flags
        <span>
          {enabledFlags.length} of {allFlags.length} enabled
        </span>
      </summary>
      {allFlags.map((flag) => (
        <label key={flag}>
          <input
            type="checkbox"
            checked={enabledFlags.includes(flag)}
            onChange={({ target }) =>
              onChange(allFlags.filter((name) => (name === flag ? target.checked : enabledFlags.includes(name))))
            }
          />
          {flag.replace(/^enable/, '')}
        </label>
      ))}
      <div className="buttons">
        <button type="button" onClick={() => onChange(defaultFlags)}>
          Use defaults
        </button>
        <button type="button" onClick={() => onChange([])}>
          Disable all
        </button>
      </div>
    </details>
  );
}
