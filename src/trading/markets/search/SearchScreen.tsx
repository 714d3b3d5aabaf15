/*
 * Provides the parts that both searches share: a header with back button, input and clear button,
 * and a view that picks between results, spinner, error and empty state. SearchScreen owns the
 * text and hands it to its children function twice, as typed and as debounced, so that the caller
 * decides what to query.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type TextInput } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  Input,
  InputSize,
  InputVariant,
  Spinner,
  useContentColumnInset,
  useLocale,
} from '~/design-system';
import { useDebounce } from '../../data/common/useDebounce';
import { LinearShadow } from '../../screen-kit/header/LinearShadow';
import { ListLoadError } from '../lists/ListLoadError';
import { SearchEmptyState } from '../lists/SearchEmptyState';
import { Header, InputWrapper } from './header';
import { type SearchProps } from './SearchProps';

const SEARCH_DEBOUNCE_MS = 200;
/**
 * LegacySearch skips its query below this length, so "eu" finds nothing and "eur" is searched.
 */
export const MIN_PHRASE_LENGTH = 3;

type Props = Pick<SearchProps, 'onNavigationGoBack'> & {
  /** Renders the search results. Called with the current input and the debounced search phrase. */
  children: (typed: string, phrase: string) => ReactNode;
};

/** Search field with results, for both back ends. */
export function SearchScreen({ onNavigationGoBack, children }: Props) {
  const { lang } = useLocale();
  const [typed, setTyped] = useState('');
  // Lags behind typed: three quick keystrokes lead to one new phrase, 200 ms after the last of
  // them.
  const phrase = useDebounce(typed, SEARCH_DEBOUNCE_MS);
  const field = useRef<TextInput>(null);
  // The empty dependency list focuses the field once, on mount, and not on later renders.
  useEffect(() => field.current?.focus(), []);
  // typed is emptied at once, but phrase keeps its old value until the debounce has passed. Focus
  // returns to the field, since pressing the button may have taken it.
  const clear = () => {
    setTyped('');
    field.current?.focus();
  };
  const paddingHorizontal = GridBasis + useContentColumnInset();
  const action = { type: ButtonType.Transparent, size: ButtonSize.Medium, fit: true };
  return (
    <>
      <Header style={{ paddingHorizontal }}>
        <Button
          {...action}
          icon={IconName.ChevronLeft}
          aria-label={lang('go_back')}
          onPress={() => onNavigationGoBack()}
        />
        <InputWrapper>
          <Input
            ref={field}
            aria-label={lang('search')}
            placeholder={lang('search')}
            size={InputSize.Medium}
            variant={InputVariant.Secondary}
            value={typed}
            onChange={setTyped}
          />
        </InputWrapper>
        <Button {...action} icon={IconName.Close} aria-label={lang('clear')} onPress={clear} />
        <LinearShadow edge="top" />
      </Header>
      {children(typed, phrase)}
    </>
  );
}

type SearchResultsViewProps = {
  hasRows: boolean;
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
  children: ReactNode;
};

/** Shows the results. If there are none, falls back to a spinner, an error or a hint. */
export function SearchResultsView({ hasRows, isLoading, hasFailed, onRetry, children }: SearchResultsViewProps) {
  // The order matters. Rows win over everything, so loading a further page or a failed reload
  // doesn't replace a visible list. Loading comes before the error, so that a retry shows the
  // spinner instead of the old failure.
  if (hasRows) return children;
  if (isLoading) return <Spinner />;
  return hasFailed ? <ListLoadError onRetry={onRetry} /> : <SearchEmptyState />;
}
