import { layOut } from './layout';
import { type Drawn, drawnIn, isAway, layersOf } from './places';
import { type Family, isField, isText, type Props, propsOf, type ShadowNode } from './shadowTree';
import { enlarged, type Run, runsOf, valueOf } from './texts';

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

const paintDrawing = (item: ShadowNode): Painted => ({
  name: item.family.name,
  left: 0,
  top: 0,
  width: 0,
  height: 0,
  props: propsOf(item.family),
  children: item.children.map(paintDrawing),
});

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
  const runs = isText(family) ? runsOf(item) : isField(family) ? [{ text: valueOf(family), props }] : undefined;
  return [{ name: family.name, left, top, width, height, props, runs, children }];
}

export function paint(surfaceId: number) {
  layOut(surfaceId);
  return layersOf(surfaceId).flatMap(paintView);
}
