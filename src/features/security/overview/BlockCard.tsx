import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { getTableContainerStyles } from '../../../design/tokens/tableStyles';
import { TableHeaderView } from '../../overview-tables';

const TitleBar = memo(TableHeaderView);

/** The card and the title bar of the tables, around something that is no table. */
export const BlockCard = ({ title, children }: { title: string; children: ReactNode }) => {
  const { styles } = useTheme(getTableContainerStyles);
  return (
    <View style={styles.container}>
      <TitleBar title={title} />
      {children}
    </View>
  );
};
