import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, View } from 'react-native';
import {
  Box,
  Color,
  Divider,
  GridVariant,
  hexToRgba,
  Locale,
  PembloProvider,
  styled,
  Text,
  TextDecorator,
  type TextProps,
  TextSize,
  TextLineHeight,
  TextVariant,
  Theme,
  useTheme,
  Zone,
  ZoneProvider,
} from '..';
import { OlderPembloProvider } from '../PembloProvider';

const renderWithTheme = (theme: Theme, element: React.ReactNode) =>
  render(
    <PembloProvider theme={theme} locale={Locale.en}>
      {element}
    </PembloProvider>,
  );

test.each<[string, TextProps, object]>([
  ['default properties', {}, { fontSize: 16, fontWeight: '400', lineHeight: 24, color: Color.greyBlue999 }],
  ['the error variant', { variant: TextVariant.Error }, { color: Color.red600 }],
  ['the inversed variant', { variant: TextVariant.Inversed }, { color: Color.white }],
  [
    'a line height',
    { size: TextSize.size12, lineHeight: 1.33, lineHeightVariant: TextLineHeight.Relaxed },
    { lineHeight: 15.96 },
  ],
  ['a tight line height', { size: TextSize.size14, lineHeightVariant: TextLineHeight.Tight }, { lineHeight: 18.2 }],
  [
    'an underline',
    { variant: TextVariant.Success, decorator: TextDecorator.Underline },
    { textDecorationLine: 'underline', textDecorationColor: Color.green800 },
  ],
])('sets the size, colour and line height of text with %s', (_, props, style) => {
  renderWithTheme(Theme.Light, <Text {...props}>Gold</Text>);
  expect(screen.getByText('Gold')).toHaveStyle(style);
});

test("text in the older design uses the platform's default line height", () => {
  render(
    <OlderPembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Text>Gold</Text>
      <Text lineHeight={1.5}>Silver</Text>
    </OlderPembloProvider>,
  );
  expect(screen.getByText('Gold')).not.toHaveStyle({ lineHeight: 24 });
  expect(screen.getByText('Silver')).toHaveStyle({ lineHeight: 24 });
});

test.each([
  [undefined, undefined, undefined],
  [[1], undefined, [8, 8, 8, 8]],
  [[1, 0], undefined, [8, 0, 8, 0]],
  [[6, 3, 4], undefined, [48, 24, 32, 24]],
  [[1, 0, 0, 0], GridVariant.Tertiary, [4, 0, 0, 0]],
])('converts the margin %j of a box to pixels', (margin, variant, expected) => {
  render(<Box testID="box" margin={margin} variant={variant} flex={{ gap: 1 }} style={{ gap: 2 }} />);
  const [marginTop, marginRight, marginBottom, marginLeft] = expected ?? [];
  expect(screen.getByTestId('box')).toHaveStyle({ gap: 2, marginTop, marginRight, marginBottom, marginLeft });
});

test('a divider with the withText prop shows "OR"', () => {
  renderWithTheme(Theme.Dark, <Divider withText />);
  expect(screen.getByText('OR')).toBeOnTheScreen();
});

test('style templates can use the theme, component props and breakpoints', () => {
  const Panel = styled.View<{ $wide: boolean }>`
    width: ${({ $wide }) => ($wide ? 20 : 10)}px;
    background-color: ${({ theme }) => theme.colors.backgroundPrimary};
    ${({ theme }) => theme.zone.media[Zone.Small]`
      height: 5px;
    `}
    ${({ theme }) => theme.zone.media[Zone.XLarge]`
      height: 6px;
    `}
  `;
  renderWithTheme(Theme.Dark, <Panel $wide testID="panel" />);
  expect(screen.getByTestId('panel')).toHaveStyle({ width: 20, height: 5, backgroundColor: Color.greyBlue900 });
  expect(screen.getByTestId('panel').props).not.toHaveProperty('$wide');
});

test('ZoneProvider with ignoreHeight provides its own width and the window height', () => {
  const Size = () => {
    const { width, height } = useTheme().zone.layout;
    return <Text testID="size">{`${width} x ${height}`}</Text>;
  };
  renderWithTheme(
    Theme.Dark,
    <ZoneProvider ignoreHeight>
      <Size />
    </ZoneProvider>,
  );
  const { height } = Dimensions.get('window');
  fireEvent(screen.getByTestId('size'), 'layout', { nativeEvent: { layout: { width: 300, height: 40 } } });
  expect(screen.getByTestId('size')).toHaveTextContent(`300 x ${height}`);
});

test('applies a new theme without remounting the components', () => {
  const mounted = jest.fn();
  const Surface = () => <View ref={mounted} testID="surface" style={{ backgroundColor: useTheme().colors.overlay }} />;
  const { rerender } = renderWithTheme(Theme.Dark, <Surface />);
  expect(screen.getByTestId('surface')).toHaveStyle({ backgroundColor: 'rgba(3, 4, 6, 0.88)' });
  rerender(
    <PembloProvider theme={Theme.Light} locale={Locale.en}>
      <Surface />
    </PembloProvider>,
  );
  expect(screen.getByTestId('surface')).toHaveStyle({ backgroundColor: 'rgba(3, 4, 6, 0.72)' });
  expect(mounted).toHaveBeenCalledTimes(1);
});

test.each([
  ['#000', '0.3', 'rgba(0, 0, 0, 0.3)'],
  ['#1866e0', '0.08', 'rgba(24, 102, 224, 0.08)'],
  ['rgba(24, 102, 224, 0.08)', '1', 'rgba(24, 102, 224, 1)'],
  ['transparent', '0.5', 'transparent'],
])('converts the colour %s with the opacity %s to %s', (color, opacity, expected) => {
  expect(hexToRgba(color, opacity)).toBe(expected);
});
