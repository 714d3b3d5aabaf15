import { render, screen } from '@testing-library/react-native';
import { Badge, BadgeSize, BadgeType, Color, type BadgeProps } from '../..';

test.each<[string, BadgeProps, object, boolean]>([
  [
    'has the info colours by default',
    {},
    { minHeight: 19, paddingHorizontal: 8, backgroundColor: Color.blue300 },
    true,
  ],
  ['is grey while disabled', { type: BadgeType.Success, disabled: true }, { backgroundColor: Color.greyBlue700 }, true],
  [
    'is a dot without text in the smallest size',
    { size: BadgeSize.XSmall },
    { minHeight: 8, paddingHorizontal: 4 },
    false,
  ],
  [
    'is large and neutral if its size and type are unknown',
    { size: 'huge' as BadgeSize, type: 'pink' as BadgeType },
    { minHeight: 26, backgroundColor: Color.greyBlue600 },
    true,
  ],
])('a badge %s', (_, props, style, hasText) => {
  render(<Badge label="New" testID="badge" {...props} />);
  expect(screen.getByTestId('badge')).toHaveStyle(style);
  expect(screen.queryByText('New') !== null).toBe(hasText);
});
