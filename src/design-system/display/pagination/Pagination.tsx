/*
 * Draws the page navigation in one of three layouts, with a row counter if the variant asks for it
 * and its data is complete. Pagination chooses the layout from the variant, that data and the
 * theme, then passes it the current page, the page count and the callback. No page state is kept
 * here: buttons and the number field call onChangePage, and the display follows once the parent
 * passes a new currentPage. The layouts share Row, and two of them also share the arrows that give
 * way to a placeholder at either end.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputSize } from '../../controls/input/enumerations';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { useTheme } from '../../foundations/theme/useTheme';
import { ThemeZone } from '../../foundations/theme/zones';
import { IconItem, InputItem, PageCount, PageItem, Placeholder } from './paginationItems';
import { Counter } from './Counter';
import { Ellipsis, generatePages } from './generatePages';
import { PaginationVariant } from './PaginationVariant';

export interface PaginationProps {
  /** Starts at 1. Controlled by the parent component. */
  currentPage: number;
  /**
   * Can be 0 if there are no rows. The standard layout then has no page buttons.
   */
  pageCount: number;
  onChangePage: (page: number) => void;
  variant?: PaginationVariant;
  /** Number of rows on all pages. Required for the counter, like the next two properties. */
  itemCount?: number;
  rowsPerPage?: number;
  onChangeRowsPerPage?: (rows: number) => void;
  testID?: string;
}

type PageNavigationProps = Pick<PaginationProps, 'currentPage' | 'pageCount' | 'onChangePage'>;

export function Pagination({
  variant = PaginationVariant.Standard,
  itemCount,
  rowsPerPage,
  onChangeRowsPerPage,
  testID,
  ...pages
}: PaginationProps) {
  const { zone, traits } = useTheme();
  const { lang } = useLocale();
  // The double negations turn a 0 into false, because the View below would otherwise get the 0 as
  // a child. Checking hasCounter also tells TypeScript that the three optional properties are
  // defined when they are passed to Counter.
  const hasCounter = variant === PaginationVariant.WithCounter && !!itemCount && !!rowsPerPage && onChangeRowsPerPage;
  const isWide = zone.layout.width >= ThemeZone.sizes.xLarge;
  // Falls back to the standard layout if the counter's data is incomplete. An itemCount of 0
  // counts as incomplete, so an empty table gets this layout too.
  const Layout =
    layouts[variant === PaginationVariant.WithCounter && !hasCounter ? PaginationVariant.Standard : variant];
  // The counter and the pages are stacked by default and stand side by side on wide layouts. If
  // the theme has a separate counter, StandardPagination replaces the chosen layout. That affects
  // only the variant with a counter, since hasCounter is false for the others.
  return (
    <View
      role="navigation"
      aria-label={lang('page')}
      testID={testID}
      style={[
        isWide && styles.wide,
        { justifyContent: variant === PaginationVariant.WithCounter ? 'space-between' : 'flex-end' },
      ]}
    >
      {hasCounter && (
        <Counter
          currentPage={pages.currentPage}
          itemCount={itemCount}
          rowsPerPage={rowsPerPage}
          onSelection={onChangeRowsPerPage}
        />
      )}
      {traits.pagination.hasSeparateCounter && hasCounter ? <StandardPagination {...pages} /> : <Layout {...pages} />}
    </View>
  );
}

/**
 * Page 5 of 9 gives 1, a gap, 4, 5, 6, a gap and 9. Both gaps have the same text, so their keys
 * need the index, whereas a page number identifies its button even when its position in the list
 * changes.
 */
function StandardPagination({ currentPage, pageCount, onChangePage }: PageNavigationProps) {
  return (
    <Row>
      <PreviousPageButton currentPage={currentPage} onChangePage={onChangePage} />
      {generatePages(currentPage, pageCount).map((page, index) =>
        page === Ellipsis ? (
          <Placeholder key={`gap ${index}`} text={Ellipsis} />
        ) : (
          <PageItem key={page} pageNumber={page} isActive={page === currentPage} onPress={onChangePage} />
        ),
      )}
      <NextPageButton currentPage={currentPage} pageCount={pageCount} onChangePage={onChangePage} />
    </Row>
  );
}

/**
 * A number field replaces the page buttons, so the row has the same parts however many pages there
 * are.
 */
function CompactPagination({ currentPage, pageCount, onChangePage }: PageNavigationProps) {
  return (
    <Row>
      <PreviousPageButton currentPage={currentPage} onChangePage={onChangePage} />
      <InputItem pageNumber={currentPage} pageCount={pageCount} size={InputSize.Medium} onChange={onChangePage} />
      <PageCount pageCount={pageCount} />
      <NextPageButton currentPage={currentPage} pageCount={pageCount} onChangePage={onChangePage} />
    </Row>
  );
}

/**
 * Keeps its four arrows at both ends and disables those that lead nowhere, instead of showing
 * placeholders. On page 2 of 5, they lead to pages 1, 1, 3 and 5.
 */
function CounterPagination({ currentPage, pageCount, onChangePage }: PageNavigationProps) {
  const { lang } = useLocale();
  const isFirst = currentPage === 1;
  // The current page can exceed the page count for a while: with 45 rows, going from 10 to 20 rows
  // per page leaves 3 pages while page 5 may still be open. The last two arrows are then disabled
  // as well.
  const isLast = currentPage >= pageCount;
  // First and back have the same icon, as do next and last, so the outer two arrows set their own
  // labels to be distinguishable for screen readers.
  const arrowProps = { onPress: onChangePage };
  return (
    <Row>
      <InputItem pageNumber={currentPage} pageCount={pageCount} size={InputSize.Small} onChange={onChangePage} />
      <PageCount pageCount={pageCount} />
      <IconItem
        {...arrowProps}
        aria-label={lang('icon_first')}
        iconName={IconName.ChevronLeft}
        pageNumber={1}
        disabled={isFirst}
      />
      <IconItem {...arrowProps} iconName={IconName.ChevronLeft} pageNumber={currentPage - 1} disabled={isFirst} />
      <IconItem {...arrowProps} iconName={IconName.ChevronRight} pageNumber={currentPage + 1} disabled={isLast} />
      <IconItem
        {...arrowProps}
        aria-label={lang('icon_last')}
        iconName={IconName.ChevronRight}
        pageNumber={pageCount}
        disabled={isLast}
      />
    </Row>
  );
}

/**
 * The components are defined once, outside Pagination. If they were created while rendering, React
 * would see a new type each time and mount the layout again.
 */
const layouts = {
  [PaginationVariant.Standard]: StandardPagination,
  [PaginationVariant.Compact]: CompactPagination,
  [PaginationVariant.WithCounter]: CounterPagination,
};

/**
 * On page 1, the placeholder ensures that page 0 can't be requested.
 */
const PreviousPageButton = ({ currentPage, onChangePage }: Omit<PageNavigationProps, 'pageCount'>) =>
  currentPage === 1 ? (
    <Placeholder />
  ) : (
    <IconItem iconName={IconName.ChevronLeft} pageNumber={currentPage - 1} onPress={onChangePage} />
  );

/**
 * With a page count of 0, page 1 isn't below it, so the placeholder appears here too.
 */
const NextPageButton = ({ currentPage, pageCount, onChangePage }: PageNavigationProps) =>
  currentPage < pageCount ? (
    <IconItem iconName={IconName.ChevronRight} pageNumber={currentPage + 1} onPress={onChangePage} />
  ) : (
    <Placeholder />
  );

/**
 * With a separate counter, the row is centred on narrow layouts and right-aligned on wide ones.
 * Otherwise it is right-aligned at any width, with gaps between its items.
 */
function Row({ children }: { children: ReactNode }) {
  const { zone, traits } = useTheme();
  const isWide = zone.layout.width >= ThemeZone.sizes.xLarge;
  const older = { justifyContent: isWide ? 'flex-end' : 'center' } as const;
  return <View style={[styles.row, traits.pagination.hasSeparateCounter ? older : styles.spaced]}>{children}</View>;
}

const styles = StyleSheet.create({
  wide: { flexDirection: 'row' },
  row: { flexDirection: 'row', alignItems: 'center' },
  spaced: { justifyContent: 'flex-end', gap: 4, marginTop: 8 },
});
