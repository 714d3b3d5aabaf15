interface LayerPaint {
  /** Fixed colour. If omitted, the layer has the colour of the icon. */
  color?: string;
  /** Whether the layer is translucent. Used for the second tone of two-colour icons. */
  faint?: boolean;
}

/** Line with round ends that is 2 units wide, or a filled area. Both are drawn on a grid of 24 x 24 units. */
export type Layer = ({ line: string } | { area: string }) & LayerPaint;

/** Most icons are a single line, for which a string with the path data is enough. */
export type GlyphData = string | Layer[];

/** Converts the data of an icon to layers. Called once for each icon. */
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
