import { memo } from 'react';
import type { AlertRecord } from '../../../core/model/alerts';
import { DataNotificationRow, type DataNotificationRowProps } from './DataNotificationRow';

interface DataAlertItemProps extends Pick<
  DataNotificationRowProps,
  'isFirst' | 'isLast' | 'backgroundTheme'
> {
  alert: AlertRecord;
  hideDataType?: boolean;
  onPress: (alert: AlertRecord) => void;
}

/** The row of a stored alert in a list: a placeholder until its currency has been looked up. */
export const DataAlertItem = memo(
  ({ alert, hideDataType, onPress, ...row }: DataAlertItemProps) => (
    <DataNotificationRow
      {...row}
      dataType={hideDataType ? undefined : alert.dataType}
      enabled={alert.enabled}
      frequency={alert.frequency}
      isLoading={!alert.entityData}
      matchedAt={alert.matchedAt}
      onPress={() => onPress(alert)}
      operator={alert.operator}
      targetValue={alert.targetValue}
      valueSuffix={alert.entityData?.currency}
    />
  ),
);
DataAlertItem.displayName = 'DataAlertItem';
