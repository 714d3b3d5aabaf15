/*
 * Turns the shadow tree of a surface into nested records that hold all that is needed to draw it.
 * `paint` lays the surface out first, because `paintView` reads the frames, and then goes through
 * the layers. Text gets its line breaks from the typesetting result, and drawings are copied
 * whole.
 */
import { layOut, typeset } from './layout';
import { type Drawn, drawnIn, isAway, layersOf } from './places';
import { type Family, isField, isText, type Props, propsOf, type ShadowNode } from './shadowTree';
import { drawn, enlarged, type Run, runsOf, valueOf } from './texts';

/** A view as it is drawn, with what lies in it, the lowest first. */
export type Painted = {
  name: Family['name'];
  left: number;
  top: number;
  width: number;
  height: number;
  props: Props;
  /** The words of a text or field. */
  runs?: Run[];
  children: Painted[];
};

const isDrawing = ({ name }: Family) => name.startsWith('RNSVG');

/**
 * Positions and sizes stay 0 because frames aren't consulted inside a drawing.
 */
const paintDrawing = (item: ShadowNode): Painted => ({
  name: item.family.name,
  left: 0,
  top: 0,
  width: 0,
  height: 0,
  props: propsOf(item.family),
  children: item.children.map(paintDrawing),
});

/** The words of a text, each of its lines by itself. */
function wordsAsSet(item: ShadowNode): Run[] {
  const { lines = [], isCut } = typeset(item.family) ?? {};
  let next = 0;
  return runsOf(item).map((run) => {
    // Splits by code point, so an emoji stored as a surrogate pair isn't cut in half.
    const signs = Array.from(drawn(run));
    const first = next;
    next += signs.length;
    const parts = lines.map(({ from, to }, index) => {
      const isHere = (place: number) => place >= first && place < next;
      const words = signs.slice(Math.max(0, from - first), Math.max(0, to - first)).join('');
      const ellipsis = isCut && index === lines.length - 1 && isHere(to) ? '…' : '';
      // The break belongs to the run that holds the line's first character, so a line made of
      // several runs gets just one.
      return (index > 0 && isHere(from) ? '\n' : '') + words + ellipsis;
    });
    return { ...run, text: parts.join('') };
  });
}

function paintView({ item, left, top, isOwn }: Drawn): Painted[] {
  const { family } = item;
  const isLetters = isText(family) || isField(family);
  const props = isLetters ? enlarged(propsOf(family)) : propsOf(family);
  if (isAway(family, props)) return [];
  const { width, height } = family.frame!;
  const children = isDrawing(family)
    ? item.children.map(paintDrawing)
    : isOwn && !isText(family)
      ? drawnIn(item.children, family.offset).flatMap(paintView)
      : [];
  const runs = isText(family) ? wordsAsSet(item) : isField(family) ? [{ text: valueOf(family), props }] : undefined;
  return [{ name: family.name, left, top, width, height, props, runs, children }];
}

export function paint(surfaceId: number) {
  layOut(surfaceId);
  return layersOf(surfaceId).flatMap(paintView);
}
