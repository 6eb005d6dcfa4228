/*
 * Centres a warning icon and a message, both in the theme's placeholder colour, within the space
 * its parent gives it.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import { FontAwesomeIcons } from '../../../design/tokens/fontAwesomeIcons';
import { Size } from '../../../design/tokens/sizes';

/**
 * The line stretches to fill its parent, so the parent must set the height; the blocks that use it
 * here give it a fixed one.
 */
const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
});

/** Says, in the middle of a block, that it has nothing to show. */
export const UIDataPlaceholder = ({ text }: { text: string }) => {
  const color = useTheme().theme.colors['text-placeholder'];
  return (
    <View style={styles.line}>
      <Icon color={color} icon={FontAwesomeIcons.faSolidTriangleExclamation} size={Size.XXL} />
      <UIText style={{ color }} type={UITextType.B14_H18}>
        {text}
      </UIText>
    </View>
  );
};
