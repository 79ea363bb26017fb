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

/** One of the pictures for the user and the kind of session, by a random number from 0 to 1. */
export const getRandomImage = (sessionType: number, genderId: number | undefined, random: number) => {
  const images = genderId ? imagesOf(sessionType, genderId) : [];
  return (images[Math.round(random * (images.length - 1))] ?? defaultCardImage)();
};
