import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { appActionCreators } from '../../core/store/appSlice';
import { AlertsService } from '../../services';
import { alertsActionCreators } from '../alerts/alertsSlice';

/** Marks the notification that has led to the page as read and, if asked to, shows its text. */
export const useOpeningNotification = (id?: string, showToast = false) => {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!id) return undefined;
    dispatch(alertsActionCreators.markNotificationsAsReadRequest([id]));
    if (!showToast) return undefined;
    let isWanted = true;
    AlertsService.getNotification(id).then(
      ({ data }) => {
        if (isWanted && data?.body) dispatch(appActionCreators.showSuccessMessage(data.body));
      },
      // The page is what the user came for.
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [dispatch, id, showToast]);
};
