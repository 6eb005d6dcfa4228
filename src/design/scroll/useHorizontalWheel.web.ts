import { type RefObject, useEffect } from 'react';
import type { ScrollView } from 'react-native';

const LINE_HEIGHT = 16;
/** One turn of the wheel is many events, but one page. */
const PAGE_PAUSE = 400;

/**
 * The ordinary wheel moves a row that scrolls sideways, with `pageWidth` page by page. At the row's
 * end the page around it scrolls on.
 */
export const useHorizontalWheel = (
  row: RefObject<Pick<ScrollView, 'getScrollableNode'> | null>,
  pageWidth?: number,
) => {
  useEffect(() => {
    const node: HTMLElement | undefined = row.current?.getScrollableNode();
    let lastPageTurn = 0;
    const turnPage = (step: number) => {
      if (!node || !pageWidth || Date.now() - lastPageTurn < PAGE_PAUSE) return;
      lastPageTurn = Date.now();
      const page = Math.round(node.scrollLeft / pageWidth) + step;
      // Not `scrollTo`: the kit puts its own in place of the browser's.
      node.scroll({ left: page * pageWidth, behavior: 'smooth' });
    };
    const handleWheel = (event: WheelEvent) => {
      if (!node || event.ctrlKey || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return;
      const delta =
        event.deltaY * (event.deltaMode === WheelEvent.DOM_DELTA_LINE ? LINE_HEIGHT : 1);
      const end = node.scrollWidth - node.clientWidth;
      if (delta > 0 ? node.scrollLeft >= end - 1 : node.scrollLeft <= 0) return;
      event.preventDefault();
      if (pageWidth) {
        turnPage(Math.sign(delta));
      } else {
        node.scrollLeft += delta;
      }
    };
    // React's own wheel listeners cannot keep the page from scrolling.
    node?.addEventListener('wheel', handleWheel, { passive: false });
    return () => node?.removeEventListener('wheel', handleWheel);
  }, [row, pageWidth]);
};
