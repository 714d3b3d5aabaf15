/*
 * Shows a table of sample files that can be removed or marked as previewed, in local state only.
 */
import { IconName } from '~/design-system';
import { type FileRow, FileTable } from '~/funding-frontend';
import { CellButton, useEditableRows } from './sampleRows';

/**
 * Never modified: the hook works on copies, so the panel starts with these three names again when
 * it is remounted.
 */
const sampleFiles: readonly FileRow[] = ['March wires.csv', 'April wires.csv', 'Cheques.csv'].map((name) => ({ name }));

export function FilesPanel() {
  // Both functions find a row by object identity, so they must be given the row object that the
  // table passes back, not a rebuilt one with the same name.
  const { rows, change, remove } = useEditableRows(sampleFiles);
  return (
    <FileTable
      data={rows}
      onRemove={(row) => (
        <CellButton title="Remove" icon={IconName.Delete} rowName={row.name} onPress={() => remove(row)} />
      )}
      onPreview={(row) => (
        <CellButton
          title="Preview"
          icon={IconName.Show}
          rowName={row.name}
          onPress={() => change(row, { name: `${row.name} (previewed)` })}
        />
      )}
    />
  );
}
