/*
 * Shows a table of generated upload results, where opening a row's link only changes its state
 * text to "Opened" in local state.
 */
import { IconName, Text, TextSize } from '~/design-system';
import { type FileUploadResultRow, FileUploadResultTable } from '~/funding-frontend';
import { CellButton, useEditableRows, sampleUsernames } from './sampleRows';

/**
 * Indexes 0, 3 and 6 are "Not booked", since their remainder is 0. Index 5 gives id 6, "Booked",
 * "rmorgan", account "7100052", amount 775 and "FILE-2006".
 */
const sampleUploadResults = Array.from({ length: 8 }, (_, index): FileUploadResultRow => ({
  id: index + 1,
  state: index % 3 ? 'Booked' : 'Not booked',
  username: sampleUsernames[index % 4]!,
  account: `71000${index}2`,
  amount: 400 + 75 * index,
  external_ref: `FILE-${2001 + index}`,
}));

export function UploadResultsPanel() {
  // `change` replaces the row with a merged copy, so the fields other than the state are kept.
  const { rows, change } = useEditableRows(sampleUploadResults);
  return (
    <FileUploadResultTable
      data={rows}
      renderState={({ state }) => <Text size={TextSize.size14}>{state}</Text>}
      showLink={(row) => (
        <CellButton
          title="Open"
          icon={IconName.Link}
          rowName={row.external_ref}
          onPress={() => change(row, { state: 'Opened' })}
        />
      )}
    />
  );
}
