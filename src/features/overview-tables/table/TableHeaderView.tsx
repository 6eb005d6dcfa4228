import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import { FontAwesomeIcons } from '../../../design/tokens/fontAwesomeIcons';
import { BUTTON_HEIGHT, SIDE_PADDING } from '../../../design/tokens/layout';
import { Size } from '../../../design/tokens/sizes';
import { TextTheme } from '../../../design/tokens/tokens';

export interface TableTopBar {
  title: string;
  /** Without it there is no chevron. */
  onViewMore?: () => void;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: BUTTON_HEIGHT,
  },
  title: { flexShrink: 1, paddingHorizontal: 2 * SIDE_PADDING },
});

const ViewMoreButton = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();
  return (
    <Flex aria-label={t('common:view_more')} onPress={() => onPress()} padding={12}>
      <Icon
        icon={FontAwesomeIcons.faRegularChevronRight}
        size={Size.XL}
        textTheme={TextTheme.Secondary}
      />
    </Flex>
  );
};

/** The title bar of a table, or of any other section of a security's page. */
export const TableHeaderView = ({ title, onViewMore }: TableTopBar) => (
  <View style={styles.bar}>
    <UIText aria-level={2} role="heading" style={styles.title} type={UITextType.M16_H20}>
      {title}
    </UIText>
    {onViewMore && <ViewMoreButton onPress={onViewMore} />}
  </View>
);
