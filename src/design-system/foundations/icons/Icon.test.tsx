import { render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { Theme } from '../theme/Theme';
import { ThemeProvider } from '../theme/ThemeProvider';
import { Icon, type IconProps } from './Icon';
import { IconItems } from './IconItems';
import { IconName } from './IconName';
import { OlderIconName, OlderVectors } from './olderIcons';

const renderIconPaths = (props: IconProps) => {
  render(
    <ThemeProvider theme={Theme.Dark}>
      <Icon {...props} />
    </ThemeProvider>,
  );
  return screen.UNSAFE_queryAllByType(Path).map(({ props: path }) => path);
};

test('every icon has SVG paths with valid colours', () => {
  const hasValidPaths = (name: IconName) => {
    const paths = renderIconPaths({ name });
    return (
      paths.length > 0 && paths.every(({ d, fill, stroke }) => /^M[-\d.]/.test(d) && /^(#|white)/.test(fill ?? stroke))
    );
  };
  expect(Object.values(IconName).filter((name) => !hasValidPaths(name))).toEqual([]);
});

test('renders nothing for an unknown icon name', () => {
  expect(renderIconPaths({ name: 'Nothing' as IconName })).toEqual([]);
  expect(screen.toJSON()).toBeNull();
});

test('an icon uses the given colour and size', () => {
  expect(renderIconPaths({ name: 'Close', color: '#123456', size: '20px' })).toMatchObject([{ stroke: '#123456' }]);
  expect(screen.toJSON()).toMatchObject({ props: { bbWidth: 20, bbHeight: 20 } });
});

test('the current and the older design have the expected number of icons', () => {
  expect(IconItems).toHaveLength(232);
  expect(Object.keys(OlderIconName)).toHaveLength(198);
  expect(Object.keys(OlderVectors).toSorted()).toEqual(Object.values(OlderIconName).toSorted());
});
