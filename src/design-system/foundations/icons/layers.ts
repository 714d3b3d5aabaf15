interface LayerPaint {
  /** A colour of its own; without one the layer takes the colour that the icon is given. */
  color?: string;
  /** The second tone of a two-colour icon: the icon's colour, weaker. */
  faint?: boolean;
}

/** A line 2 units wide with round ends, or a filled area, both on a grid of 24 units. */
export type Layer = ({ line: string } | { area: string }) & LayerPaint;

/** Most icons are a single line and kept as its path data alone. */
export type GlyphData = string | Layer[];

/** Takes the table's short form apart, once for each icon. */
export const getGlyphLayers = (glyph: GlyphData) =>
  (typeof glyph === 'string' ? [{ line: glyph }] : glyph).map((layer: Layer, id) => ({
    id,
    d: 'line' in layer ? layer.line : layer.area,
    isLine: 'line' in layer,
    color: layer.color,
    opacity: layer.faint ? 0.4 : undefined,
  }));

export interface GlyphProps {
  layers: ReturnType<typeof getGlyphLayers>;
  width: number;
  height: number;
  fill: string;
}
