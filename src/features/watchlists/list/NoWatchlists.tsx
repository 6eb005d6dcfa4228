import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { BlankMessage } from '../../../design/messages/BlankMessage';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { EventAction, EventActionOrigin } from '../../../services/trackers/events';
import { CreateWatchlistPopUp } from '../picker/CreateWatchlistPopUp';
import { trackWatchlistAction } from '../trackWatchlistAction';

const trackCreation = () => trackWatchlistAction(EventAction.CREATE, EventActionOrigin.EMPTY_STATE);

/** Invites to create the first watchlist. */
export const NoWatchlists = () => {
  const { t } = useTranslation();
  const popUp = useRef<PopupHandle>(null);
  return (
    <>
      <BlankMessage
        ctaLabel={t('watchlists:empty_cta')}
        onPressCTA={() => popUp.current?.show()}
        subtitle={t('watchlists:empty_subtitle')}
        title={t('watchlists:empty_title')}
      />
      <CreateWatchlistPopUp ref={popUp} onCreate={trackCreation} />
    </>
  );
};
