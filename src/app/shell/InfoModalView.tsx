import { useRef, useState } from 'react';
import { showAlert } from '@/common/alerts/alertUtil';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import { type EventParameters, OPEN_INFO_MODAL } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getInfoMessages } from '@/settings/userHelp/getInfoMessages';
import { InfoSections } from './InfoSections';
import { SlidingLayer } from './SlidingLayer';

export type InfoModalRequest = EventParameters[typeof OPEN_INFO_MODAL];

/**
 * Loads an explanation. Resolves to true when there is a text to show, at once if one was loaded before. Otherwise
 * an alert tells the user why there is none.
 */
const loadSections =
  (key: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const hasTexts = () => Boolean(getState().userHelp.infoSections[key]?.length);
    const load = dispatch(getInfoMessages(key));
    if (hasTexts()) {
      return true;
    }
    const hasArrived = await load;
    if (hasTexts()) {
      return true;
    }
    if (!api.signal.aborted && ensureOnline()) {
      showAlert(
        translate('error.Error'),
        translate(hasArrived ? 'common.No data is available' : 'error.Failed to Load'),
      );
    }
    return false;
  };

const reportOpening = ({ key, sectionIndex }: InfoModalRequest) => {
  Analytics.trackScreenView(screens.InfoModalView);
  Analytics.trackEvent(
    screens.InfoModalView,
    `Info modal opened for key ${key}`,
    new AnalyticsEvent(AnalyticsEventNames.infoModalOpened, { selectedKey: key, sectionIndex }),
  );
};

/** Explains a metric or a card, on top of the screen that asked for it. */
export const InfoModalView = () => {
  const dispatch = useAppDispatch();
  /** The latest request with a text. It stays while the page slides down. */
  const [request, setRequest] = useState<InfoModalRequest | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  /** The key whose texts are being loaded; empty for none. */
  const loadingKey = useRef('');

  useAppEvent(OPEN_INFO_MODAL, async (newRequest) => {
    // An earlier tap has already asked for this.
    if (newRequest.key === loadingKey.current) {
      return;
    }
    loadingKey.current = newRequest.key;
    const hasTexts = await dispatch(loadSections(newRequest.key));
    // The user has asked for another explanation meanwhile.
    if (newRequest.key !== loadingKey.current) {
      return;
    }
    loadingKey.current = '';
    if (hasTexts) {
      setRequest(newRequest);
      setIsOpen(true);
      reportOpening(newRequest);
    }
  });

  const close = () => setIsOpen(false);
  return (
    <SlidingLayer isOpen={isOpen} name={request?.heading} onClose={close} testID="infoModal">
      {request && <InfoSections request={request} onClose={close} />}
    </SlidingLayer>
  );
};
