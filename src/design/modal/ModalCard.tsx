import { type ReactNode, useContext } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { Button } from '../button/Button';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import { OverlayTitleContext } from '../overlay/ModalSheet';
import { TextLabel } from '../text/TextLabel';
import type { ThemeColors } from '../theme/colors';
import { FlexWidth, Radius } from '../tokens/tokens';
import type { ModalButton } from './modalButtons';

export interface ModalCardProps {
  title?: string;
  text?: string;
  /** Adds a close cross. */
  onClose?: () => void;
  buttons?: readonly ModalButton[];
  children?: ReactNode;
}

const getStyles = (colors: ThemeColors) => ({
  card: { maxWidth: 480, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});
const textGap = { height: 12 };

const ModalTitle = ({ title }: Pick<ModalCardProps, 'title'>) => {
  const id = useContext(OverlayTitleContext);
  return title ? (
    <TextLabel
      aria-level={2}
      fontWeight="Medium"
      id={id}
      role="heading"
      size="XXL"
      textAlign="Center"
    >
      {title}
    </TextLabel>
  ) : null;
};

export const ModalHeader = ({ title, onClose }: Pick<ModalCardProps, 'title' | 'onClose'>) => {
  const { t } = useTranslation();
  return (
    <Flex horizontal padding={[0, 0, 12, 0]} width="Fill">
      {onClose && <Flex flex={1} />}
      <Flex flex={onClose ? 10 : 1}>
        <ModalTitle title={title} />
      </Flex>
      {onClose && (
        <Flex flex={1}>
          <Button
            aria-label={t('accessibility:close')}
            leftIcon="faRegularXmark"
            onPress={onClose}
            size="large"
          />
        </Flex>
      )}
    </Flex>
  );
};

export const ModalContent = ({ children }: { children?: ReactNode }) => (
  <Flex padding={[0, 0, 12, 0]} width="Fill">
    {children}
  </Flex>
);

/** Two buttons share a row; more are stacked. */
export const ModalFooter = ({ buttons = [] }: Pick<ModalCardProps, 'buttons'>) => {
  const isStacked = buttons.length > 2;
  return (
    <Flex horizontal={!isStacked} padding={[4, 0, 0, 0]} width="Fill">
      {buttons.map(({ text, theme, onPress, disabled }, index) => {
        const gap = index > 0 ? 8 : 0;
        return (
          <Flex
            key={text}
            flex={isStacked ? undefined : 1}
            padding={isStacked ? [gap, 0, 0, 0] : [0, 0, 0, gap]}
            width={isStacked ? FlexWidth.Fill : FlexWidth.Auto}
          >
            <Button disabled={disabled} fullWidth onPress={onPress} theme={theme}>
              {text}
            </Button>
          </Flex>
        );
      })}
    </Flex>
  );
};

/** The card inside the `Modal` that screens take from `Modal.tsx`. */
export const Modal = ({ title, text, onClose, buttons, children }: ModalCardProps) => {
  const { styles } = useTheme(getStyles);
  return (
    <Flex alignSelf="center" padding={16} radius={Radius.M} style={styles.card} width="Fill">
      <ModalHeader onClose={onClose} title={title} />
      <ModalContent>
        {!!text && (
          <TextLabel size="L" textAlign="Center" textTheme="Secondary">
            {text}
          </TextLabel>
        )}
        {!!text && !!children && <View style={textGap} />}
        {children}
      </ModalContent>
      <ModalFooter buttons={buttons} />
    </Flex>
  );
};
