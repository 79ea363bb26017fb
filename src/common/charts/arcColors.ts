interface Stop {
  location: number;
  color: string;
}

/** Spreads the colours evenly if no locations are given. A location below the previous one is raised to it. */
const stopsOf = (colors: readonly string[], locations: readonly number[] | undefined): Stop[] => {
  let highest = 0;
  return colors.map((color, index) => {
    highest = Math.max(highest, locations?.[index] ?? index / Math.max(colors.length - 1, 1));
    return { color, location: highest };
  });
};

const channel = (color: string, index: number) =>
  Number.parseInt(color.slice(1 + index * 2, 3 + index * 2), 16);

const mix = (from: string, to: string, fraction: number) =>
  `#${[0, 1, 2]
    .map((index) => Math.round(channel(from, index) + (channel(to, index) - channel(from, index)) * fraction))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`.toUpperCase();

/** The colour at a location: a mixture of the colours before and after it, or the outermost colour beyond them. */
const colorAt = (stops: readonly Stop[], location: number) => {
  const next = stops.findIndex((stop) => stop.location >= location);
  const to = stops[next];
  const from = stops[next - 1];
  if (!to || !from) {
    return (to ?? stops.at(-1))?.color ?? 'transparent';
  }
  const gap = to.location - from.location;
  return gap === 0 ? to.color : mix(from.color, to.color, (location - from.location) / gap);
};

interface ArcPiece {
  /** The start and end of the piece, as fractions of the arc from 0 to 1. */
  from: number;
  to: number;
  color: string;
}

interface ArcGradient {
  /** In the form #RRGGBB. */
  colors: readonly string[];
  /** The position of each colour on the full circle: 0 is the lowest point, 0.5 the highest. */
  locations?: readonly number[];
  /** Where the arc starts, in degrees clockwise from the right. */
  startAngle: number;
  sweepAngle: number;
}

/** SVG has no gradient along an arc, so the arc is drawn as this many short pieces of one colour each. */
const PIECES = 72;

/** Locations start at the circle's lowest point, which is this many degrees clockwise from the right. */
const LOWEST_POINT = 90;

export const arcPieces = ({ colors, locations, startAngle, sweepAngle }: ArcGradient): ArcPiece[] => {
  const stops = stopsOf(colors, locations);
  const pieces: ArcPiece[] = [];
  for (let index = 0; index < PIECES; index += 1) {
    const middle = (startAngle - LOWEST_POINT + (sweepAngle * (index + 0.5)) / PIECES) / 360;
    const color = colorAt(stops, middle);
    const last = pieces.at(-1);
    if (last?.color === color) {
      last.to = (index + 1) / PIECES;
    } else {
      pieces.push({ from: index / PIECES, to: (index + 1) / PIECES, color });
    }
  }
  return pieces;
};
