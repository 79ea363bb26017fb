import { SLOWDOWN } from './playerPage';

/** One line of the benchmark's table. */
export interface Figure {
  what: string;
  value: number;
  unit: 'ms' | 'KB' | 'MB' | 'changes' | 'cards';
  /** The bare app's value, by which ours is divided. */
  bare?: number;
  /** The highest acceptable ratio, or the highest value for a figure without a bare one. */
  target?: number;
}

const line = (what: string, cells: readonly string[]) =>
  console.log(what.padEnd(52) + cells.map((cell) => cell.padStart(12)).join(''));

export const printFigures = (figures: readonly Figure[]) => {
  console.log(
    `\nProcessor slowed ${SLOWDOWN} times. The ratio is to the bare app, for times to its first scene.\n`,
  );
  line('', ['measured', 'ratio', 'at most']);
  for (const { what, value, unit, bare, target } of figures) {
    const compared = bare === undefined ? value : value / bare;
    line(what, [
      `${value.toFixed(unit === 'MB' ? 1 : 0)} ${unit}`,
      bare === undefined ? '' : compared.toFixed(2),
      target?.toFixed(2) ?? '',
      target !== undefined && compared > target ? 'too much' : '',
    ]);
  }
};

/** The smallest value of all rounds, because other work on the machine can only make a value larger. */
export const leastOf = <Name extends string>(rounds: readonly Readonly<Record<Name, number>>[], name: Name) =>
  Math.min(...rounds.map((round) => round[name]));
