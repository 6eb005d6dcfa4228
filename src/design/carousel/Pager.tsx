// No screen uses this yet.
import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Icon } from '../icon/Icon';
import { TextTheme } from '../tokens/tokens';

interface PagerProps {
  totalPages: number;
  currentPage?: number;
}

const dots: ViewStyle = { flexDirection: 'row', gap: 6 };

export const Pager = memo(({ totalPages, currentPage }: PagerProps) => (
  <View aria-hidden style={dots}>
    {Array.from({ length: totalPages }, (_, index) => (
      <Icon
        key={index}
        icon="faSolidCircle"
        size="XS"
        textTheme={index === currentPage ? TextTheme.PrimaryColor : TextTheme.ActiveShade}
      />
    ))}
  </View>
));
Pager.displayName = 'Pager';
