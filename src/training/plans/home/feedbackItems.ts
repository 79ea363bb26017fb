import {
  emojiAmazing,
  emojiAmazingGrey,
  emojiGood,
  emojiGoodGrey,
  emojiMeh,
  emojiMehGrey,
  emojiSad,
  emojiSadGrey,
} from 'ui-components';
import { translate } from '@/i18n/translate';

/** The possible answers to how a plan went. Their values for analytics stay in English. */
export const getFeedbackItems = () => [
  {
    feedbackText: translate('common.not-great'),
    trackingValue: 'Not Great',
    imageUrl: emojiSadGrey,
    selectedImageUrl: emojiSad,
  },
  {
    feedbackText: translate('common.so-so'),
    trackingValue: 'So-so',
    imageUrl: emojiMehGrey,
    selectedImageUrl: emojiMeh,
  },
  {
    feedbackText: translate('common.good'),
    trackingValue: 'Good',
    imageUrl: emojiGoodGrey,
    selectedImageUrl: emojiGood,
  },
  {
    feedbackText: translate('common.amazing'),
    trackingValue: 'Amazing',
    imageUrl: emojiAmazingGrey,
    selectedImageUrl: emojiAmazing,
  },
];
