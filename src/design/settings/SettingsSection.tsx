import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { Flex } from '../layout/Flex';
import { ListSeparator } from '../messages/ListSeparator';
import { TextLabel } from '../text/TextLabel';
import { type FlexSides, Radius } from '../tokens/tokens';

interface SettingsSectionProps {
  padding?: FlexSides;
  title?: string;
  /** The rows. Absent ones leave no separator behind. */
  children?: ReactNode;
}

/** A card of settings rows with a line under each. */
export const SettingsSection = ({ padding = [8, 16], title, children }: SettingsSectionProps) => (
  <Flex padding={padding} width="Fill">
    {!!title && (
      <Flex alignItems="flex-start" padding={[8, 0]} width="Fill">
        <TextLabel fontWeight="Medium" size="L" textTheme="Placeholder">
          {title}
        </TextLabel>
      </Flex>
    )}
    <Flex radius={Radius.M} width="Fill">
      {Children.toArray(children).map((row, index) => (
        <Fragment key={isValidElement(row) ? row.key : index}>
          {row}
          <ListSeparator />
        </Fragment>
      ))}
    </Flex>
  </Flex>
);
