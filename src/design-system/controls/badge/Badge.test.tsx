import { render, screen } from '@testing-library/react-native';
import { Badge, BadgeSize, BadgeType, Color, type BadgeProps } from '../..';

test.each<[string, BadgeProps, object, boolean]>([
  ['has neither a type nor a size', {}, { minHeight: 19, paddingHorizontal: 8, backgroundColor: Color.blue300 }, true],
  ['is disabled', { type: BadgeType.Success, disabled: true }, { backgroundColor: Color.greyBlue700 }, true],
  ['has the smallest size', { size: BadgeSize.XSmall }, { minHeight: 8, paddingHorizontal: 4 }, false],
  [
    'has an unknown size and type',
    { size: 'huge' as BadgeSize, type: 'pink' as BadgeType },
    { minHeight: 26, backgroundColor: Color.greyBlue600 },
    true,
  ],
])('sets the size and colours of a badge that %s', (_, props, style, hasText) => {
  render(<Badge label="New" testID="badge" {...props} />);
  expect(screen.getByTestId('badge')).toHaveStyle(style);
  expect(screen.queryByText('New') !== null).toBe(hasText);
});
