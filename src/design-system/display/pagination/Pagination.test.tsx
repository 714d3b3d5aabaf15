/*
 * Tests the list of page numbers on its own, then the rendered pagination through what a user
 * sees, types and presses. By default, show renders page 5 of 5 with 45 rows. Its callbacks are
 * mocks that don't change any properties, so the displayed page and range stay as they are until a
 * test calls update, as the parent component would.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Locale, Pagination, PaginationVariant, PembloProvider, Theme } from '../..';
import { PembloProvider as OlderPembloProvider } from '../../older';
import { generatePages } from './generatePages';
import { type PaginationProps } from './Pagination';

function show(props: Partial<PaginationProps>, Provider = PembloProvider) {
  const [onChangePage, onChangeRowsPerPage] = [jest.fn(), jest.fn()];
  const createPagination = (changedProps: Partial<PaginationProps> = {}) => (
    <Provider theme={Theme.Dark} locale={Locale.en}>
      <Pagination
        currentPage={5}
        pageCount={5}
        itemCount={45}
        rowsPerPage={10}
        onChangePage={onChangePage}
        onChangeRowsPerPage={onChangeRowsPerPage}
        {...props}
        {...changedProps}
      />
    </Provider>
  );
  const { rerender } = render(createPagination());
  return {
    onChangePage,
    onChangeRowsPerPage,
    // The changed properties override the defaults and those given to show, but for this render
    // only. The next update starts from the original ones again.
    update: (changedProps: Partial<PaginationProps>) => rerender(createPagination(changedProps)),
  };
}

// Seven pages are still listed in full. With nine, gaps separate the current page and its
// neighbours from the first and last page.
test.each([
  [1, 1, [1]],
  [1, 0, []],
  [2, 4, [1, 2, 3, 4]],
  [4, 7, [1, 2, 3, 4, 5, 6, 7]],
  [5, 9, [1, '...', 4, 5, 6, '...', 9]],
  [10, 10, [1, '...', 9, 10]],
])('on page %d of %d, shows buttons for the pages %j', (currentPage, pageCount, expected) => {
  expect(generatePages(currentPage, pageCount)).toEqual(expected);
});

/**
 * Other elements can have the same label, and the field is the last of them. The events imitate a
 * user who enters the field, types and leaves it.
 */
const type = (page: string) => {
  const field = screen.getAllByLabelText('Page').at(-1)!;
  fireEvent(field, 'focus');
  fireEvent.changeText(field, page);
  fireEvent(field, 'blur');
};

test("opens the page whose number the user types, unless it doesn't exist", () => {
  const { onChangePage, update } = show({ variant: PaginationVariant.WithCounter });
  expect(screen.getByText('41-45 of 45')).toBeOnTheScreen();
  // These are a page after the last one, an empty text, the page that is already open and a
  // fraction.
  for (const page of ['6', '', '5', '2.5']) type(page);
  expect(onChangePage).not.toHaveBeenCalled();
  type('3');
  expect(onChangePage.mock.calls).toEqual([[3]]);

  // The field must follow the new property instead of keeping the typed 3.
  update({ currentPage: 1 });
  expect(screen.getByDisplayValue('1')).toBeOnTheScreen();
  expect(screen.getByText('1-10 of 45')).toBeOnTheScreen();
});

test('on the last page, disables the buttons for the next and last page', async () => {
  const { onChangePage, update } = show({ variant: PaginationVariant.WithCounter });
  // Page 5 is the last one, so First and Back report pages 1 and 4, while the presses on Next and
  // Last have no effect.
  for (const name of ['First', 'Back', 'Next', 'Last']) await userEvent.press(screen.getByRole('button', { name }));
  expect(onChangePage.mock.calls).toEqual([[1], [4]]);
  // Unlike the variant with a counter, the standard one leaves out the Next button on the last
  // page instead of disabling it.
  update({ variant: PaginationVariant.Standard });
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  expect(screen.getByRole('button', { name: 'Page 5' })).toBeSelected();
});

test('table pagination reports a new number of rows per page without changing the displayed range', async () => {
  const { onChangeRowsPerPage } = show({ variant: PaginationVariant.WithCounter });
  await userEvent.press(screen.getByRole('button', { name: 'Rows per page: 10' }));
  await userEvent.press(screen.getByRole('option', { name: '20' }));
  expect(onChangeRowsPerPage.mock.calls).toEqual([[20]]);
  expect(screen.queryByRole('option')).toBeNull();
  expect(screen.getByRole('button', { name: 'Rows per page: 20' })).toBeOnTheScreen();
  // The range still depends on the rowsPerPage property, which is 10 until the parent changes it.
  expect(screen.getByText('41-45 of 45')).toBeOnTheScreen();
});

test('table pagination shows no stray 0 if there are no rows', () => {
  show({ variant: PaginationVariant.WithCounter, currentPage: 1, pageCount: 0, itemCount: 0 });
  // React renders the number 0 as a child, so a condition such as itemCount && <Counter /> would
  // leave a 0 in the output.
  expect(JSON.stringify(screen.toJSON())).not.toMatch(/"children":\["0"/);
});

test('in the older design, table pagination shows both a row counter and page buttons', () => {
  // With this provider, the page buttons take the place of the number field next to the counter.
  show({ variant: PaginationVariant.WithCounter }, OlderPembloProvider);
  expect(screen.getByText('41-45 of 45 entries')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Page 4' })).toBeOnTheScreen();
});
