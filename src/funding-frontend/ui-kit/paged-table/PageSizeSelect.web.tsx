import { useTheme } from '~/design-system/funding-ui-kit';
import { type PageSizeProps, pageSizes } from './pageSizes';

/** Selector for the number of rows per page. Uses the browser's native select. */
export function PageSizeSelect({ size, onChange }: PageSizeProps) {
  const { colors } = useTheme();
  return (
    <select
      aria-label="Rows per page"
      value={size}
      onChange={({ currentTarget }) => onChange(Number(currentTarget.value))}
      style={{
        height: 32,
        width: '100%',
        color: colors.fontPrimary,
        backgroundColor: colors.backgroundPrimary,
        border: `1px solid ${colors.borderDark}`,
        borderRadius: 4,
      }}
    >
      {pageSizes.map((pageSize) => (
        <option key={pageSize} value={pageSize}>{`${pageSize} rows`}</option>
      ))}
    </select>
  );
}
