/** One line of the benchmark's table. */
export interface Figure {
  what: string;
  value: number;
  unit: 'ms' | 'MB' | 'KB' | 'changes';
  /** What the value is measured against; without it the target is the value's own. */
  base?: number;
  target?: number;
}

const line = (what: string, ...cells: string[]) =>
  console.log(what.padEnd(56) + cells.map((cell) => cell.padStart(13)).join(''));

export const printFigures = (title: string, figures: readonly Figure[]) => {
  console.log(`\n${title}`);
  line('', 'measured', 'ratio', 'at most', '');
  for (const { what, value, unit, base, target } of figures) {
    const measured = `${value.toFixed(unit === 'MB' ? 1 : 0)} ${unit}`;
    const compared = base === undefined ? value : value / base;
    const isOver = target !== undefined && compared > target;
    line(
      what,
      measured,
      base === undefined ? '' : compared.toFixed(2),
      target === undefined ? '' : target.toFixed(2),
      isOver ? 'over' : '',
    );
  }
};

/** Of the least disturbed round: other work on the machine only ever adds. */
export const leastOf = <Name extends string>(rounds: readonly Readonly<Record<Name, number>>[], name: Name) =>
  Math.min(...rounds.map((round) => round[name]));
