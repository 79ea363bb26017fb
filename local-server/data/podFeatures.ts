import type { PodFeature } from '@/core/appSettings/DeviceOptions';

/** What the page about the pods shows. The server writes a line break as two characters: a backslash and an n. */
export const podFeatures: readonly PodFeature[] = [
  {
    title: 'Know your\\nevery run',
    description: 'Distance, top speed, sprints and power plays of each match and training.',
    imageBackgroundSrc: 'podFeature1.png',
    bottomText: 'Measured on the pitch, not guessed',
  },
  {
    title: 'See where\\nyou played',
    description: 'A heat map and every sprint, drawn on your own pitch.',
    imageBackgroundSrc: 'podFeature2.png',
    bottomText: 'Half by half, minute by minute',
  },
  {
    title: 'Train for\\nthe next match',
    description: 'Advice that fits how hard you have worked and how many days are left.',
    imageBackgroundSrc: 'podFeature7.png',
    bottomText: 'From sports scientists',
  },
  {
    title: 'Compare yourself',
    description: 'With your best days, your teammates and the professionals.',
    imageBackgroundSrc: 'podFeature4.png',
    bottomText: 'You decide who sees you',
  },
];
