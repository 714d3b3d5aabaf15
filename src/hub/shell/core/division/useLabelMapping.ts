import { divisions, getLabel as findLabel } from '~/page-kit';
import { useDivisionConfigContext } from './DivisionConfigProvider';

/** Picks the division's own variant of a text: `info_kel` before `info`. */
export function useLabelMapping() {
  const name = useDivisionConfigContext()?.name;
  const division = divisions.find((candidate) => candidate.name === name)?.division_id;
  return {
    getLabel: <Label, Key extends string>(messages: Readonly<Record<Key, Label>>, key: Key) =>
      // The plain text is always there.
      findLabel<Label>(messages, key, division)!,
  };
}
