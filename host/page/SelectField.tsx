/*
 * Renders a labelled select whose value the parent holds. Callers supply the options as children.
 */
import { type ReactNode, useId } from 'react';

type Props = { label: string; value: string; onChange: (value: string) => void; children: ReactNode };

export function SelectField({ label, value, onChange, children }: Props) {
  // Unique for each field, so that every label opens its own select.
  const id = useId();
  return (
    <div className="choice">
      <label htmlFor={id}>{label}</label>
      <select id={id} value={value} onChange={(event) => onChange(event.target.value)}>
        {children}
      </select>
    </div>
  );
}
