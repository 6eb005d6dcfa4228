import { useDispatch, useSelector } from 'react-redux';
import { openInBrowser } from '../../../core/platform/openInBrowser';
import { appActionCreators } from '../../../core/store/appSlice';
import { getApp, type RootState } from '../../../core/store/rootState';
import { DEFAULT_POPUP_HIDE_TIMEOUT } from '../../../design/overlay/Popup';
import { AuthService } from '../../../services';
import { withId } from '../../../services/withId';
import { TabletToast } from './TabletToast';

interface WebAppBannerProps {
  /** A path of the web app with an `:id`. */
  path: string;
  /** Without one there is nothing to open. */
  id?: string;
}

/** On tablets, the offer to open a page of the web app, signed in. Closed once, it stays away. */
export const WebAppBanner = ({ path, id }: WebAppBannerProps) => {
  const dispatch = useDispatch();
  const isClosed = useSelector((state: RootState) => getApp(state).closedWebBanner);
  const isToastShown = useSelector((state: RootState) => !!getApp(state).toast);

  const openWebApp = () => {
    if (!id) return;
    AuthService.getWebAutoLoginLink(withId(path, id)).then(openInBrowser, error =>
      dispatch(appActionCreators.catchApiSecureError(error)),
    );
  };

  return (
    <TabletToast
      isVisible={!isClosed}
      onClose={() => dispatch(appActionCreators.closeWebBanner())}
      onPress={openWebApp}
      withConcurrentPopupTimeout={isToastShown ? DEFAULT_POPUP_HIDE_TIMEOUT : 0}
    />
  );
};
