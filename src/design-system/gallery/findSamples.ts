import { type ComponentSamples } from './ComponentSamples';

/** "Progress bar" is also found by its name in code, `ProgressBar`. */
const normaliseName = (name: string) => name.toLowerCase().replace(/[\s-]/g, '');

/** The samples whose component has such a name, and the pictures that have one of their own. */
export function findSamples(all: readonly ComponentSamples[], search: string, isOlder: boolean): ComponentSamples[] {
  const isWanted = (name: string) => normaliseName(name).includes(normaliseName(search));
  const isOffered = ({ onlyCurrent }: { onlyCurrent?: boolean }) => !(isOlder && onlyCurrent);
  return all.filter(isOffered).flatMap((section): ComponentSamples[] => {
    const isNamed = isWanted(section.name);
    const tiles = section.tiles?.filter((tile) => isOffered(tile) && (isNamed || isWanted(tile.name)));
    if (!isNamed) return tiles?.length ? [{ name: section.name, tiles }] : [];
    const samples = Object.entries(section.samples ?? {}).filter(
      ([, sample]) => typeof sample === 'function' || isOffered(sample),
    );
    return [{ ...section, samples: Object.fromEntries(samples), tiles }];
  });
}
