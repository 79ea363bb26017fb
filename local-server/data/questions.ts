import type { Question } from '../Attention';

/**
 * What each kind of question looks like in the list of news. The app must also read a number that comes as a text, and
 * line breaks that come as two characters.
 */
export const appNews = (
  imageUrl: string,
): Readonly<Record<Exclude<Question['kind'], 'survey'>, Readonly<Record<string, unknown>>>> => ({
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
    title: 'Would you recommend Halvorn One to a team mate?',
    description: '1 is not at all, 10 is by all means.',
    control: { type: 1, minValue: 1, maxValue: 10 },
    response: null,
  },
  {
    questionNum: 2,
    title: 'What should we make better?',
    description: 'A word is enough.',
    control: {
      type: 2,
      title: 'Your answer',
      placeholder: 'What annoys you, what you miss …',
      characterLimit: 200,
    },
    response: null,
  },
];
