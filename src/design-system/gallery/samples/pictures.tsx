/*
 * Builds gallery tiles for icons, logos and illustrations by walking the name enumerations, so a
 * new member gets its tile without an edit here. A tile pairs a name with a draw function, and its
 * elements are not created until that function is called. Two illustrations that are components of
 * their own are appended by hand.
 */
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { OlderIconName } from '../../foundations/icons/olderIcons';
import { CalendarNoEventsIcon } from '../../foundations/illustrations/CalendarNoEventsIcon';
import { Illustration } from '../../foundations/illustrations/Illustration';
import { IllustrationName } from '../../foundations/illustrations/IllustrationName';
import { NewsRetryIcon } from '../../foundations/illustrations/NewsRetryIcon';
import { Logo } from '../../foundations/logo/Logo';
import { LogoSize } from '../../foundations/logo/LogoSize';
import { LogoVariant } from '../../foundations/logo/LogoVariant';
import { type Samples } from '../Samples';

const sizes = [16, 20, 24];

/**
 * The lookup uses the member's key, not its value, so an icon counts as older only if both
 * enumerations spell the key alike.
 */
export const iconSamples: Samples = {
  name: 'Icon',
  tiles: Object.entries(IconName).map(([member, name]) => ({
    name: member,
    onlyCurrent: !(member in OlderIconName),
    draw: () => sizes.map((size) => <Icon key={size} name={name} size={size} />),
  })),
};

export const logoSamples: Samples = {
  name: 'Logo',
  tiles: Object.values(LogoVariant).flatMap((variant) =>
    Object.values(LogoSize).map((size) => ({
      name: `${variant} ${size}`,
      draw: () => <Logo variant={variant} size={size} />,
    })),
  ),
};

/** Pictures that are no squares, by their width for each pixel of height. */
const ratios: Partial<Record<IllustrationName, number>> = {
  [IllustrationName.Coin]: 150 / 205,
  [IllustrationName.CryptoTrade]: 538 / 418,
};

export const illustrationSamples: Samples = {
  name: 'Illustration',
  tiles: [
    ...Object.entries(IllustrationName).map(([name, value]) => ({
      name,
      // The height stays 120 and the width follows the ratio: Coin gets 120 * 150 / 205, about 88,
      // while a name without a ratio falls back to 1 and gives a square.
      draw: () => <Illustration name={value} width={120 * (ratios[value] ?? 1)} height={120} />,
    })),
    { name: 'CalendarNoEventsIcon', onlyCurrent: true, draw: () => <CalendarNoEventsIcon size={88} /> },
    { name: 'NewsRetryIcon', onlyCurrent: true, draw: () => <NewsRetryIcon size={88} /> },
  ],
};
