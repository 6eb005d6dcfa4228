import {
  type RouteProp,
  StackActions,
  useFocusEffect,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { PrivateStackRoutes } from '../../../core/navigation/routes';
import { animateLayout } from '../../../core/platform/animateLayout';
import { getAlerts, type RootState } from '../../../core/store/rootState';
import { Modal } from '../../../design/modal/Modal';
import { MODAL_BUTTONS_PRESETS } from '../../../design/modal/modalButtons';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { LinkRow } from '../../../design/settings/LinkRow';
import { SettingsRow } from '../../../design/settings/SettingsRow';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { SwitchSettingsRow } from '../../../design/settings/SwitchSettingsRow';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';
import { useCloseSheet } from '../../../design/slideUp/useCloseSheet';
import { BackgroundTheme, TextTheme } from '../../../design/tokens/tokens';
import { alertsActionCreators } from '../alertsSlice';
import { useAlertChanges } from '../useAlertChanges';
import { DataNotificationBody } from './DataNotificationBody';
import type { AlertEditorParams, AlertMenuParams } from './priceAlertRoutes';

/** The row leaves its list when the menu no longer covers it, in milliseconds. */
const DELETE_DELAY = 500;

/** What can be done with one price alert. */
export const SecurityNotificationMenu = () => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { alert: chosen } = useRoute<RouteProp<Record<string, AlertMenuParams>>>().params;
  const close = useCloseSheet();
  const { toggleAlert } = useAlertChanges();
  const question = useRef<PopupHandle>(null);

  const stored = useSelector((state: RootState) =>
    getAlerts(state).alerts.find(({ id }) => id === chosen.id),
  );
  // The menu of an alert that has gone closes, and shows it as it last was meanwhile.
  const [alert, setAlert] = useState(chosen);
  if (stored && stored !== alert) setAlert(stored);
  const isGone = !stored;
  useFocusEffect(
    useCallback(() => {
      if (isGone) close();
    }, [close, isGone]),
  );

  // A new load of the alerts comes without these two at first.
  const ticker = alert.entityName ?? chosen.entityName;
  const currency = (alert.entityData ?? chosen.entityData)?.currency;

  const edit = () => {
    if (!navigation.isFocused()) return;
    const params: AlertEditorParams = { ULX: alert.entityId, alert };
    navigation.dispatch(StackActions.replace(PrivateStackRoutes.SecurityNotification, params));
  };

  const hideQuestion = () => question.current?.hide();
  const confirmDeletion = () => {
    hideQuestion();
    if (!close()) return;
    // Never cleared: the menu is gone by then.
    setTimeout(() => {
      animateLayout();
      dispatch(alertsActionCreators.deleteAlertRequest(alert));
    }, DELETE_DELAY);
  };

  return (
    <>
      <SlideUp onBackdropPress={close}>
        <SlideUpHeader buttonLabel={t('common:done')} onPressHeaderButton={close}>
          <DataNotificationBody
            enabled={alert.enabled}
            frequency={alert.frequency}
            matchedAt={alert.matchedAt}
            operator={alert.operator}
            targetValue={alert.targetValue}
            valueSuffix={currency}
          />
        </SlideUpHeader>
        <SettingsSection>
          <SwitchSettingsRow
            backgroundTheme={BackgroundTheme.Backdrop}
            label={t('notifications:security_alert', { ticker }).trim()}
            leftIcon="faRegularBell"
            on={alert.enabled}
            onChange={() => toggleAlert(alert)}
          />
          <LinkRow
            backgroundTheme={BackgroundTheme.Backdrop}
            label={t('common:edit')}
            leftIcon="faRegularPen"
            onPress={edit}
          />
        </SettingsSection>
        <SettingsSection>
          <SettingsRow
            backgroundTheme={BackgroundTheme.Backdrop}
            label={t('common:delete')}
            leftIcon="faRegularTrash"
            onPress={() => question.current?.show()}
            textTheme={TextTheme.Danger}
          />
        </SettingsSection>
      </SlideUp>
      <Modal
        ref={question}
        buttons={MODAL_BUTTONS_PRESETS.DELETE({
          onCancel: hideQuestion,
          onDelete: confirmDeletion,
        })}
        text={t('notifications:delete_alert_popup.text')}
        title={t('notifications:delete_alert_popup.title')}
      />
    </>
  );
};
