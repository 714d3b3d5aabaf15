import { Glyph } from './Glyph';
import { glyphs } from './glyphs';
import { IconName } from './IconName';
import { getGlyphLayers, type GlyphData, type GlyphProps } from './layers';

export type Vector = (props: Omit<GlyphProps, 'layers'>) => React.ReactNode;

const createVector = (glyph: GlyphData): Vector => {
  const layers = getGlyphLayers(glyph);
  return function Vector(props) {
    return <Glyph layers={layers} {...props} />;
  };
};

/** SVG component for each icon, keyed by `IconName` value. */
export const Vectors = Object.fromEntries(
  Object.entries(IconName).map(([member, value]) => [value, createVector(glyphs[member as keyof typeof IconName])]),
) as Record<IconName, Vector>;
