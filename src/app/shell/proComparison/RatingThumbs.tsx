import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import appColors from '@/common/styles/appColors';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { updateSessionProComparisonFeedback } from '@/sessions/details/loadSessionDetails';

type Rating = 1 | 0 | null;

interface RatingThumbsProps {
  sessionId: number;
  /** The player's earlier rating. */
  liked: number | undefined;
}

const ratingOf = (liked: number | undefined): Rating => (liked === 1 || liked === 0 ? liked : null);

const thumbs = [
  {
    value: 1,
    icon: 'icon24PxThumbUp',
    name: 'featureRatingModalView.Like',
    event: events.proComparisonLiked,
  },
  {
    value: 0,
    icon: 'icon24PxThumbDown',
    name: 'featureRatingModalView.Dislike',
    event: events.proComparisonDisliked,
  },
] as const;

/** Rates the comparison; a second tap on the same thumb takes it back. */
export const RatingThumbs = ({ sessionId, liked }: RatingThumbsProps) => {
  const dispatch = useAppDispatch();
  const [rating, setRating] = useState(() => ratingOf(liked));

  const rate = ({ value, event }: (typeof thumbs)[number]) => {
    const next = rating === value ? null : value;
    Analytics.trackEvent(screens.ProComparisonModal, next === null ? events.proComparisonNulled : event);
    setRating(next);
    dispatch(updateSessionProComparisonFeedback(sessionId, next));
  };

  return (
    <View style={styles.thumbs}>
      {thumbs.map((thumb) => (
        <Touchable
          key={thumb.icon}
          onPress={() => rate(thumb)}
          style={styles.thumb}
          accessibilityLabel={translate(thumb.name)}
          accessibilityRole="checkbox"
          aria-checked={rating === thumb.value}
        >
          <Icon
            name={thumb.icon}
            size={32}
            color={rating === thumb.value ? appColors.ORANGE_TINT_ORANGE_TINT_1 : undefined}
          />
        </Touchable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  thumbs: { flexDirection: 'row', justifyContent: 'center', marginVertical: scaleModerate(12) },
  thumb: { padding: scaleModerate(16) },
});
