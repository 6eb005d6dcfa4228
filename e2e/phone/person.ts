import { setTimeout as sleep } from 'node:timers/promises';
import type { Keyboard } from './keyboard';
import { isInput, isScrollable, isText, textOf, type View } from './view';
import type { ViewTree } from './viewTree';

/** A text, a label or a placeholder. */
type Name = string | RegExp;

const PATIENCE = 60_000;

const nameOf = (view: View) => {
  const { props } = view;
  const label = props.accessibilityLabel ?? props['aria-label'];
  if (label) return String(label);
  if (isInput(view)) return String(props.placeholder ?? '');
  return isText(view) || props.role || props.accessibilityRole ? textOf(view) : '';
};

const matches = (text: string, name: Name) =>
  typeof name === 'string' ? text === name : name.test(text);

const isOpaque = ({ props }: View) => props.backgroundColor >>> 24 === 255;
const getLightness = ({ props }: View) => (props.backgroundColor & 255) / 255;

/**
 * Who holds the phone. Whatever a person does waits until the screen offers it, and fails as soon
 * as anything has gone wrong in the app.
 */
export const createPerson = (
  tree: ViewTree,
  problems: string[],
  screen: { width: number; height: number },
  keyboard: Keyboard,
) => {
  const getBottom = () => screen.height - keyboard.getHeight();

  const isInWindow = (view: View) => {
    const { x, y, width, height } = tree.placeOf(view);
    return (
      width > 0 &&
      height > 0 &&
      x + width > 0 &&
      x < screen.width &&
      y + height > 0 &&
      y < getBottom()
    );
  };

  const findAll = (name: Name, isWanted = (_view: View) => true) =>
    tree
      .getViews()
      .filter(view => isWanted(view) && matches(nameOf(view), name) && tree.isShown(view));

  const getTexts = () =>
    tree
      .getViews()
      .filter(view => isText(view) && tree.isShown(view) && isInWindow(view))
      .map(textOf);

  const waitFor = async <Found>(what: string, find: () => Found | undefined | false) => {
    // Made here, where its stack still names the test's line.
    const failure = new Error();
    const end = Date.now() + PATIENCE;
    for (;;) {
      if (problems.length > 0) {
        // What has caused them may come last: a tracker sends it before it passes it on.
        await sleep(1000);
        failure.message = problems.join('\n\n');
      } else if (Date.now() > end) {
        failure.message = `Not ${what}. Shown: ${getTexts().join(' | ')}`;
      }
      if (failure.message) throw failure;
      const found = find();
      if (found) return found;
      await sleep(30);
    }
  };

  const findTarget = (view: View) => {
    const { x, y, width, height } = tree.placeOf(view);
    const middle = (start: number, size: number, end: number) =>
      (Math.max(start, 0) + Math.min(start + size, end)) / 2;
    const point = { x: middle(x, width, screen.width), y: middle(y, height, getBottom()) };
    const target = tree.viewAt(point);
    for (let at = target; at; at = tree.parentOf(at))
      if (at.tag === view.tag) return { view, target: target!, point };
    return undefined;
  };

  /** Brings a view that lies outside into the middle of whatever scrolls around it. */
  const scrollTo = (view: View) => {
    for (let at = tree.parentOf(view); at; at = tree.parentOf(at)) {
      if (!isScrollable(at)) continue;
      const [place, around] = [tree.placeOf(view), tree.placeOf(at)];
      const { x = 0, y = 0 } = tree.scrolledBy(at) ?? {};
      tree.scrollTo(
        at,
        x + place.x + place.width / 2 - (around.x + around.width / 2),
        y + place.y + place.height / 2 - (around.y + around.height / 2),
      );
    }
  };

  const reach = (name: Name, isWanted?: (view: View) => boolean) =>
    waitFor(`touchable: ${name}`, () => {
      const views = findAll(name, isWanted).reverse();
      for (const found of views) {
        const result = isInWindow(found) && findTarget(found);
        if (result) return result;
      }
      if (views.length > 0) scrollTo(views[0]);
      return undefined;
    });

  const touch = async (name: Name, isWanted?: (view: View) => boolean) => {
    const { view, target, point } = await reach(name, isWanted);
    const finger = {
      identifier: 1,
      target: target.tag,
      pageX: point.x,
      pageY: point.y,
      locationX: point.x,
      locationY: point.y,
      timestamp: performance.now(),
    };
    const touches = { ...finger, changedTouches: [finger], targetTouches: [finger] };
    tree.send(target, 'topTouchStart', { ...touches, touches: [finger] });
    await sleep(10);
    tree.send(target, 'topTouchEnd', { ...touches, touches: [] });
    return view;
  };

  return {
    /** Waits until the screen is dark where it shows nothing else. */
    seeDark: () =>
      waitFor('dark', () => {
        let view = tree.viewAt({ x: screen.width / 2, y: screen.height / 2 });
        while (view && !isOpaque(view)) view = tree.parentOf(view);
        return view && getLightness(view) < 0.25;
      }),
    see: (name: Name) => waitFor(`shown: ${name}`, () => findAll(name).some(isInWindow)),
    seeNo: (name: Name) => waitFor(`gone: ${name}`, () => !findAll(name).some(isInWindow)),
    /** Screens take no touch before they have come to rest. */
    untilTouchable: async (name: Name) => void (await reach(name)),
    press: async (name: Name) => void (await touch(name)),
    type: async (name: Name, text: string) => {
      // Its label may have the same name.
      const field = await touch(name, isInput);
      tree.focus(field);
      tree.send(field, 'topChange', { text, eventCount: 1 });
    },
  };
};
