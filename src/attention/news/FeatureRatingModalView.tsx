import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, scaleModerate, Touchable } from 'ui-components';
import { ATTENTION_ANSWERED } from '@/attention/attentionSlice';
import { PopUp } from '@/attention/PopUp';
import { PopUpButtons } from '@/attention/PopUpButtons';
import { popUpStyles } from '@/attention/popUpStyles';
import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import BodyText from '@/common/components/BodyText';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import { LimitedTextField } from '@/common/fields/LimitedTextField';
import appColors from '@/common/styles/appColors';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { blockDoubleTap } from '@/platform/controls/strayTaps';
import type { AppNewsItem } from './AppNewsItem';
import { AppNewsService } from './AppNewsService';
import { rateFeature, type Thumb } from './rateFeature';
import type { NewsProps } from './useNewsItems';

const MAX_COMMENT_LENGTH = 512;

const ThumbButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.thumb} accessibilityLabel={label}>
    <Icon name={icon} size={scaleModerate(56)} />
    <BodyText style={popUpStyles.text}>{label.toUpperCase()}</BodyText>
  </Touchable>
);

/** Asks for a thumbs-up or thumbs-down for each new feature. The last rating is sent with the user's comment. */
export const FeatureRatingModalView = (props: NewsProps) => {
  const dispatch = useAppDispatch();
  const [unrated, setUnrated] = useState(props.items);
  const [lastThumb, setLastThumb] = useState<Thumb>(1);
  const [comment, setComment] = useState('');
  const [isBusy, setIsBusy] = useState(false);
  const last = props.items.at(-1);
  const close = () => dispatch(ATTENTION_ANSWERED('featureRating'));

  useOnMount(() => {
    Analytics.trackScreenView(screens.AppNewsPopUp);
    Analytics.trackEvent(screens.FeatureRating, events.featureShown);
  });

  const rate = (item: AppNewsItem, value: Thumb) => {
    Analytics.trackEvent(screens.FeatureRating, value === 1 ? events.featureLiked : events.featureDisliked);
    if (item === last) {
      setLastThumb(value);
    } else {
      dispatch(rateFeature(item, value));
    }
    // The next feature's thumbs are at the same place, so the second tap of a double tap must not count.
    blockDoubleTap();
    setUnrated(unrated.filter((other) => other !== item));
  };
  const decline = (item: AppNewsItem) => {
    dispatch(AppNewsService.setDismissedClicked(item.appNewsGroupID));
    Analytics.trackEvent(screens.FeatureRating, events.dismissedByUser);
    close();
  };

  const send = async (text?: string) => last !== undefined && dispatch(rateFeature(last, lastThumb, text));
  const finish = async () => {
    setIsBusy(true);
    if (await send(comment || undefined)) {
      close();
    } else {
      setIsBusy(false);
      showSaveFailure();
    }
  };
  const skipComment = () => {
    send();
    close();
  };

  const thumbs = (item: AppNewsItem) => (
    <>
      <BodyText style={popUpStyles.title} isHeading>
        {item.title}
      </BodyText>
      <View style={styles.thumbs}>
        <ThumbButton
          icon="icon24PxThumbUp"
          label={translate('featureRatingModalView.Like')}
          onPress={() => rate(item, 1)}
        />
        <ThumbButton
          icon="icon24PxThumbDown"
          label={translate('featureRatingModalView.Dislike')}
          onPress={() => rate(item, -1)}
        />
      </View>
      <PopUpButtons dismiss={item.dismissButtonTitle ?? 'OK'} onDismiss={() => decline(item)} />
    </>
  );

  const commentBox = () => (
    <>
      <KeyboardAwareContainer contentContainerStyle={styles.comment} scrollEnabled>
        <BodyText style={popUpStyles.title} isHeading>
          {translate('featureRatingModalView.Tell Us What You Think')}
        </BodyText>
        <BodyText style={popUpStyles.text}>{last?.description}</BodyText>
        <LimitedTextField
          name="featureRatingText"
          value={comment}
          // Typing is ignored while the comment is being sent, since the sent text would not change.
          onChange={(text) => isBusy || setComment(text)}
          placeholder={translate('featureRatingModalView.Type your answer here')}
          limit={MAX_COMMENT_LENGTH}
          isLimitEnforced
          isCountBelow
          countColor={appColors.GREYS_GREY_5}
          emptyCount={translate('featureRatingModalView.512 Character Limit')}
        />
      </KeyboardAwareContainer>
      <PopUpButtons
        confirm={translate('common.Finish')}
        onConfirm={finish}
        isConfirmDisabled={isBusy}
        dismiss={translate('common.Not now')}
        onDismiss={skipComment}
      />
    </>
  );

  // The features are shown one after the other, followed by the comment field.
  const shown = unrated[0] ?? 'comment';
  return (
    <PopUp
      items={[shown]}
      nameOf={() =>
        shown === 'comment' ? translate('featureRatingModalView.Tell Us What You Think') : shown.title
      }
      onBack={shown === 'comment' ? skipComment : () => decline(shown)}
      testID="featureRating"
      renderItem={() => (shown === 'comment' ? commentBox() : thumbs(shown))}
    />
  );
};

const styles = StyleSheet.create({
  thumbs: { flexDirection: 'row', justifyContent: 'center', paddingVertical: scaleModerate(32) },
  thumb: { flex: 1, alignItems: 'center', gap: scaleModerate(12), padding: scaleModerate(8) },
  comment: { gap: scaleModerate(12), paddingHorizontal: scaleModerate(20) },
});
