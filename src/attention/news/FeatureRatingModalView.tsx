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

interface ThumbsProps {
  item: AppNewsItem;
  onRate: (thumb: Thumb) => void;
  onDismiss: () => void;
}

const Thumbs = ({ item, onRate, onDismiss }: ThumbsProps) => (
  <>
    <BodyText style={popUpStyles.title} isHeading>
      {item.title}
    </BodyText>
    <View style={styles.thumbs}>
      <ThumbButton
        icon="icon24PxThumbUp"
        label={translate('featureRatingModalView.Like')}
        onPress={() => onRate(1)}
      />
      <ThumbButton
        icon="icon24PxThumbDown"
        label={translate('featureRatingModalView.Dislike')}
        onPress={() => onRate(-1)}
      />
    </View>
    <PopUpButtons dismiss={item.dismissButtonTitle ?? 'OK'} onDismiss={onDismiss} />
  </>
);

interface CommentProps {
  question: string | undefined;
  isSending: boolean;
  onSend: (comment: string | undefined) => void;
  onSkip: () => void;
}

const Comment = ({ question, isSending, onSend, onSkip }: CommentProps) => {
  const [comment, setComment] = useState('');

  return (
    <>
      <KeyboardAwareContainer contentContainerStyle={styles.comment} scrollEnabled>
        <BodyText style={popUpStyles.title} isHeading>
          {translate('featureRatingModalView.Tell Us What You Think')}
        </BodyText>
        <BodyText style={popUpStyles.text}>{question}</BodyText>
        <LimitedTextField
          name="featureRatingText"
          value={comment}
          // Typing is ignored while the comment is being sent, since the sent text would not change.
          onChange={(text) => isSending || setComment(text)}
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
        onConfirm={() => onSend(comment || undefined)}
        isConfirmDisabled={isSending}
        dismiss={translate('common.Not now')}
        onDismiss={onSkip}
      />
    </>
  );
};

/**
 * Asks for a thumbs-up or thumbs-down for one new feature after the other, and then for a comment. The comment
 * belongs to the last feature, so that feature's rating is sent only with it.
 */
export const FeatureRatingModalView = ({ items }: NewsProps) => {
  const dispatch = useAppDispatch();
  const [unrated, setUnrated] = useState(items);
  /** The thumb for the last feature, once the user has chosen it. */
  const [lastThumb, setLastThumb] = useState<Thumb>(1);
  const [isSending, setIsSending] = useState(false);
  const lastItem = items.at(-1);
  const close = () => dispatch(ATTENTION_ANSWERED('featureRating'));

  useOnMount(() => {
    Analytics.trackScreenView(screens.AppNewsPopUp);
    Analytics.trackEvent(screens.FeatureRating, events.featureShown);
  });

  const rate = (item: AppNewsItem, thumb: Thumb) => {
    Analytics.trackEvent(screens.FeatureRating, thumb === 1 ? events.featureLiked : events.featureDisliked);
    if (item === lastItem) {
      setLastThumb(thumb);
    } else {
      dispatch(rateFeature(item, thumb));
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

  const rateLast = async (comment?: string) =>
    lastItem !== undefined && dispatch(rateFeature(lastItem, lastThumb, comment));
  const sendComment = async (comment: string | undefined) => {
    setIsSending(true);
    if (await rateLast(comment)) {
      close();
    } else {
      setIsSending(false);
      showSaveFailure();
    }
  };
  const skipComment = () => {
    // While the comment is being sent, the rating is already on its way with it.
    if (!isSending) {
      rateLast();
    }
    close();
  };

  const card = unrated[0] ?? 'comment';
  return (
    <PopUp
      items={[card]}
      nameOf={() =>
        card === 'comment' ? translate('featureRatingModalView.Tell Us What You Think') : card.title
      }
      onBack={() => (card === 'comment' ? skipComment() : decline(card))}
      testID="featureRating"
      renderItem={() =>
        card === 'comment' ? (
          <Comment
            question={lastItem?.description}
            isSending={isSending}
            onSend={sendComment}
            onSkip={skipComment}
          />
        ) : (
          <Thumbs item={card} onRate={(thumb) => rate(card, thumb)} onDismiss={() => decline(card)} />
        )
      }
    />
  );
};

const styles = StyleSheet.create({
  thumbs: { flexDirection: 'row', justifyContent: 'center', paddingVertical: scaleModerate(32) },
  thumb: { flex: 1, alignItems: 'center', gap: scaleModerate(12), padding: scaleModerate(8) },
  comment: { gap: scaleModerate(12), paddingHorizontal: scaleModerate(20) },
});
