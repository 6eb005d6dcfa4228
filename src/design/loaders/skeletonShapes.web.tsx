import {
  type ComponentProps,
  createContext,
  type PropsWithChildren,
  type SVGProps,
  useContext,
} from 'react';
import BrowserContentLoader, { type IContentLoaderProps } from 'react-content-loader';
import type * as Shapes from 'react-native-svg';

/** The library's native form draws well in a browser, but fills its console with errors. */
export const ContentLoader = (props: PropsWithChildren<IContentLoaderProps>) => (
  <BrowserContentLoader {...props} title="" />
);

const GroupTransformContext = createContext('');

const useTransform = (own: unknown) =>
  `${useContext(GroupTransformContext)} ${(own as string | undefined) ?? ''}`.trim() || undefined;

/** The shapes are a clip path, and browsers allow no groups in one: each shape moves by itself. */
export const G = ({ transform, children }: ComponentProps<typeof Shapes.G>) => (
  <GroupTransformContext value={useTransform(transform) ?? ''}>{children}</GroupTransformContext>
);

export const Circle = (props: ComponentProps<typeof Shapes.Circle>) => (
  <circle {...(props as SVGProps<SVGCircleElement>)} transform={useTransform(props.transform)} />
);
export const Path = (props: ComponentProps<typeof Shapes.Path>) => (
  <path {...(props as SVGProps<SVGPathElement>)} transform={useTransform(props.transform)} />
);
export const Rect = (props: ComponentProps<typeof Shapes.Rect>) => (
  <rect {...(props as SVGProps<SVGRectElement>)} transform={useTransform(props.transform)} />
);
