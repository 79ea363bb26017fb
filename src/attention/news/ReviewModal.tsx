import { useState } from 'react';
import { ScrollView } from 'react-native';
import { PopUp } from '@/attention/PopUp';
import { PopUpButtons } from '@/attention/PopUpButtons';
import { popUpStyles } from '@/attention/popUpStyles';
import { showAlert } from '@/common/alerts/alertUtil';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import BodyText from '@/common/components/BodyText';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { isUserKiosk } from '@/core/kiosk';
import { useAppDispatch } from '@/core/store/hooks';
import { withLineBreaks } from '@/core/text';
import { translate } from '@/i18n/translate';
import type { AppNewsItem } from './AppNewsItem';
import { AppNewsService } from './AppNewsService';
import { findReviewLink } from './findReviewLink';
import { NewsPicture } from './NewsPicture';
import { type NewsProps, useNewsItems } from './useNewsItems';

/** Asks for a review in the web shop of the user's country. */
export const ReviewModal = (props: NewsProps) => {
  const dispatch = useAppDispatch();
  const { items, dismiss, close } = useNewsItems('review', props.items);
  const [isBusy, setIsBusy] = useState(false);
  useOnMount(() => {
    Analytics.trackScreenView(screens.ReviewModal);
  });

  const decline = (item: AppNewsItem) => {
    Analytics.trackEvent(screens.ReviewModal, events.reviewModalDismissButtonPressed);
    dismiss(item);
  };

  const review = async ({ appNewsGroupID }: AppNewsItem) => {
    if (isUserKiosk()) {
      return;
    }
    Analytics.trackEvent(screens.ReviewModal, events.reviewModalReviewButtonPressed);
    setIsBusy(true);
    const link = await dispatch(findReviewLink());
    if (link) {
      openExternalUrl(link);
      dispatch(AppNewsService.setPositiveButtonClicked(appNewsGroupID));
    } else {
      // The item does not count as answered, so the server may offer it again.
      showAlert(translate('error.Error'), translate('error.Unable to open URL'));
    }
    close();
  };

  return (
    <PopUp
      items={items}
      nameOf={({ title }) => title}
      onBack={dismiss}
      testID="reviewModal"
      renderItem={(item) => (
        <>
          <NewsPicture url={item.imageUrl}>
            <BodyText style={popUpStyles.title} isHeading>
              {item.title}
            </BodyText>
          </NewsPicture>
          <ScrollView
            style={popUpStyles.texts}
            contentContainerStyle={popUpStyles.textsContent}
            bounces={false}
          >
            <BodyText style={popUpStyles.text}>{withLineBreaks(item.description)}</BodyText>
          </ScrollView>
          <PopUpButtons
            confirm={translate('reviewModal.Review us on Amazon')}
            onConfirm={() => review(item)}
            isConfirmDisabled={isBusy}
            dismiss={item.dismissButtonTitle ?? translate('common.Not now')}
            onDismiss={() => decline(item)}
          />
        </>
      )}
    />
  );
};
