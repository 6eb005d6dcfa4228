/** A native view as React has described it. It never changes: an update puts another in its place. */
export interface View {
  tag: number;
  /** What the native side calls it, such as "RCTScrollView". */
  name: string;
  props: Record<string, any>;
  children: View[];
  /** React's own record of the view. Events are sent to it. */
  instance: object;
}

export const isText = ({ name }: View) => name === 'RCTText';

export const isInput = ({ name }: View) => name.includes('TextInput');

export const isRawText = ({ name }: View) => name === 'RCTRawText';

export const canHoldText = (view: View) =>
  isText(view) || isInput(view) || view.name === 'RCTVirtualText';

export const isScrollable = ({ name }: View) =>
  name === 'RCTScrollView' || name === 'AndroidHorizontalScrollView';

export const textOf = (view: View): string =>
  isRawText(view) ? String(view.props.text ?? '') : view.children.map(textOf).join('');
