import { Input, InputSize, InputType } from '~/design-system/funding';
import { type PageSizeProps, pageSizes } from './pageSizes';

export const PageSizeSelect = ({ size, onChange }: PageSizeProps) => (
  <Input
    type={InputType.Select}
    size={InputSize.Small}
    aria-label="Rows per page"
    options={pageSizes.map((pageSize) => ({ value: String(pageSize), label: `${pageSize} rows` }))}
    value={[String(size)]}
    onChange={([chosen]) => onChange(Number(chosen))}
  />
);
