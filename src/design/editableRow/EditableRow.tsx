import { type ComponentType, Fragment, memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { Size } from '../tokens/sizes';
import { type FlexSides, FlexSpacing, TextTheme } from '../tokens/tokens';
import { EditableRowLoader } from './EditableRowLoader';

export interface EditableRowProps {
  /** Without it the row is a skeleton. */
  label?: string;
  subLabel?: string;
  /** What screen readers call the row, where its label does not tell it from the others. */
  name?: string;
  /** Marked as removed: the row stays, dimmed, and can be restored. */
  deleted?: boolean;
  /** Only greys the colours. */
  disabled?: boolean;
  /** Removes or restores. */
  onPress?: () => void;
  onEdit?: () => void;
  /** The list around the row moves it: it starts the drag when this is called. */
  onDrag?: () => void;
  /** For a list that listens at the grip itself. A removed row does without. */
  GripWrapper?: ComponentType<{ children: ReactNode }>;
  padding?: FlexSides;
  /** Both labels on one line. */
  horizontal?: boolean;
}

interface RowTextThemes {
  remove: TextTheme;
  label: TextTheme;
  subLabel: TextTheme;
  pen: TextTheme;
  grip: TextTheme;
}

const textThemes = (
  remove: TextTheme,
  label: TextTheme,
  subLabel: TextTheme,
  pen: TextTheme,
  grip: TextTheme,
): RowTextThemes => ({ remove, label, subLabel, pen, grip });

const DELETED = textThemes('Dim', 'Placeholder', 'Dim', 'Dim', 'Dim');
const DISABLED = textThemes('Dim', 'Primary', 'Secondary', 'Dim', 'Placeholder');
const AT_REST = textThemes('MarketDown', 'Primary', 'Secondary', 'Placeholder', 'Placeholder');

export const getTextThemes = ({ deleted, disabled }: { deleted: boolean; disabled: boolean }) => {
  if (deleted) return DELETED;
  return disabled ? DISABLED : AT_REST;
};

/** On one line it gives way to the second label, which is short. */
const labelBox = { flexShrink: 1, maxWidth: '100%' } as const;

/** One row of a list that can be edited and reordered. */
export const EditableRow = memo(
  ({
    label,
    subLabel,
    name = label,
    deleted = false,
    disabled = false,
    onPress,
    onEdit,
    onDrag,
    GripWrapper = Fragment,
    padding = 16,
    horizontal = false,
  }: EditableRowProps) => {
    const { t } = useTranslation();
    const { colors } = useTheme().theme;
    if (!label) return <EditableRowLoader />;
    const themes = getTextThemes({ deleted, disabled });
    const nameControl = (control: 'reorder' | 'restore' | 'remove' | 'edit') =>
      `${t(`accessibility:${control}`)} ${name}`;
    const grip = (
      <Flex
        aria-label={nameControl('reorder')}
        onPressIn={() => {
          if (!deleted) onDrag?.();
        }}
        padding={[0, 0, 0, 16]}
      >
        <Icon icon="faRegularGripLines" size="XXXXL" textTheme={themes.grip} />
      </Flex>
    );
    return (
      <Flex
        horizontal
        padding={padding}
        style={{ backgroundColor: colors['primary-background'] }}
        width="Fill"
      >
        <Flex
          aria-label={nameControl(deleted ? 'restore' : 'remove')}
          onPress={onPress}
          padding={[0, 16, 0, 0]}
        >
          <Icon
            icon={deleted ? 'faRegularCirclePlus' : 'faRegularCircleMinus'}
            size="XXXXL"
            textTheme={themes.remove}
          />
        </Flex>
        <Flex
          alignItems={horizontal ? FlexSpacing.Center : FlexSpacing.Start}
          flex={1}
          horizontal={horizontal}
        >
          <Flex alignItems="flex-start" style={labelBox}>
            <TextLabel
              fontWeight="Medium"
              lineHeight="Compact"
              numberOfLines={1}
              size="XXL"
              textTheme={themes.label}
            >
              {label}
            </TextLabel>
          </Flex>
          {!!subLabel && (
            <Flex padding={horizontal ? [0, 0, 0, 8] : 0}>
              <TextLabel
                lineHeight="Compact"
                numberOfLines={1}
                size={horizontal ? Size.XXL : Size.L}
                textTheme={themes.subLabel}
              >
                {subLabel}
              </TextLabel>
            </Flex>
          )}
        </Flex>
        {onEdit && (
          <Flex aria-label={nameControl('edit')} onPress={onEdit} padding={[0, 16]}>
            <Icon icon="faRegularPen" size="XXXXL" textTheme={themes.pen} />
          </Flex>
        )}
        {deleted ? grip : <GripWrapper>{grip}</GripWrapper>}
      </Flex>
    );
  },
);
EditableRow.displayName = 'EditableRow';
