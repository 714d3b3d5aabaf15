const parseNumber = (text, fallback = 0) => (text === undefined ? fallback : Number(text));

const createCirclePath = (cx, cy, r) => `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const createRectanglePath = (x, y, width, height, r) =>
  r === 0
    ? `M${x} ${y}h${width}v${height}h${-width}z`
    : `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
      `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}z`;

const pathBuilders = {
  path: ({ d }) => d,
  circle: ({ cx, cy, r }) => createCirclePath(parseNumber(cx), parseNumber(cy), parseNumber(r)),
  rect: ({ x, y, width, height, rx }) =>
    createRectanglePath(parseNumber(x), parseNumber(y), parseNumber(width), parseNumber(height), parseNumber(rx)),
};

/**
 * Returns the shapes of a flat SVG file as path data. Keeps only the properties that the icon table supports: whether a
 * shape is a line or an area, its colour (undefined if it has the icon's colour), and whether it is faint.
 */
export function readSvgShapes(svg) {
  const elements = [...svg.replace(/<mask.*?<\/mask>/gs, '').matchAll(/<(\w+)([^>]*?)\/?>/g)].map(([, tag, text]) => ({
    tag,
    attributes: Object.fromEntries([...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value])),
  }));
  const root = elements.find(({ tag }) => tag === 'svg').attributes;
  return elements.flatMap(({ tag, attributes }) => {
    const { fill = root.fill, stroke = root.stroke ?? 'none', opacity } = attributes;
    if (!pathBuilders[tag] || (fill === 'none' && stroke === 'none')) return [];
    const line = stroke !== 'none';
    const paint = line ? stroke : fill;
    return [
      {
        d: pathBuilders[tag](attributes),
        line,
        color: paint === 'currentColor' ? undefined : paint,
        faint: opacity !== undefined,
      },
    ];
  });
}
