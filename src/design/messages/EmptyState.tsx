import { Button } from '../button/Button';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';

interface EmptyStateProps {
  icon?: FontAwesomeIcons;
  title: string;
  message?: string;
  /** The call to action is shown only with both its label and its handler. */
  ctaLabel?: string;
  onCTAPress?: () => void;
  /** Leaves the lower half of the free height empty. */
  fullScreen?: boolean;
  flex?: number;
}

/** The lighter message of an empty list or a part that failed to load. */
export const EmptyState = ({
  icon,
  title,
  message,
  ctaLabel,
  onCTAPress,
  fullScreen = true,
  flex = 1,
}: EmptyStateProps) => (
  <>
    <Flex flex={flex} justifyContent="center" padding={[12, 32]}>
      {icon && (
        <Flex padding={[0, 0, 8, 0]}>
          <Icon icon={icon} size="XXXL" textTheme="Primary" />
        </Flex>
      )}
      <TextLabel fontWeight="Medium" size="XXL" textAlign="Center">
        {title}
      </TextLabel>
      {!!message && (
        <Flex padding={[4, 16]}>
          <TextLabel size="M" textAlign="Center" textTheme="Secondary">
            {message}
          </TextLabel>
        </Flex>
      )}
      {!!ctaLabel && !!onCTAPress && (
        <Flex padding={12}>
          <Button onPress={onCTAPress} theme="textOnlyBrand">
            {ctaLabel}
          </Button>
        </Flex>
      )}
    </Flex>
    {fullScreen && <Flex flex={1} />}
  </>
);
