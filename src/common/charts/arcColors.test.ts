import { arcPieces } from './arcColors';

const RED = '#FF0000';
const GREEN = '#00FF00';
const WHOLE = { startAngle: 150, sweepAngle: 240 };

const colorOf = (pieces: ReturnType<typeof arcPieces>, position: number) =>
  pieces.find(({ from, to }) => from <= position && position < to)?.color;

test("a colour keeps its position on the arc, and two colours at the same position don't blend", () => {
  const pieces = arcPieces({
    ...WHOLE,
    colors: [RED, RED, GREEN, GREEN],
    locations: [1 / 6, 0.5, 0.5, 5 / 6],
  });
  expect(pieces.map(({ color }) => color)).toEqual([RED, GREEN]);
  expect(pieces[0]?.to).toBeCloseTo(0.5);
});

test('all colours are valid even if their positions are not in ascending order', () => {
  const pieces = arcPieces({ ...WHOLE, colors: [RED, RED, GREEN], locations: [1 / 6, 0.05, 1 / 6] });
  expect(colorOf(pieces, 0.9)).toBe(GREEN);
  expect(pieces.every(({ color }) => /^#[0-9a-fA-F]{6}$/.test(color))).toBe(true);
});
