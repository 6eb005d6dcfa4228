import type { Device } from './device';
import type { createLayout, Frame } from './layout';
import { guardMembers, type Report, type ScriptEngine } from './scriptEngine';
import { canHoldText, isInput, isRawText, isText, textOf, type View } from './view';

interface Point {
  x: number;
  y: number;
}

/** As in a browser's `Node.compareDocumentPosition`. */
const CONTAINED_BY = 16;

const NOWHERE: Frame = { x: 0, y: 0, width: 0, height: 0 };

/** How far a view is drawn from its place. Turned and scaled views count as they lie. */
const getShift = ({ props: { transform } }: View): Point => {
  const shift = { x: 0, y: 0 };
  if (!Array.isArray(transform)) return shift;
  for (const { translateX = 0, translateY = 0, matrix } of transform) {
    shift.x += Number(translateX) + (matrix?.[12] ?? 0);
    shift.y += Number(translateY) + (matrix?.[13] ?? 0);
  }
  return shift;
};

const isHidden = ({ name, props }: View) =>
  props.display === 'none' ||
  props.opacity === 0 ||
  (name === 'RNSScreen' && props.activityState === 0);

const toList = ({ x, y, width, height }: Frame) => [x, y, width, height];

const contains = ({ x, y, width, height }: Frame, point: Point) =>
  point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;

/** What React draws into on a phone: the native views, their places and their events. */
export const createViewTree = (
  device: Device,
  engine: ScriptEngine,
  layOut: Awaited<ReturnType<typeof createLayout>>,
  report: Report,
) => {
  let roots: View[] = [];
  let dispatch: ((instance: object, event: string, payload: object) => void) | undefined;
  let isOutdated = false;

  const views = new Map<number, View>();
  const parents = new Map<number, View>();
  let frames = new Map<number, Frame>();
  /** What the native side keeps for itself. */
  const scrolled = new Map<number, Point>();
  const pages = new Map<number, number>();

  const send = (view: View, event: string, payload: object = {}) => {
    const current = views.get(view.tag);
    if (current)
      engine.attempt(() =>
        dispatch?.(current.instance, event, engine.give({ target: view.tag, ...payload })),
      );
  };

  const tellLayout = (view: View, isNew: boolean) => {
    const layout = frames.get(view.tag);
    if (!layout) return;
    if (view.props.onLayout) send(view, 'topLayout', { layout });
    if (isText(view) && view.props.onTextLayout) {
      const lines = Math.round(
        layout.height / (view.props.lineHeight ?? view.props.fontSize * 1.21),
      );
      const line = { ...layout, height: layout.height / lines, text: textOf(view) };
      send(view, 'topTextLayout', { lines: Array.from({ length: lines }, () => line) });
    }
    if (isNew && view.name === 'RNCSafeAreaProvider')
      send(view, 'topInsetsChange', { insets: device.insets, frame: layout });
    if (isNew && view.name === 'RCTModalHostView') send(view, 'topShow');
    if (isNew && isInput(view) && view.props.autoFocus) focus(view);
  };

  /** Places what React has drawn last, and tells it of the new places afterwards, as phones do. */
  const update = () => {
    if (!isOutdated) return;
    isOutdated = false;
    views.clear();
    parents.clear();
    const visit = (view: View) => {
      views.set(view.tag, view);
      for (const child of view.children) {
        if (isRawText(child) && !canHoldText(view))
          report(`The text "${textOf(child)}" stands in a ${view.name}, of which phones die.`);
        parents.set(child.tag, view);
        visit(child);
      }
    };
    roots.forEach(visit);
    // With its field the keyboard goes too.
    if (focused && !views.has(focused.tag)) focus(undefined);
    const former = frames;
    frames = engine.attempt(() => layOut(roots)) ?? former;
    const moved = [...views.values()].filter(({ tag }) => {
      const [before, now] = [former.get(tag), frames.get(tag)];
      return (
        now && (['x', 'y', 'width', 'height'] as const).some(key => before?.[key] !== now[key])
      );
    });
    engine.global.setTimeout(() => moved.forEach(view => tellLayout(view, !former.has(view.tag))));
  };

  const outdate = () => {
    if (!isOutdated) engine.global.setTimeout(update);
    isOutdated = true;
  };

  /** The place in the window. */
  const placeOf = (view: View): Frame => {
    update();
    const frame = frames.get(view.tag) ?? NOWHERE;
    const place = { ...frame };
    for (let at: View | undefined = view; at; at = parents.get(at.tag)) {
      const shift = getShift(at);
      place.x += shift.x;
      place.y += shift.y;
      const parent = parents.get(at.tag);
      // A window of its own, over everything.
      if (!parent || at.name === 'RCTModalHostView') break;
      const { x, y } = frames.get(parent.tag) ?? NOWHERE;
      const offset = scrolled.get(parent.tag);
      place.x += (parent.name === 'RCTModalHostView' ? 0 : x) - (offset?.x ?? 0);
      place.y += (parent.name === 'RCTModalHostView' ? 0 : y) - (offset?.y ?? 0);
    }
    return place;
  };

  const childrenInFront = (view: View) => {
    const page = pages.get(view.tag) ?? view.props.initialPage ?? 0;
    return view.name === 'RNCViewPager' ? view.children.slice(page, page + 1) : view.children;
  };

  const isShown = (view: View): boolean => {
    const parent = parents.get(view.tag);
    if (isHidden(view)) return false;
    return !parent || (childrenInFront(parent).includes(view) && isShown(parent));
  };

  /** The view that a finger at this point touches. */
  const viewAt = (point: Point): View | undefined => {
    update();
    const find = (view: View): View | undefined => {
      const { pointerEvents, overflow } = view.props;
      if (isHidden(view) || pointerEvents === 'none') return undefined;
      const isInside = contains(placeOf(view), point);
      if (!isInside && (overflow === 'hidden' || overflow === 'scroll')) return undefined;
      const found =
        pointerEvents === 'box-only'
          ? undefined
          : childrenInFront(view)
              .filter(({ name }) => name !== 'RCTModalHostView')
              // The last of those with the same `zIndex` lies on top.
              .map((child, index) => ({ child, index, level: child.props.zIndex ?? 0 }))
              .sort((a, b) => b.level - a.level || b.index - a.index)
              .reduce<View | undefined>((result, { child }) => result ?? find(child), undefined);
      return found ?? (isInside && pointerEvents !== 'box-none' ? view : undefined);
    };
    const modals = [...views.values()].filter(
      view => view.name === 'RCTModalHostView' && isShown(view),
    );
    const [window = roots] = modals.length > 0 ? [[modals[modals.length - 1]]] : [];
    return window.reduceRight<View | undefined>((result, view) => result ?? find(view), undefined);
  };

  const getScrollRange = (view: View) => {
    const { width, height } = frames.get(view.tag) ?? NOWHERE;
    const content = view.children.map(({ tag }) => frames.get(tag) ?? NOWHERE);
    return {
      layoutMeasurement: { width, height },
      contentSize: {
        width: Math.max(0, ...content.map(frame => frame.x + frame.width)),
        height: Math.max(0, ...content.map(frame => frame.y + frame.height)),
      },
    };
  };

  const scrollTo = (view: View, x: number, y: number) => {
    update();
    const range = getScrollRange(view);
    const limit = (value: number, side: 'width' | 'height') =>
      Math.max(0, Math.min(value, range.contentSize[side] - range.layoutMeasurement[side]));
    const contentOffset = { x: limit(x, 'width'), y: limit(y, 'height') };
    scrolled.set(view.tag, contentOffset);
    const event = { ...range, contentOffset, contentInset: device.insets, zoomScale: 1 };
    for (const name of [
      'topScrollBeginDrag',
      'topScroll',
      'topScrollEndDrag',
      'topMomentumScrollEnd',
    ])
      send(view, name, event);
  };

  const showPage = (view: View, position: number) => {
    pages.set(view.tag, position);
    send(view, 'topPageScroll', { position, offset: 0 });
    send(view, 'topPageSelected', { position });
    send(view, 'topPageScrollStateChanged', { pageScrollState: 'idle' });
  };

  const later = (run: () => void) => void engine.global.setTimeout(run);

  /** What React asks single views to do. All else is for the system's own views, such as web pages. */
  const commands: Record<string, (view: View, values: any[]) => void> = {
    scrollTo: (view, [x, y]) => scrollTo(view, x, y),
    scrollToEnd: view => scrollTo(view, Infinity, Infinity),
    setPage: (view, [page]) => showPage(view, page),
    setPageWithoutAnimation: (view, [page]) => showPage(view, page),
    focus: view => focus(view),
    blur: view => {
      if (focused?.tag === view.tag) focus(undefined);
    },
  };

  let focused: View | undefined;
  const focusListeners: ((view?: View) => void)[] = [];
  const focus = (view?: View) => {
    if (view?.tag === focused?.tag) return;
    const former = focused;
    focused = view;
    if (former) send(former, 'topBlur');
    if (view) send(view, 'topFocus');
    focusListeners.forEach(listener => listener(view));
  };

  const copy = (view: View, changes: Partial<View>): View => ({
    ...view,
    children: [...view.children],
    ...changes,
  });
  const changeProps = (view: View, props: object) => ({ ...view.props, ...props });

  const measured =
    (toValues: (view: View) => number[]) => (view: View, done: (...values: number[]) => void) =>
      later(() => done(...toValues(view)));

  const uiManager = {
    registerEventHandler: (handler: typeof dispatch) => {
      dispatch = handler;
    },
    createNode: (
      tag: number,
      name: string,
      _root: number,
      props: object,
      instance: object,
    ): View => ({
      tag,
      name,
      props: { ...props },
      children: [],
      instance,
    }),
    cloneNode: (view: View) => copy(view, {}),
    cloneNodeWithNewChildren: (view: View) => copy(view, { children: [] }),
    cloneNodeWithNewProps: (view: View, props: object) =>
      copy(view, { props: changeProps(view, props) }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) =>
      copy(view, { props: changeProps(view, props), children: [] }),
    createChildSet: () => [],
    appendChild: (view: View, child: View) => {
      view.children.push(child);
      return view;
    },
    appendChildToSet: (set: View[], child: View) => {
      set.push(child);
    },
    completeRoot: (_root: number, set: View[]) => {
      roots = set;
      outdate();
    },
    dispatchCommand: (view: View, name: string, values: unknown[]) =>
      later(() => commands[name]?.(view, [...values])),
    configureNextLayoutAnimation: (_animation: object, done?: () => void) => later(() => done?.()),
    findShadowNodeByTag_DEPRECATED: (tag: number) => views.get(tag) ?? null,
    sendAccessibilityEvent: () => {},
    setIsJSResponder: () => {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };
  engine.global.nativeFabricUIManager = guardMembers('the UI manager', uiManager, report);

  /** React's public view of the same tree. */
  const domModule = {
    linkRootNode: () => ({}),
    compareDocumentPosition: (view: View, other: View) => {
      for (let at = parents.get(other.tag); at; at = parents.get(at.tag))
        if (at.tag === view.tag) return CONTAINED_BY;
      return 0;
    },
    setNativeProps: (view: View, props: object) => {
      const current = views.get(view.tag);
      if (!current) return;
      Object.assign(current.props, props);
      outdate();
    },
    getBoundingClientRect: (view: View) => toList(placeOf(view)),
    measure: measured(view => [
      ...toList(frames.get(view.tag) ?? NOWHERE),
      ...toList(placeOf(view)).slice(0, 2),
    ]),
    measureInWindow: measured(view => toList(placeOf(view))),
    measureLayout: (
      view: View,
      ancestor: View,
      _fail: () => void,
      done: (...values: number[]) => void,
    ) =>
      later(() => {
        const [place, from] = [placeOf(view), placeOf(ancestor)];
        done(place.x - from.x, place.y - from.y, place.width, place.height);
      }),
  };

  return {
    modules: { NativeDOMCxx: domModule },
    /** All views, those in front last. */
    getViews: () => {
      update();
      return [...views.values()];
    },
    getRoots: () => {
      update();
      return roots;
    },
    parentOf: ({ tag }: View) => parents.get(tag),
    frameOf: ({ tag }: View) => frames.get(tag),
    scrolledBy: ({ tag }: View) => scrolled.get(tag),
    childrenInFront,
    placeOf,
    isShown,
    viewAt,
    send,
    scrollTo,
    focus,
    onFocus: (listener: (view?: View) => void) => focusListeners.push(listener),
  };
};

export type ViewTree = ReturnType<typeof createViewTree>;
