import {
  Align,
  BoxSizing,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import type { Device } from './device';
import { isText, type View } from './view';
import { getTextScale, measureText } from './textSize';

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

const FLEX_DIRECTIONS = {
  column: FlexDirection.Column,
  'column-reverse': FlexDirection.ColumnReverse,
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
};
const WRAPS = { nowrap: Wrap.NoWrap, wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse };
const JUSTIFICATIONS = {
  'flex-start': Justify.FlexStart,
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};
const ALIGNMENTS = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};
const POSITIONS = {
  absolute: PositionType.Absolute,
  relative: PositionType.Relative,
  static: PositionType.Static,
};
const OVERFLOWS = {
  visible: Overflow.Visible,
  hidden: Overflow.Hidden,
  scroll: Overflow.Scroll,
};
const DISPLAYS = { flex: Display.Flex, none: Display.None, contents: Display.Contents };
const BOX_SIZINGS = { 'border-box': BoxSizing.BorderBox, 'content-box': BoxSizing.ContentBox };
const EDGES = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
};

type Setter = (node: Node, value: any) => void;

/** What takes one of a few words. A word that it does not know would crash the app on a phone. */
const word =
  <Word>(words: Record<string, Word>, set: (node: Node, word: Word) => void): Setter =>
  (node, value) => {
    if (!(value in words)) throw new Error(`Unknown word in a style: ${value}`);
    set(node, words[value]);
  };

/** How each style gets to the layout library. All others only change how a view is drawn. */
const SETTERS: Record<string, Setter> = {
  width: (node, value) => node.setWidth(value),
  height: (node, value) => node.setHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  aspectRatio: (node, value) => node.setAspectRatio(Number(value)),
  flex: (node, value) => node.setFlex(value),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
  flexDirection: word(FLEX_DIRECTIONS, (node, value) => node.setFlexDirection(value)),
  flexWrap: word(WRAPS, (node, value) => node.setFlexWrap(value)),
  justifyContent: word(JUSTIFICATIONS, (node, value) => node.setJustifyContent(value)),
  alignContent: word(ALIGNMENTS, (node, value) => node.setAlignContent(value)),
  alignItems: word(ALIGNMENTS, (node, value) => node.setAlignItems(value)),
  alignSelf: word(ALIGNMENTS, (node, value) => node.setAlignSelf(value)),
  position: word(POSITIONS, (node, value) => node.setPositionType(value)),
  overflow: word(OVERFLOWS, (node, value) => node.setOverflow(value)),
  display: word(DISPLAYS, (node, value) => node.setDisplay(value)),
  boxSizing: word(BOX_SIZINGS, (node, value) => node.setBoxSizing(value)),
  inset: (node, value) => node.setPosition(Edge.All, value),
};
for (const [name, edge] of Object.entries(EDGES)) {
  SETTERS[`margin${name}`] = (node, value) => node.setMargin(edge, value);
  SETTERS[`padding${name}`] = (node, value) => node.setPadding(edge, value);
  SETTERS[`border${name}Width`] = (node, value) => node.setBorder(edge, value);
  if (name) SETTERS[name.toLowerCase()] = (node, value) => node.setPosition(edge, value);
}

const setStyle = (node: Node, { props }: View) => {
  for (const [name, value] of Object.entries(props)) {
    // Some views have props of their own by these names, which are no measures.
    if (typeof value === 'number' || typeof value === 'string') SETTERS[name]?.(node, value);
  }
};

/** Views without children that the system gives a size of their own. */
const OWN_SIZES: [
  name: RegExp,
  size: (view: View, fontScale: number) => { width?: number; height: number },
][] = [
  [
    /TextInput/,
    (view, fontScale) => ({
      height: (view.props.fontSize ?? 14) * 1.3 * getTextScale(view, fontScale),
    }),
  ],
  [/ActivityIndicator|ProgressBar/, () => ({ width: 20, height: 20 })],
  [/Switch$/, () => ({ width: 51, height: 31 })],
];

/** Parts of a drawing, which the drawing places itself. */
const isDrawn = ({ name }: View) => name.startsWith('RNSVG') && !name.startsWith('RNSVGSvgView');

/** Places the views of a tree, each within the one that holds it. */
export const createLayout = async (device: Device) => {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setUseWebDefaults(false);
  config.setErrata(Errata.All);
  config.setPointScaleFactor(device.scale);

  const place = (view: View, nodes: Map<View, Node>): Node => {
    const node = yoga.Node.create(config);
    nodes.set(view, node);
    setStyle(node, view);
    if (view.name === 'RCTModalHostView') {
      node.setPositionType(PositionType.Absolute);
      node.setWidth(device.width);
      node.setHeight(device.height);
    }
    const ownSize = OWN_SIZES.find(([name]) => name.test(view.name))?.[1];
    if (isText(view)) {
      node.setMeasureFunc((width, mode) => {
        const room = mode === MeasureMode.Undefined ? Infinity : width;
        const size = measureText(view, room, device.fontScale);
        return mode === MeasureMode.Exactly ? { ...size, width } : size;
      });
    } else if (ownSize) {
      node.setMeasureFunc((width, mode) => {
        const size = ownSize(view, device.fontScale);
        const room = mode === MeasureMode.Undefined ? 100 : width;
        return { height: size.height, width: size.width ?? room };
      });
    } else {
      for (const child of view.children.filter(part => !isDrawn(part)))
        node.insertChild(place(child, nodes), node.getChildCount());
    }
    return node;
  };

  return (views: View[]): Map<number, Frame> => {
    const nodes = new Map<View, Node>();
    const root = yoga.Node.create(config);
    root.setWidth(device.width);
    root.setHeight(device.height);
    for (const view of views) root.insertChild(place(view, nodes), root.getChildCount());
    root.calculateLayout(device.width, device.height, Direction.LTR);
    const frames = new Map<number, Frame>();
    for (const [view, node] of nodes) {
      const { left, top, width, height } = node.getComputedLayout();
      const isWindow = view.name === 'RCTModalHostView';
      frames.set(view.tag, { x: isWindow ? 0 : left, y: isWindow ? 0 : top, width, height });
    }
    root.freeRecursive();
    return frames;
  };
};
