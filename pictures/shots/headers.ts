import { celebration, lineUp, matchDraws, type TeamDraw, tunnel } from './matches';
import { huddle, hurdles, sprinter, stretching, trainingDraws, womensTrainingDraws } from './trainings';
import { variationOf } from './variationOf';

/** Takes each drawing once, then each again: mirrored, in another light and from another place. */
const family = (stem: string, numbers: readonly number[], draws: readonly TeamDraw[], isWoman: boolean) =>
  numbers.map((number, index) => {
    const name = `${stem}_${number}`;
    const draw = draws[index % draws.length];
    if (!draw) throw new Error(`${stem} has no drawings.`);
    const isMirrored = Math.floor(index / draws.length) % 2 === 1;
    return [name, () => ({ exposure: 1.35, isMirrored, ...draw(variationOf(name), isWoman) })] as const;
  });

const numbered = (to: number) => Array.from({ length: to }, (_, index) => index + 1);

/** The same drawing on grass without any sport's lines. */
const unmarked =
  (draw: TeamDraw): TeamDraw =>
  (v, isWoman) => ({
    ...draw(v, isWoman),
    floor: `color = grass(p.yx, vec3(0.045, 0.13, 0.05), 0.6);
  color *= 0.5 + 0.75 * exp(-dot(p - EYE.xz, p - EYE.xz) / 900.0);`,
  });

/** Without a ball, a goal or a line, for every sport but football; half of them with women. */
const neutralDraws = [lineUp, sprinter, tunnel, stretching, hurdles, celebration, huddle, lineUp].map(
  (draw, index): TeamDraw =>
    (v) =>
      unmarked(draw)(v, index % 2 === 1),
);

export const headerFamilies = {
  mens_games: family('mens_games', numbered(36), matchDraws, false),
  womens_games: family(
    'womens_games',
    numbered(50).filter((number) => number !== 11),
    matchDraws,
    true,
  ),
  mens_training: family('mens_training', numbered(34), trainingDraws, false),
  neutral: family('neutral', numbered(neutralDraws.length), neutralDraws, false),
  womens_training: family('womens_training', [11, 19, 20, 21], womensTrainingDraws, true),
};
