import type { Device } from './device';
import type { Keyboard } from './keyboard';
import { getTextScale, measureText } from './textSize';
import { isInput, isText, type View } from './view';
import type { ViewTree } from './viewTree';

/** A colour as the native side gets it: 0xAARRGGBB, or an object for one of the system's own. */
const toColor = (value: unknown) => {
  if (typeof value !== 'number') return value ? 'gray' : undefined;
  const [alpha, ...rgb] = [24, 16, 8, 0].map(shift => (value >>> shift) & 255);
  return `rgba(${rgb.join()},${(alpha / 255).toFixed(3)})`;
};

const escape = (text: unknown) =>
  String(text).replace(/[&<"]/g, character => `&#${character.charCodeAt(0)};`);

const toPixels = (value: unknown) => (typeof value === 'number' ? `${value}px` : undefined);

const toCss = (styles: Record<string, string | number | null | undefined>) =>
  Object.entries(styles)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}:${value}`)
    .join(';');

const toTransform = (transform: unknown) =>
  Array.isArray(transform)
    ? transform
        .flatMap(part => Object.entries<any>(part))
        .map(([name, value]) =>
          name === 'matrix'
            ? `matrix3d(${value.join()})`
            : `${name}(${typeof value === 'number' && name.startsWith('translate') ? `${value}px` : value})`,
        )
        .join(' ') || undefined
    : undefined;

const EDGES = ['Top', 'Right', 'Bottom', 'Left'];
const CORNERS = {
  TopLeft: 'top-left',
  TopRight: 'top-right',
  BottomLeft: 'bottom-left',
  BottomRight: 'bottom-right',
};

const boxStyles = ({ props }: View) => ({
  background: toColor(props.backgroundColor),
  opacity: props.opacity,
  overflow: /hidden|scroll/.test(props.overflow) ? 'hidden' : undefined,
  transform: toTransform(props.transform),
  'z-index': props.zIndex,
  'border-radius': toPixels(props.borderRadius),
  ...Object.fromEntries(
    Object.entries(CORNERS).map(([name, css]) => [
      `border-${css}-radius`,
      toPixels(props[`border${name}Radius`]),
    ]),
  ),
  ...Object.fromEntries(
    EDGES.map(edge => {
      const width = props[`border${edge}Width`] ?? props.borderWidth;
      const color = toColor(props[`border${edge}Color`] ?? props.borderColor) ?? 'black';
      return [`border-${edge.toLowerCase()}`, width ? `${width}px solid ${color}` : undefined];
    }),
  ),
});

/** How far texts and fields keep from their edges. */
const getPadding = ({ props }: View) => {
  const of = (side: string, axis: string) =>
    props[`padding${side}`] ?? props[`padding${axis}`] ?? props.padding ?? 0;
  const [top, right] = [of('Top', 'Vertical'), of('Right', 'Horizontal')];
  const [bottom, left] = [of('Bottom', 'Vertical'), of('Left', 'Horizontal')];
  return { width: left + right, css: `${top}px ${right}px ${bottom}px ${left}px` };
};

const SHAPES: Record<string, string> = {
  RNSVGCircle: 'circle',
  RNSVGClipPath: 'clipPath',
  RNSVGDefs: 'defs',
  RNSVGEllipse: 'ellipse',
  RNSVGGroup: 'g',
  RNSVGLine: 'line',
  RNSVGPath: 'path',
  RNSVGRect: 'rect',
};
const MEASURES = [
  'd',
  'x',
  'y',
  'width',
  'height',
  'cx',
  'cy',
  'r',
  'rx',
  'ry',
  'x1',
  'x2',
  'y1',
  'y2',
];

const drawShape = ({ name, props, children }: View): string => {
  const inner = children.map(drawShape).join('');
  const shape = SHAPES[name];
  if (!shape) return '';
  const paint = (key: string) => {
    if (!props.propList?.includes(key)) return undefined;
    const { payload } = props[key] ?? {};
    // A gradient, as of the loaders, shows as grey.
    if (props[key]?.brushRef) return '#8884';
    return props[key] ? (toColor(payload) ?? 'currentColor') : 'none';
  };
  const attributes = {
    id: props.name,
    'clip-path': props.clipPath && `url("#${props.clipPath}")`,
    ...Object.fromEntries(MEASURES.map(key => [key, props[key]])),
    transform: props.matrix && `matrix(${props.matrix.join(' ')})`,
    opacity: props.opacity,
    fill: paint('fill'),
    stroke: paint('stroke'),
    'stroke-width': props.strokeWidth,
  };
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}="${escape(value)}"`);
  return `<${shape} ${written.join(' ')}>${inner}</${shape}>`;
};

/** The screen as a web page. Web pages inside the app, pictures and maps are grey boxes. */
export const drawScreen = (
  tree: ViewTree,
  { width, height, fontScale }: Device,
  keyboard: Keyboard,
) => {
  const textStyles = ({ props }: View, scale: number) => ({
    color: toColor(props.color),
    'font-size': toPixels(props.fontSize && props.fontSize * scale),
    'line-height': toPixels(props.lineHeight && props.lineHeight * scale),
    'font-variant-numeric': props.fontVariant?.join(' '),
    'font-weight': /Bold/.test(props.fontFamily)
      ? 700
      : /Medium/.test(props.fontFamily)
        ? 500
        : undefined,
  });
  const drawText = (view: View, scale: number): string =>
    view.name === 'RCTRawText'
      ? escape(view.props.text)
      : `<span style="${toCss(textStyles(view, scale))}">${drawTexts(view, scale)}</span>`;

  const drawTexts = ({ children }: View, scale: number) =>
    children.map(child => drawText(child, scale)).join('');

  const windows: View[] = [];
  const draw = (view: View): string => {
    const frame = tree.frameOf(view);
    if (!frame || !tree.isShown(view)) return '';
    const { name, props } = view;
    if (name === 'RCTModalHostView' && !windows.includes(view)) {
      windows.push(view);
      return '';
    }
    const place = {
      position: 'absolute',
      left: toPixels(frame.x),
      top: toPixels(frame.y),
      width: toPixels(frame.width),
      height: toPixels(frame.height),
      ...boxStyles(view),
    };
    if (name.startsWith('RNSVGSvgView')) {
      const box = [props.minX, props.minY, props.vbWidth, props.vbHeight];
      const viewBox = props.vbWidth ? `viewBox="${box.join(' ')}"` : '';
      const color = toColor(props.tintColor ?? props.color);
      return `<svg ${viewBox} style="${toCss({ ...place, color })}">${view.children.map(drawShape).join('')}</svg>`;
    }
    if (isText(view)) {
      const padding = getPadding(view);
      const neededWidth = measureText(view, Infinity, fontScale).width;
      const room = frame.width - padding.width;
      const fit = props.adjustsFontSizeToFit ? Math.min(room / neededWidth, 1) : 1;
      const scale = getTextScale(view, fontScale) * fit;
      const lineHeight = (props.lineHeight ?? (props.fontSize ?? 14) * 1.21) * scale;
      const isOneLine = props.numberOfLines === 1 || frame.height < 1.5 * lineHeight;
      const isCut = props.numberOfLines && neededWidth * fit > room + 1;
      const styles = {
        ...place,
        display: 'grid',
        'grid-template-columns': '100%',
        'align-content': props.textAlignVertical === 'center' ? 'center' : 'start',
        'text-align': props.textAlign,
        padding: padding.css,
        ...textStyles(view, scale),
      };
      const lines = {
        'white-space': isOneLine ? 'nowrap' : 'pre-wrap',
        ...(isCut && {
          display: isOneLine ? 'block' : '-webkit-box',
          overflow: 'hidden',
          'text-overflow': 'ellipsis',
          '-webkit-box-orient': 'vertical',
          '-webkit-line-clamp': props.numberOfLines,
        }),
      };
      return `<div style="${toCss(styles)}"><div style="${toCss(lines)}">${drawTexts(view, scale)}</div></div>`;
    }
    if (isInput(view)) {
      const styles = {
        ...place,
        ...textStyles(view, getTextScale(view, fontScale)),
        ...(!props.text && { color: toColor(props.placeholderTextColor) }),
        display: 'flex',
        'align-items': props.multiline ? 'start' : 'center',
        overflow: 'hidden',
        'white-space': 'nowrap',
        padding: getPadding(view).css,
      };
      return `<div style="${toCss(styles)}">${escape(props.text || props.placeholder || '')}</div>`;
    }
    const { x = 0, y = 0 } = tree.scrolledBy(view) ?? {};
    const inner = tree.childrenInFront(view).map(draw).join('');
    const isUnknown = /WebView|Image|Indicator|ProgressBar|Switch/.test(name);
    const background = isUnknown ? '#8884' : place.background;
    // Places count from the outer edge of the border.
    const content = {
      position: 'absolute',
      top: toPixels(-(props.borderTopWidth ?? props.borderWidth ?? 0)),
      left: toPixels(-(props.borderLeftWidth ?? props.borderWidth ?? 0)),
      width: place.width,
      height: place.height,
      transform: x || y ? `translate(${-x}px,${-y}px)` : undefined,
    };
    return `<div style="${toCss({ ...place, background })}"><div style="${toCss(content)}">${inner}</div></div>`;
  };
  const page = {
    margin: 0,
    position: 'relative',
    width: `${width}px`,
    height: `${height}px`,
    overflow: 'hidden',
    font: '14px Inter, sans-serif',
  };
  const keys = {
    position: 'fixed',
    top: toPixels(height - keyboard.getHeight()),
    width: toPixels(width),
    height: toPixels(keyboard.getHeight()),
    background: '#888',
  };
  const layers = tree.getRoots().map(draw);
  // Over everything else, wherever they hang in the tree. Each may hold further ones.
  for (const view of windows) layers.push(draw(view));
  return `<!doctype html><meta charset="utf-8"><style>* { box-sizing: border-box }</style><body style="${toCss(page)}">${layers.join('')}<div style="${toCss(keys)}"></div>`;
};
