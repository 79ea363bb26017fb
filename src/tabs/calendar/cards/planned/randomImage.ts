import { SessionTypes } from '@/calendar/SessionTypes';
import { isSoccerFromSportId, SportIds } from '@/core/reference/sports';
import {
  defaultCardImage,
  mensGameImages,
  mensTrainingImages,
  neutralImages,
  womensGameImages,
  womensTrainingImages,
} from './cardImages';

const MALE = 1;

interface Player {
  genderID?: number;
  sportID?: number;
}

const imagesOf = (sessionType: number, { genderID, sportID = SportIds.soccer }: Player) => {
  if (!isSoccerFromSportId(sportID)) {
    return neutralImages;
  }
  if (!genderID) {
    return [];
  }
  if (sessionType === SessionTypes.game) {
    return genderID === MALE ? mensGameImages : womensGameImages;
  }
  return genderID === MALE ? mensTrainingImages : womensTrainingImages;
};

/** Picks a picture that suits the player and the kind of session. `random` is a number from 0 to 1. */
export const getRandomImage = (sessionType: number, player: Player, random: number) => {
  const images = imagesOf(sessionType, player);
  return (images[Math.round(random * (images.length - 1))] ?? defaultCardImage)();
};
