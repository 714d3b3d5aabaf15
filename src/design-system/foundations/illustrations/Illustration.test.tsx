import { render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Illustration } from './Illustration';
import { IllustrationName } from './IllustrationName';
import { images } from './images';

const sizes: Record<IllustrationName, [width: number, height: number]> = {
  coin: [150, 205],
  headphones: [400, 400],
  crossroads: [199, 199],
  orb: [600, 592],
  browserLogin: [288, 288],
  miningToaster: [747, 747],
  transaction: [240, 240],
  cryptoTrade: [538, 418],
  torvekLogo: [400, 400],
  favourites: [585, 579],
  search: [200, 200],
};

test.each(Object.values(IllustrationName))(
  'the illustration "%s" is a small RGBA image with the expected dimensions',
  (name) => {
    const [type, data = ''] = images[name].split(',');
    const png = Buffer.from(data, 'base64');
    expect(type).toBe('data:image/png;base64');
    expect([png.readUInt32BE(16), png.readUInt32BE(20)]).toEqual(sizes[name]);
    expect([...png.subarray(24, 26)]).toEqual([8, 6]);
    expect(png.length).toBeLessThan(15_000);
  },
);

test('renders an empty box of the given size for an unknown illustration', () => {
  render(<Illustration name={'nothing' as IllustrationName} width={40} height={30} />);
  expect(screen.UNSAFE_getByType(Image).props).toMatchObject({ source: undefined, style: { width: 40, height: 30 } });
});
