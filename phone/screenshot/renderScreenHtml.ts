import type { PaintedView } from '../natives/getPaintedViews';
import type { Props } from '../natives/shadowTree';

/** Converts a native colour, which is an ARGB number, to CSS. */
function toCssColor(value: unknown): string | undefined {
  if (typeof value !== 'number') return typeof value === 'string' ? value : undefined;
  const byte = (index: number) => (value >>> (8 * index)) & 255;
  return `rgb(${byte(2)} ${byte(1)} ${byte(0)} / ${byte(3) / 255})`;
}

const escapeHtml = (value: unknown) => String(value).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
const toInlineStyle = (rules: Record<string, string | undefined>) =>
  Object.entries(rules)
    .flatMap(([name, value]) => (value === undefined ? [] : [`${name}:${escapeHtml(value)}`]))
    .join(';');
const toPixels = (value: unknown) => (typeof value === 'number' ? `${value}px` : (value as string | undefined));

type Step = Record<string, unknown>;
const transformFormatters: Record<string, (value: unknown) => string> = {
  matrix: (value) => `matrix3d(${String(value)})`,
  translateX: (value) => `translateX(${toPixels(value)})`,
  translateY: (value) => `translateY(${toPixels(value)})`,
  scale: (value) => `scale(${String(value)})`,
  rotate: (value) => `rotate(${String(value)})`,
};
const getCssTransform = ({ transform }: Props) =>
  Array.isArray(transform)
    ? (transform as Step[])
        .flatMap((step) => Object.entries(step).map(([kind, value]) => transformFormatters[kind]?.(value) ?? ''))
        .join(' ')
    : undefined;

const sides = ['top', 'right', 'bottom', 'left'];
const capitalise = (side: string) => side[0]!.toUpperCase() + side.slice(1);

function getCssBorders(props: Props) {
  return Object.fromEntries(
    sides.map((side) => {
      const width = props[`border${capitalise(side)}Width`] ?? props.borderWidth;
      const paint = toCssColor(props[`border${capitalise(side)}Color`] ?? props.borderColor) ?? 'black';
      return [`border-${side}`, width ? `${toPixels(width)} solid ${paint}` : undefined];
    }),
  );
}

const corners = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];
const getCssBorderRadius = (props: Props) =>
  corners.map((corner) => toPixels(props[`border${corner}Radius`] ?? props.borderRadius ?? 0)).join(' ');

/** Returns the text padding on each side, in pixels. */
const getTextPaddings = (props: Props) =>
  sides.map((side) => {
    const axis = side === 'top' || side === 'bottom' ? 'Vertical' : 'Horizontal';
    return Number(props[`padding${capitalise(side)}`] ?? props[`padding${axis}`] ?? props.padding ?? 0);
  }) as [top: number, right: number, bottom: number, left: number];

const getCssTextStyle = (props: Props) => ({
  color: toCssColor(props.color),
  'font-size': toPixels(props.fontSize),
  'font-weight': props.fontWeight as string | undefined,
  'letter-spacing': toPixels(props.letterSpacing),
  'text-decoration': props.textDecorationLine as string | undefined,
  'text-transform': props.textTransform as string | undefined,
});

const renderText = ({ name, runs = [], props }: PaintedView) => {
  const line = Number(props.lineHeight ?? Number(props.fontSize ?? 14) * 1.17);
  const paddings = getTextPaddings(props);
  const isField = name.includes('TextInput') && !props.multiline;
  const style = toInlineStyle({
    ...getCssTextStyle({ fontSize: 14, color: 0xff000000, ...props }),
    padding: paddings.map(toPixels).join(' '),
    // Single-line text fields are centred vertically.
    'align-content': isField ? 'center' : undefined,
    'line-height': `${line}px`,
    'text-align': props.textAlign as string | undefined,
    // The phone has already broken the text into lines, except in multiline fields.
    'white-space': props.multiline ? 'pre-wrap' : 'pre',
  });
  const text = runs
    .map((run) => `<span style="${toInlineStyle(getCssTextStyle(run.props))}">${escapeHtml(run.text)}</span>`)
    .join('');
  const placeholder = `<span style="opacity:.5">${escapeHtml(props.placeholder ?? '')}</span>`;
  return `<p style="${style}">${runs.some((run) => run.text) ? text : placeholder}</p>`;
};

/**
 * Converts a fill or stroke of react-native-svg to CSS. It is either a colour or the current text colour. Returns
 * undefined if `propList` doesn't contain it, because the element then inherits it from its group.
 */
function getSvgPaint({ propList, ...props }: Props, name: 'fill' | 'stroke') {
  if (!(propList as string[] | undefined)?.includes(name)) return undefined;
  const { type = 0, payload } = (props[name] ?? {}) as { type?: number; payload?: unknown };
  return type === 0 ? (toCssColor(payload) ?? 'none') : 'currentColor';
}

const svgElements: Record<string, [tag: string, attributes: string[]]> = {
  RNSVGPath: ['path', ['d']],
  RNSVGCircle: ['circle', ['cx', 'cy', 'r']],
  RNSVGRect: ['rect', ['x', 'y', 'width', 'height', 'rx']],
};
function renderSvgElement({ name, props, children }: PaintedView): string {
  const [tag, own] = svgElements[name] ?? ['g', []];
  const attributes = {
    ...Object.fromEntries(own.map((attribute) => [attribute, props[attribute]])),
    fill: getSvgPaint(props, 'fill'),
    stroke: getSvgPaint(props, 'stroke'),
    'stroke-width': props.strokeWidth,
    opacity: props.opacity,
    transform: props.matrix && `matrix(${(props.matrix as number[]).join()})`,
  };
  const text = Object.entries(attributes).map(([key, value]) => (value ? ` ${key}="${escapeHtml(value)}"` : ''));
  return `<${tag}${text.join('')}>${children.map(renderSvgElement).join('')}</${tag}>`;
}

/** Labels for views whose content can't be rendered. */
const placeholderLabels: Record<string, string> = { RNCWebView: 'web view', RCTImageView: '', RCTImage: '' };

function renderView(painted: PaintedView): string {
  const { name, left, top, width, height, props, children, runs } = painted;
  // Text isn't clipped, because the browser's font may be slightly wider than the measured widths.
  const clipsContent =
    !runs && (props.overflow === 'hidden' || props.overflow === 'scroll' || name.includes('ScrollView'));
  const colours = props.colors as unknown[] | undefined;
  const box = toInlineStyle({
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
    background: colours ? `linear-gradient(${colours.map(toCssColor).join()})` : toCssColor(props.backgroundColor),
    opacity: props.opacity as string | undefined,
    transform: getCssTransform(props),
    overflow: clipsContent ? 'hidden' : undefined,
    'border-radius': getCssBorderRadius(props),
    ...getCssBorders(props),
  });
  if (name.startsWith('RNSVGSvgView')) {
    const { minX = 0, minY = 0, vbWidth = width, vbHeight = height } = props;
    const viewBox = `viewBox="${[minX, minY, vbWidth, vbHeight].join(' ')}"`;
    const textColor = toInlineStyle({ color: toCssColor(props.color ?? props.tintColor) });
    return `<svg ${viewBox} style="${box};${textColor}">${children.map(renderSvgElement).join('')}</svg>`;
  }
  const placeholder = name in placeholderLabels ? `<div class="placeholder">${placeholderLabels[name]}</div>` : '';
  const text = runs ? renderText(painted) : '';
  return `<div style="${box}">${placeholder}${text}${children.map(renderView).join('')}</div>`;
}

export const renderScreenHtml = (layers: PaintedView[], font: string) => `<!doctype html><style>
  @font-face { font-family: Roboto; font-weight: 100 900; src: url(data:font/woff2;base64,${font}); }
  body { margin: 0; overflow: hidden; font-family: Roboto; }
  div, svg { position: absolute; box-sizing: border-box; isolation: isolate; }
  p { margin: 0; box-sizing: border-box; width: 100%; height: 100%; }
  .placeholder { inset: 0; background: #8884; font: 12px Roboto; color: #888; }
</style>${layers.map(renderView).join('')}`;
