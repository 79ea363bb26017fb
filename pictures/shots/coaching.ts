import type { Shot } from '../studio/Shot';
import { deviceDraws } from './devices';
import { drillDraws, drillPictures } from './drills';
import { exerciseDraws } from './exercises';
import { plainMatchDraws, type TeamDraw } from './matches';
import { foodDraws } from './meals';
import { type Draw, outdoorDraws } from './outdoors';
import { recoveryDraws } from './recovery';
import { trainingDraws } from './trainings';
import { variationOf } from './variationOf';

export type Picture = readonly [name: string, draw: () => Shot];

/**
 * `count` pictures that take the drawings in turn, each in a different light and arrangement. Once all drawings are
 * used, they come again, mirrored.
 */
const family = (stem: string, count: number, draws: readonly Draw[]): Picture[] =>
  Array.from({ length: count }, (_, index) => {
    const name = `${stem}${index + 1}`;
    const draw = draws[index % draws.length];
    if (!draw) throw new Error(`${stem} has no drawings.`);
    const isMirrored = Math.floor(index / draws.length) % 2 === 1;
    return [name, () => ({ isMirrored, ...draw(variationOf(name)) })];
  });

const withTeam = (draws: readonly TeamDraw[]): Draw[] => draws.map((draw) => (v) => draw(v, v.next() > 0.5));
const games = withTeam(plainMatchDraws);
const trainings = withTeam(trainingDraws);

/** One drawing of each list after the other, until all are used. */
const mixed = (...lists: readonly (readonly Draw[])[]) =>
  Array.from({ length: Math.max(...lists.map((list) => list.length)) }, (_, index) =>
    lists.flatMap((list) => list[index] ?? []),
  ).flat();

const everything = mixed(
  trainings,
  games,
  foodDraws.NutritionBreakfast,
  [...recoveryDraws.sleep.slice(0, 3), ...recoveryDraws.stretching],
  [
    ...outdoorDraws.running,
    ...outdoorDraws.swimming,
    ...outdoorDraws.cyclingOutdoor,
    ...outdoorDraws.walking,
  ],
  [...foodDraws.NutritionWater, ...foodDraws.NutritionFruit, ...foodDraws.NutritionGeneral],
  [...deviceDraws.inUse, ...recoveryDraws.massage, ...recoveryDraws.coldWater],
);

/** What articles explain, for the pictures from HomeSmart78 on. The earlier ones show `everything`. */
const explained: readonly Draw[] = [
  ...Object.values(exerciseDraws),
  ...drillDraws.figureOfEight,
  ...deviceDraws.heatOnPitch,
];

export const coachingPictures: Picture[] = [
  ...family('AlternativeSports', 5, outdoorDraws.alternative),
  ...family('ColdWaterTherapy', 3, recoveryDraws.coldWater),
  ...family('Compression', 2, recoveryDraws.compression),
  ...family('CyclingIndoor', 2, outdoorDraws.cyclingIndoor),
  ...family('CyclingOutdoor', 10, outdoorDraws.cyclingOutdoor),
  ...family('Massage', 5, recoveryDraws.massage),
  ...family('NutritionBreakfast', 6, foodDraws.NutritionBreakfast),
  ...family('NutritionComplexCarbs', 11, foodDraws.NutritionComplexCarbs),
  ...family('NutritionEggs', 7, foodDraws.NutritionEggs),
  ...family('NutritionFatsFoods', 7, foodDraws.NutritionFatsFoods),
  ...family('NutritionFruit', 10, foodDraws.NutritionFruit),
  ...family('NutritionGeneral', 5, foodDraws.NutritionGeneral),
  ...family('NutritionLegumes', 2, foodDraws.NutritionLegumes),
  ...family('NutritionMilk', 1, foodDraws.NutritionMilk),
  ...family('NutritionProteinFoods', 1, foodDraws.NutritionProteinFoods),
  ...family('NutritionSimpleCarbs', 6, foodDraws.NutritionSimpleCarbs),
  ...family('NutritionSnacks', 3, foodDraws.NutritionSnacks),
  ...family('NutritionSportsDrink', 1, foodDraws.NutritionSportsDrink),
  ...family('NutritionWater', 3, foodDraws.NutritionWater),
  ...family('PitchSessionDribblingBased', 4, mixed(outdoorDraws.drillBall, drillDraws.dribbling)),
  ...family('PitchSessionRunningBased', 4, mixed(outdoorDraws.drillRun, drillDraws.running)),
  ...family('Rowing', 2, outdoorDraws.rowing),
  ...family('Running', 10, outdoorDraws.running),
  ...family('Sleep', 5, recoveryDraws.sleep),
  ...family('Sprinting', 3, outdoorDraws.sprinting),
  ...family('Stretching', 5, recoveryDraws.stretching),
  ...family('Swimming', 12, outdoorDraws.swimming),
  ...family('Walking', 4, outdoorDraws.walking),
  ...family('HomeSmart', 77, everything),
  ...explained.map((draw, index): Picture => {
    const name = `HomeSmart${78 + index}`;
    return [name, () => draw(variationOf(name))];
  }),
  ...family('HomeWelcomeFTU', 14, mixed(games, deviceDraws.podFeature)),
  ...family('HomePodFTU', 8, deviceDraws.podFirstUse),
  ...drillPictures,
  ['AppNewsNewMaps', () => deviceDraws.newMaps[0](variationOf('maps'))],
  ['ContactUs', () => deviceDraws.contact[0](variationOf('contact'))],
  ['FAQs', () => deviceDraws.questions[0](variationOf('questions'))],
  ['REPEAT', () => deviceDraws.again[0](variationOf('again'))],
  ['STOP', () => deviceDraws.halt[0](variationOf('halt'))],
];

export const devicePictures: Picture[] = [
  ['appDescription1', () => deviceDraws.appDescription[0](variationOf('app'))],
  ...family('watchHow', 5, deviceDraws.watchHow),
  ...family('podHow', 5, deviceDraws.podHow),
  ...family('podFeature', 9, deviceDraws.podFeature),
];
