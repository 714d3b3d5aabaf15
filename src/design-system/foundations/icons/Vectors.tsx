import { Glyph } from './Glyph';
import { glyphs } from './glyphs';
import { IconName } from './IconName';
import { type GlyphData, type GlyphProps } from './layers';

export type Vector = (props: Omit<GlyphProps, 'glyph'>) => React.ReactNode;

const toVector = (glyph: GlyphData): Vector =>
  function Vector(props) {
    return <Glyph glyph={glyph} {...props} />;
  };

/** The drawing of each icon, found by the value of its `IconName`. */
export const Vectors = Object.fromEntries(
  Object.entries(IconName).map(([member, value]) => [value, toVector(glyphs[member as keyof typeof IconName])]),
) as Record<IconName, Vector>;
