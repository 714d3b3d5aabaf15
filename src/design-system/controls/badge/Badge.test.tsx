import { render, screen } from '@testing-library/react-native';
import { Badge, BadgeSize, BadgeType, Color, type BadgeProps } from '../..';

test.each<[string, BadgeProps, object, boolean]>([
  ['of no kind informs', {}, { minHeight: 19, paddingHorizontal: 8, backgroundColor: Color.blue300 }, true],
  [
    'that is disabled loses its tint',
    { type: BadgeType.Success, disabled: true },
    { backgroundColor: Color.greyBlue700 },
    true,
  ],
  ['of the smallest size is a bare dot', { size: BadgeSize.XSmall }, { minHeight: 8, paddingHorizontal: 4 }, false],
  [
    'of an unknown kind is large and neutral',
    { size: 'huge' as BadgeSize, type: 'pink' as BadgeType },
    { minHeight: 26, backgroundColor: Color.greyBlue600 },
    true,
  ],
])('a badge %s', (_, props, style, hasText) => {
  render(<Badge label="New" testID="badge" {...props} />);
  expect(screen.getByTestId('badge')).toHaveStyle(style);
  expect(screen.queryByText('New') !== null).toBe(hasText);
});
