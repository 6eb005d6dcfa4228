import { type ReactNode, useContext } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Button } from '../button/Button';
import { Flex } from '../layout/Flex';
import { OverlayTitleContext } from '../overlay/ModalSheet';
import { TextLabel } from '../text/TextLabel';
import { HEADER_PADDING } from './slideUpMeasures';

interface HeaderProps {
  title?: string;
  /** No button without it. */
  buttonLabel?: string;
  /** Without it the button is disabled. */
  onPressHeaderButton?: () => void;
  /** In place of the title, which then only names the sheet for screen readers. */
  children?: ReactNode;
}

const content: ViewStyle = { flex: 1, flexDirection: 'row', alignItems: 'center' };

/** The top of a sheet: a title and one text button. */
export const Header = ({ title, buttonLabel, onPressHeaderButton, children }: HeaderProps) => {
  const titleId = useContext(OverlayTitleContext);
  return (
    <Flex horizontal justifyContent="space-between" padding={HEADER_PADDING} width="Fill">
      {children ? (
        <View aria-label={title} id={titleId} style={content}>
          {children}
        </View>
      ) : (
        <Flex alignItems="flex-start" flex={1}>
          <TextLabel aria-level={2} fontWeight="Medium" id={titleId} role="heading" size="XXXL">
            {title}
          </TextLabel>
        </Flex>
      )}
      {!!buttonLabel && (
        <Button disabled={!onPressHeaderButton} onPress={onPressHeaderButton} theme="textOnlyBrand">
          {buttonLabel}
        </Button>
      )}
    </Flex>
  );
};

export { Header as SlideUpHeader };
