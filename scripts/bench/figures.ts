import { SLOWDOWN } from './playerPage';

/** One line of the benchmark's table. */
export interface Figure {
  what: string;
  value: number;
  unit: 'ms' | 'KB' | 'MB' | 'changes' | 'cards';
  /** The bare app's value, by which ours is divided. */
  bare?: number;
  /** For the ratio, or for the value itself where there is none. */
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

/** Of the least disturbed round: other work on the machine only ever adds. */
export const leastOf = <Name extends string>(rounds: readonly Readonly<Record<Name, number>>[], name: Name) =>
  Math.min(...rounds.map((round) => round[name]));
