import type { ImageRequireSource } from 'react-native';
import { SessionTypes } from '@/calendar/SessionTypes';
import {
  defaultCardImage,
  mensGameImages,
  mensTrainingImages,
  womensGameImages,
  womensTrainingImages,
} from './cardImages';

const MALE = 1;

const imagesOf = (sessionType: number, genderId: number) => {
  if (sessionType === SessionTypes.game) {
    return genderId === MALE ? mensGameImages : womensGameImages;
  }
  return genderId === MALE ? mensTrainingImages : womensTrainingImages;
};

/** Without a football, a goal or a football pitch's lines: for all other sports. */
const neutralImages = [
  () => require('@/common/img/preSessionCards/games/mens/mens_games_6.webp'),
  () => require('@/common/img/preSessionCards/games/mens/mens_games_21.webp'),
  () => require('@/common/img/preSessionCards/games/mens/mens_games_25.webp'),
  () => require('@/common/img/preSessionCards/training/mens/mens_training_2.webp'),
  () => require('@/common/img/preSessionCards/training/mens/mens_training_10.webp'),
  () => require('@/common/img/preSessionCards/training/mens/mens_training_24.webp'),
  () => require('@/common/img/preSessionCards/training/womens/womens_training_11.webp'),
] satisfies (() => ImageRequireSource)[];

interface Player {
  genderID?: number;
  isSoccer?: boolean;
}

/** One of the pictures for the player and the kind of session, by a random number from 0 to 1. */
export const getRandomImage = (
  sessionType: number,
  { genderID, isSoccer = true }: Player,
  random: number,
): ImageRequireSource => {
  const ofSoccer = genderID ? imagesOf(sessionType, genderID) : [];
  const images = isSoccer ? ofSoccer : neutralImages;
  return (images[Math.round(random * (images.length - 1))] ?? defaultCardImage)();
};
