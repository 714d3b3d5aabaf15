/*
 * Shows the pagination variants over an imagined list of 95 items, with the page and the rows per
 * page held in a wrapper's state.
 */
import { useState } from 'react';
import { Pagination } from '../../display/pagination/Pagination';
import { PaginationVariant } from '../../display/pagination/PaginationVariant';
import { Box } from '../../foundations/box/Box';
import { type ComponentSamples } from '../ComponentSamples';

function StatefulPagination({ variant }: { variant: PaginationVariant }) {
  const [currentPage, setCurrentPage] = useState(3);
  // The page count follows from this: 95 / 10 is 9.5, rounded up to 10, so the last 5 items get a
  // page.
  const [rowsPerPage, setRowsPerPage] = useState(10);
  return (
    <Box style={{ width: '100%' }}>
      <Pagination
        variant={variant}
        currentPage={currentPage}
        pageCount={Math.ceil(95 / rowsPerPage)}
        onChangePage={setCurrentPage}
        itemCount={95}
        rowsPerPage={rowsPerPage}
        onChangeRowsPerPage={(rows) => {
          setRowsPerPage(rows);
          // Returns to the first page because the old one may no longer exist: at 50 rows there
          // are 2 pages, and page 3 would be out of range.
          setCurrentPage(1);
        }}
      />
    </Box>
  );
}

export const paginationSamples: ComponentSamples = {
  name: 'Pagination',
  samples: {
    'Page buttons': () => <StatefulPagination variant={PaginationVariant.Standard} />,
    'Page number input': () => <StatefulPagination variant={PaginationVariant.Compact} />,
    'With a row counter': () => <StatefulPagination variant={PaginationVariant.WithCounter} />,
  },
};
