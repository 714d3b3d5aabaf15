/*
 * Renders a labelled row of radio buttons, one for each key of `options`, in key order. The parent
 * holds the selected value.
 */
import { useId } from 'react';

type Props<Value extends string> = {
  label: string;
  options: Record<Value, string>;
  value: Value;
  onChange: (value: Value) => void;
};

export function SegmentedField<Value extends string>({ label, options, value, onChange }: Props<Value>) {
  // Shared by the buttons of one field, so that they exclude each other without affecting other
  // fields on the page.
  const name = useId();
  return (
    <div className="choice" role="radiogroup" aria-label={label}>
      <span>{label}</span>
      <div className="segments">
        {(Object.keys(options) as Value[]).map((option) => (
          <label key={option}>
            <input type="radio" name={name} checked={option === value} onChange={() => onChange(option)} />
            <span>{options[option]}</span>
          </label>
        ))}
      </div>
    </div>
  );
}
