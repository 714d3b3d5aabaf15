interface LayerPaint {
  /** Fixed colour. Defaults to the icon's colour. */
  color?: string;
  /** Whether the layer is translucent, as in the second tone of two-colour icons. */
  faint?: boolean;
}

/** Line with round ends and a width of 2 units, or a filled area. Both use a grid of 24 x 24 units. */
export type Layer = ({ line: string } | { area: string }) & LayerPaint;

/** Path data for a single line, which is enough for most icons, or a list of layers. */
export type GlyphData = string | Layer[];

/** Converts an icon's data to layers. Called once per icon. */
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
