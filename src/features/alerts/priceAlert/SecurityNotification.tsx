import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import {
  AlertDataType,
  AlertFrequency,
  AlertOperator,
  AlertType,
} from '../../../core/model/alerts';
import { animateLayout } from '../../../core/platform/animateLayout';
import { getAlerts, type RootState } from '../../../core/store/rootState';
import { Button } from '../../../design/button/Button';
import { ButtonTheme } from '../../../design/button/buttonStyles';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { Flex } from '../../../design/layout/Flex';
import { Spinner } from '../../../design/loaders/Spinner';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';
import { useCloseSheet } from '../../../design/slideUp/useCloseSheet';
import { SecurityRow } from '../../quotes/rows/SecurityRow';
import { useAlertChanges } from '../useAlertChanges';
import { PriceAlertFields, type PriceAlertForm } from './PriceAlertFields';
import type { AlertEditorParams } from './priceAlertRoutes';
import { isValidTarget, suggestTarget, writeTarget } from './targetPrice';
import { useAlertSecurity } from './useAlertSecurity';

const toCondition = ({ value, ...others }: Partial<PriceAlertForm>) => ({
  ...others,
  ...(value !== undefined && { targetValue: Number(value) }),
});

/** The editor of a price alert, a new or a stored one. It does not wait for the service's answer. */
export const SecurityNotification = () => {
  const { t } = useTranslation();
  const { ULX, alert: chosen } = useRoute<RouteProp<Record<string, AlertEditorParams>>>().params;
  const stored = useSelector((state: RootState) =>
    getAlerts(state).alerts.find(({ id }) => id === chosen?.id),
  );
  const alert = stored ?? chosen;
  const close = useCloseSheet();
  const { createAlert, updateAlert } = useAlertChanges();
  const { isLoading, security, currency } = useAlertSecurity(ULX);
  const [changes, setChanges] = useState<Partial<PriceAlertForm>>({});
  const form: PriceAlertForm = {
    operator: alert?.operator ?? AlertOperator.GT,
    value: typeof alert?.targetValue === 'number' ? writeTarget(alert.targetValue) : '',
    frequency: alert?.frequency ?? AlertFrequency.ONCE,
    ...changes,
  };
  useLayoutEffect(() => {
    if (!isLoading) animateLayout();
  }, [isLoading]);

  const changeForm = useCallback(
    (change: Partial<PriceAlertForm>) => setChanges(current => ({ ...current, ...change })),
    [],
  );

  // A price of 0 is one that has not come, and "Above 0.00" would fire at once.
  const placeholder = security.value
    ? [suggestTarget(security.value), currency].filter(Boolean).join(' ')
    : undefined;
  const applyPercent = useSteadyCallback((percent: number) => {
    const price = security.prePostMarketData?.value || security.value;
    if (price) changeForm({ value: suggestTarget(price, percent) });
  });

  const submit = () => {
    if (!close()) return;
    animateLayout();
    if (alert) {
      updateAlert({ id: alert.id, ...toCondition(changes) });
    } else {
      const type = AlertType.SECURITY_DATA;
      createAlert({ type, entityId: ULX, dataType: AlertDataType.PRICE, ...toCondition(form) });
    }
  };

  return (
    <SlideUp onBackdropPress={close}>
      <SlideUpHeader
        buttonLabel={t('common:cancel')}
        onPressHeaderButton={close}
        title={t(alert ? 'notifications:edit_price_alert' : 'notifications:create_price_alert')}
      />
      {isLoading ? (
        <Flex padding={24} width="Fill">
          <Spinner />
        </Flex>
      ) : (
        <>
          <SecurityRow
            category={security.category}
            change={security.dayChange}
            changePrc={security.dayChangePrc}
            isLoading={!security.name || !security.value}
            name={security.name}
            prePostMarketData={security.prePostMarketData}
            ticker={security.ticker}
            value={security.value}
          />
          <ListSeparator />
          <PriceAlertFields
            {...form}
            onChange={changeForm}
            onPressPercent={applyPercent}
            placeholder={placeholder}
          />
          <Flex padding={[4, 16]} width="Fill">
            <Button
              disabled={!isValidTarget(form.value)}
              fullWidth
              onPress={submit}
              size="large"
              theme={ButtonTheme.BrandPrimary}
            >
              {t(alert ? 'notifications:save_changes' : 'notifications:create_alert')}
            </Button>
          </Flex>
        </>
      )}
    </SlideUp>
  );
};
