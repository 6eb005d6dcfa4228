import { Platform } from 'react-native';

const closing = new Set<object>();
let waiting: (() => void)[] = [];

/**
 * iOS presents one modal at a time: a sheet that opens while another is still closing would never
 * show. It waits for the other's end here.
 */
export const whenNoneCloses = (open: () => void) => {
  if (Platform.OS !== 'ios' || closing.size === 0) {
    open();
    return () => {};
  }
  waiting.push(open);
  return () => {
    waiting = waiting.filter(other => other !== open);
  };
};

export const startClosing = (sheet: object) => {
  closing.add(sheet);
};

export const endClosing = (sheet: object) => {
  if (closing.delete(sheet) && closing.size === 0) {
    const ready = waiting;
    waiting = [];
    ready.forEach(open => open());
  }
};
