import type { ViewStyle } from 'react-native';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import type { FontAwesomeIcons } from '../../../design/tokens/fontAwesomeIcons';
import type { TextTheme } from '../../../design/tokens/tokens';

export interface IconConfig {
  iconName: FontAwesomeIcons;
  iconTextTheme: TextTheme;
}

interface ColumnFilterListItemRightSideProps extends IconConfig {
  selectedSubItemsLabels?: string;
  showSubGroupLabels: boolean;
}

const labels: ViewStyle = { maxWidth: 160, marginRight: 8 };

export const ColumnFilterListItemRightSide = ({
  iconName,
  iconTextTheme,
  selectedSubItemsLabels,
  showSubGroupLabels,
}: ColumnFilterListItemRightSideProps) => (
  <Flex horizontal padding={[0, 0, 0, 8]}>
    {showSubGroupLabels && (
      <Flex style={labels}>
        <TextLabel numberOfLines={1} size="XL" textTheme="Placeholder">
          {selectedSubItemsLabels}
        </TextLabel>
      </Flex>
    )}
    <Icon icon={iconName} size="XXXXL" textTheme={iconTextTheme} />
  </Flex>
);
