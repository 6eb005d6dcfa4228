import { useMemo, useRef } from 'react';

/** The press of a drag has come by then. One by keyboard or screen reader begins with no touch. */
const LATEST_PRESS = 500;

/** A row that is let go after a long press reports a press too. This tells it from a real one. */
export const usePressGuard = () => {
  const isOfDrag = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return useMemo(
    () => ({
      isPressOfDrag: () => isOfDrag.current,
      /** Only listens: the touch goes on to the row. */
      onTouchBegin: () => {
        clearTimeout(timer.current);
        isOfDrag.current = false;
        return false;
      },
      onDragStart: () => {
        isOfDrag.current = true;
      },
      onDragEnd: () => {
        isOfDrag.current = true;
        timer.current = setTimeout(() => (isOfDrag.current = false), LATEST_PRESS);
      },
    }),
    [],
  );
};
