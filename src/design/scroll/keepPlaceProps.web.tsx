import { ScrollView, type ScrollViewProps, View, type ViewProps } from 'react-native';

const Cell = ({
  onLayout,
  style,
  children,
}: Pick<ViewProps, 'onLayout' | 'style' | 'children'>) => (
  <View
    // A list that is told the height of its rows has none measured.
    onLayout={onLayout && (event => event.nativeEvent.layout.width > 0 && onLayout(event))}
    style={style}
  >
    {children}
  </View>
);

/**
 * For a long list. Behind another screen the browser measures its rows and its scroll position as
 * 0. A list that believed that would drop the rows in sight, and come back blank or somewhere else.
 */
export const keepPlaceProps = {
  CellRendererComponent: Cell,
  renderScrollComponent: (props: ScrollViewProps) => (
    <ScrollView
      {...props}
      onScroll={event => {
        if (event.nativeEvent.layoutMeasurement.height > 0) props.onScroll?.(event);
      }}
    />
  ),
};
