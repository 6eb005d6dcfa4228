import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { formatRelativeDate } from '../../../core/dates/dates';
import { useClock } from '../../../core/dates/useClock';
import { AlertFrequency, type AlertRecord } from '../../../core/model/alerts';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { TextTheme } from '../../../design/tokens/tokens';
import { formatValue } from '../../quotes/securityFormatters';

/** Callers leave `dataType` out for a price alert. */
export interface DataNotificationBodyProps extends Pick<
  AlertRecord,
  'dataType' | 'operator' | 'frequency' | 'targetValue' | 'enabled' | 'matchedAt'
> {
  /** The security's currency. */
  valueSuffix?: string;
}

const BULLET = ' • ';

/** A data alert in two lines: its condition, and its state. */
export const DataNotificationBody = memo(
  ({
    dataType,
    operator,
    frequency,
    targetValue,
    valueSuffix = '',
    enabled,
    matchedAt,
  }: DataNotificationBodyProps) => {
    const { t } = useTranslation();
    useClock('minute');
    const comparison = operator ? t(`notifications:operators.text.${operator}`) : '';
    const condition = dataType
      ? `${t(`notifications:dataTypes.${dataType}`)} ${comparison.toLowerCase()}`
      : comparison;
    const hasFired = !enabled && frequency === AlertFrequency.ONCE && !!matchedAt;
    const details = [
      hasFired && t('notifications:last_triggered', { date: formatRelativeDate(matchedAt, true) }),
      frequency && t(`notifications:frequencies.${frequency}`),
    ];
    return (
      <Flex alignItems="flex-start" flex={1}>
        <TextLabel size="XL" textTheme="Secondary">
          {`${condition} `}
          <TextLabel fontWeight="Medium" size="XL">
            {`${formatValue(targetValue)} ${valueSuffix}`}
          </TextLabel>
        </TextLabel>
        <TextLabel size="S" textTheme="Secondary">
          <TextLabel size="S" textTheme={enabled ? TextTheme.MarketUp : TextTheme.Primary}>
            {t(enabled ? 'notifications:enabled.true' : 'notifications:enabled.false')}
          </TextLabel>
          {details.map(detail => (detail ? BULLET + detail : '')).join('')}
        </TextLabel>
      </Flex>
    );
  },
);
DataNotificationBody.displayName = 'DataNotificationBody';
