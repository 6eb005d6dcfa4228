/*
 * Puts the drawn range into the 52-week table as its graphic; the figures come from the provider,
 * the drawing from the page's overview row.
 */
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { UIW52RangeTableView } from '../../../overview-tables';
import { W52RangeComponent } from './W52Range';

/**
 * Taken from the table, so the two cannot drift apart.
 */
type YearRangeTableProps = Pick<
  ComponentProps<typeof UIW52RangeTableView.Template>,
  'dataProvider'
>;

/** The 52-week range of a security: drawn, and in figures. */
export const YearRangeTable = ({ dataProvider }: YearRangeTableProps) => {
  const { t } = useTranslation();
  return (
    <UIW52RangeTableView.Template
      dataProvider={dataProvider}
      graphicConfig={<W52RangeComponent />}
      title={t('overviewPage:w52_range')}
    />
  );
};
