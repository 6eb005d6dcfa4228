import {
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import type { TabItem } from './tabStyles';

/** Of the library's own. */
interface PageViewProps {
  initialLayout: { width: number };
  navigationState: { index: number; routes: TabItem[] };
  lazy: boolean;
  swipeEnabled: boolean;
  onIndexChange: (index: number) => void;
  onSwipeStart: () => void;
  onSwipeEnd: () => void;
  renderScene: (scene: { route: TabItem }) => ReactNode;
  renderTabBar: (bar: { jumpTo: (key: string) => void }) => ReactNode;
  style: StyleProp<ViewStyle>;
}

/** Pages that have not moved for so long rest, also where a browser does not tell. */
const REST_TIME = 300;

const fill = { flex: 1 };
const strip: CSSProperties = {
  display: 'flex',
  flex: 1,
  overflowY: 'hidden',
  scrollbarWidth: 'none',
  scrollSnapType: 'x mandatory',
};
const page: CSSProperties = {
  display: 'flex',
  flex: 'none',
  width: '100%',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
};

/** Stays built once it was due. */
const Scene = ({ isDue, render }: { isDue: boolean; render: () => ReactNode }) => {
  const [isBuilt, setBuilt] = useState(isDue);
  if (isDue && !isBuilt) setBuilt(true);
  return isBuilt && render();
};

/** What the phones' library does, by the browser's own scrolling. */
export const PageView = ({
  navigationState: { index, routes },
  lazy,
  swipeEnabled,
  onIndexChange,
  onSwipeStart,
  onSwipeEnd,
  renderScene,
  renderTabBar,
  style,
}: PageViewProps) => {
  const frame = useRef<HTMLDivElement>(null);
  const knownWidth = useRef(0);
  /** Where the strip stands, to half a page: there two of them are in view. */
  const [place, setPlace] = useState(index);

  const getPlace = () => frame.current!.scrollLeft / frame.current!.clientWidth;
  const align = useSteadyCallback(() => {
    frame.current!.scrollLeft = index * frame.current!.clientWidth;
  });
  const movedAt = useRef(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const finish = useSteadyCallback(() => {
    clearTimeout(rest.current);
    rest.current = undefined;
    movedAt.current = 0;
    if (frame.current) align();
  });
  const finishLater = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(finish, REST_TIME);
  };
  /** Nothing stops pages that glide. Those of a pressed tab come when they rest. */
  const showChosen = useSteadyCallback(() => {
    if (Date.now() - movedAt.current < REST_TIME) finishLater();
    else align();
  });
  useLayoutEffect(() => {
    // Else a finger has brought the pages there, and may still move them.
    if (Math.round(getPlace()) !== index) showChosen();
  }, [index, showChosen]);
  useLayoutEffect(() => {
    // Behind another screen the strip has no width, and cannot be scrolled.
    const observer = new ResizeObserver(() => {
      knownWidth.current = frame.current!.clientWidth;
      align();
    });
    observer.observe(frame.current!);
    return () => observer.disconnect();
  }, [align]);

  const changeIndex = (newIndex: number) => {
    if (newIndex !== index) onIndexChange(newIndex);
  };
  const jumpTo = (key: string) => {
    changeIndex(routes.findIndex(route => route.key === key));
    showChosen();
  };
  const handleScroll = () => {
    // A new width moves the pages too.
    if (!knownWidth.current || frame.current!.clientWidth !== knownWidth.current) return;
    movedAt.current = Date.now();
    setPlace(Math.round(2 * getPlace()) / 2);
    onSwipeStart();
    if (rest.current) finishLater();
    else changeIndex(Math.round(getPlace()));
  };
  const handleScrollEnd = () => {
    finish();
    onSwipeEnd();
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    const isSideways = event.key === 'ArrowLeft' || event.key === 'ArrowRight';
    // With such a key it is the browser's own "back".
    const hasModifier = event.altKey || event.metaKey;
    const isInField = (event.target as Element).matches('input, textarea');
    // The strip would scroll on, and the page that has the focus lose it.
    if (isSideways && !hasModifier && !isInField) event.preventDefault();
  };

  return (
    <View style={[fill, style]}>
      {renderTabBar({ jumpTo })}
      <div
        ref={frame}
        onKeyDown={handleKeyDown}
        onScroll={handleScroll}
        onScrollEnd={handleScrollEnd}
        style={{ ...strip, overflowX: swipeEnabled ? 'scroll' : 'hidden' }}
      >
        {routes.map((route, position) => (
          <div key={route.key} aria-hidden={position !== index} style={page}>
            <Scene
              isDue={!lazy || position === index || Math.abs(position - place) < 1}
              render={() => renderScene({ route })}
            />
          </div>
        ))}
      </div>
    </View>
  );
};
