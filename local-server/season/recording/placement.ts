/** Where somebody was at each second, in metres from a point that is fixed to the ground. */
export interface Track {
  east: Float32Array;
  south: Float32Array;
}

/** A place on a pitch: shares of its length, from the lower end, and of its width, from the right. */
export interface Place {
  along: number;
  across: number;
}

/** Where a pitch is on the ground. */
export interface Placement {
  /** Its middle, in metres east and south of the ground's fixed point. */
  x: number;
  y: number;
  /** Degrees clockwise from north to its upper end. */
  turn: number;
  length: number;
  width: number;
}

const directionOf = ({ turn }: Placement) => {
  const angle = (turn * Math.PI) / 180;
  return { sin: Math.sin(angle), cos: Math.cos(angle) };
};

export const onGround = ({ along, across }: Place, pitch: Placement) => {
  const { sin, cos } = directionOf(pitch);
  const up = (along - 0.5) * pitch.length;
  const left = (across - 0.5) * pitch.width;
  return { east: pitch.x + up * sin - left * cos, south: pitch.y - up * cos - left * sin };
};

/** Where on the pitch somebody was at a second. A share below 0 or above 1 means outside the pitch. */
export const placesOn = (pitch: Placement, { east, south }: Track) => {
  const { sin, cos } = directionOf(pitch);
  return (second: number): Place => {
    const dx = (east[second] ?? 0) - pitch.x;
    const dy = (south[second] ?? 0) - pitch.y;
    return {
      along: (dx * sin - dy * cos) / pitch.length + 0.5,
      across: (-dx * cos - dy * sin) / pitch.width + 0.5,
    };
  };
};

/** The free space around a track, in metres. */
const RIM = 1;

const rangeOf = (values: Float32Array) => {
  const least = values.reduce((low, value) => Math.min(low, value), Number.POSITIVE_INFINITY);
  const most = values.reduce((high, value) => Math.max(high, value), Number.NEGATIVE_INFINITY);
  return { middle: (least + most) / 2, size: most - least + 2 * RIM };
};

/** The area of the whole recording, which stands in for a pitch that nobody has placed yet. */
export const extentOf = ({ east, south }: Track): Placement => {
  const [x, y] = [rangeOf(east), rangeOf(south)];
  const middle = { x: x.middle, y: y.middle };
  return y.size >= x.size
    ? { ...middle, turn: 0, length: y.size, width: x.size }
    : { ...middle, turn: 90, length: x.size, width: y.size };
};
