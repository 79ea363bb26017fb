import { SessionTypes } from '@/calendar/SessionTypes';
import { SportIds } from '@/core/reference/sports';
import {
  defaultCardImage,
  mensGameImages,
  neutralImages,
  womensGameImages,
  womensTrainingImages,
} from './cardImages';
import { getRandomImage } from './randomImage';

const { game, training } = SessionTypes;

test.each([
  ["a man's football match", game, { genderID: 1, sportID: SportIds.soccer }, mensGameImages],
  ["a woman's match, her sport not chosen yet", game, { genderID: 2 }, womensGameImages],
  ["a woman's football training", training, { genderID: 2, sportID: SportIds.soccer }, womensTrainingImages],
  ['a rugby match', game, { genderID: 1, sportID: SportIds.rugby }, neutralImages],
  [
    'a tennis training of a player who has not given a gender',
    training,
    { sportID: SportIds.tennis },
    neutralImages,
  ],
  ['a player whose profile is not loaded yet', game, {}, [defaultCardImage]],
])('picks from the pictures for %s, including the first and the last', (_name, type, player, images) => {
  expect(getRandomImage(type, player, 0)).toBe(images[0]?.());
  expect(getRandomImage(type, player, 0.999)).toBe(images.at(-1)?.());
});
