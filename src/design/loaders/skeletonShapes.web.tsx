import {
  Children,
  cloneElement,
  isValidElement,
  type ComponentProps,
  type PropsWithChildren,
  type ReactNode,
  type SVGProps,
} from 'react';
import BrowserContentLoader, { type IContentLoaderProps } from 'react-content-loader';
import type * as Shapes from 'react-native-svg';

/** The library's native form draws well in a browser, but fills its console with errors. */
export const ContentLoader = (props: PropsWithChildren<IContentLoaderProps>) => (
  <BrowserContentLoader {...props} title="" />
);

export const Circle = (props: ComponentProps<typeof Shapes.Circle>) => (
  <circle {...(props as SVGProps<SVGCircleElement>)} />
);
export const Path = (props: ComponentProps<typeof Shapes.Path>) => (
  <path {...(props as SVGProps<SVGPathElement>)} />
);
export const Rect = (props: ComponentProps<typeof Shapes.Rect>) => (
  <rect {...(props as SVGProps<SVGRectElement>)} />
);

type ShapeProps = Record<string, unknown> & { transform?: string };

/** The shapes are a clip path, and browsers allow no groups in one: each child takes the settings. */
export const G = ({ children, ...settings }: ComponentProps<typeof Shapes.G>) => {
  const { transform = '', ...others } = settings as ShapeProps;
  return Children.map(children as ReactNode, child =>
    isValidElement<ShapeProps>(child)
      ? cloneElement(child, {
          ...others,
          ...child.props,
          transform: `${transform} ${child.props.transform ?? ''}`.trim() || undefined,
        })
      : child,
  );
};
