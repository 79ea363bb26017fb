import type { PopUp } from '../Attention';

/**
 * The entry for each kind of pop-up in the list of news. Some values are odd on purpose, as those of the real server
 * can be: a number that comes as a text, and a line break that comes as the two characters \n.
 */
export const appNews = (
  imageUrl: string,
): Readonly<Record<Exclude<PopUp['kind'], 'survey'>, Readonly<Record<string, unknown>>>> => ({
  news: {
    appNewsContentID: 1,
    newsContentType: 0,
    title: 'Plan your season',
    description:
      'Tell us when you train and play, and we show you how close you are to match day.\\n\\nIt takes a minute.',
    imageUrl,
    tag: 'New',
    confirmButtonTitle: 'Plan now',
    dismissButtonTitle: 'Later',
    confirmGoToScene: 'scheduler',
    showIOS: 1,
    showAndroid: 1,
  },
  featureRating: {
    appNewsContentID: 2,
    newsContentType: '1',
    title: 'How do you like the heatmap?',
    description: 'What would make the heatmap better for you?',
    dismissButtonTitle: 'Not now',
    showIOS: 1,
    showAndroid: 1,
  },
  review: {
    appNewsContentID: 3,
    newsContentType: 2,
    title: 'Happy with your pod?',
    description: 'Other players read what you write before they buy theirs.',
    imageUrl,
    dismissButtonTitle: 'Not now',
    showIOS: 1,
    showAndroid: 1,
  },
});

export const surveyData = [
  {
    questionNum: 1,
    title: 'Would you recommend Halvorn One to a teammate?',
    description: '1 means not at all, 10 means definitely.',
    control: { type: 1, minValue: 1, maxValue: 10 },
    response: null,
  },
  {
    questionNum: 2,
    title: 'What should we improve?',
    description: 'One word is enough.',
    control: {
      type: 2,
      title: 'Your answer',
      placeholder: 'What annoys you, what you miss …',
      characterLimit: 200,
    },
    response: null,
  },
];
