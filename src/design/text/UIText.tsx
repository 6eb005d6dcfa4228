import { Text, type TextProps } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { TABULAR_FIGURES } from '../tokens/tokens';
import { isNumberText } from './isNumberText';
import { getTextStyles, type UITextType } from './uiTextTypes';

interface UITextProps extends TextProps {
  type: UITextType;
}

/**
 * For the cells of tables and charts, which have no room for larger letters: the system's text-size
 * setting never scales it. Everything else is a `TextLabel`.
 */
export const UIText = ({ type, style, ...props }: UITextProps) => {
  const { styles } = useTheme(getTextStyles);
  const figures = isNumberText(props.children) && TABULAR_FIGURES;
  return <Text {...props} allowFontScaling={false} style={[styles[type], figures, style]} />;
};
