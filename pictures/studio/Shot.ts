import type { Vector } from '../vector';

/** GLSL that reads the point `p` in the thing's own coordinates. In a `paint`, it can also read the `normal`. */
type Glsl = string;

export type Part = {
  /** The distance from the part. */
  shape: Glsl;
  /** Its `Surface`. */
  paint: Glsl;
};

/** A solid thing. All its parts have the same coordinates. */
export type Thing = {
  parts: readonly Part[];
  at?: Vector;
  turned?: Vector;
  size?: number;
  /** A ball around all parts, or a rod from `centre` to `end`: outside it, the parts needn't be looked at. */
  bounds?: { centre: Vector; end?: Vector; radius: number };
};

/** A stretched net: the corner it hangs from, its two sides and the width of a mesh. */
export type Net = { corner: Vector; across: Vector; down: Vector; mesh: number; thread?: number };

export type Light = {
  key: { from: Vector; color: Vector };
  back: { from: Vector; color: Vector };
  ambient: Vector;
  fog: Vector;
  sky: Vector;
  sun: { from: Vector; color: Vector };
  clouds: number;
  /** 0 under floodlights; 1 when the sun throws the shadows. */
  sunShadow: number;
  fogReach: number;
};

export type LampGroup = { bearing: number; height: number; width?: number; lamp?: number };

/** In metres outdoors, in decimetres on a table: x to the right, y up, z away from the eye. */
export type Shot = {
  eye: Vector;
  look: Vector;
  /** The focal length, in picture heights. */
  lens?: number;
  /** Shows everything as in a mirror. */
  isMirrored?: boolean;
  light: Light;
  /** GLSL that gives the backdrop's colour from `eye` and `ray`. */
  backdrop: Glsl;
  lamps?: readonly LampGroup[];
  /** How clearly the people in the stands show. */
  crowd?: number;
  /** GLSL statements that change `color`, the floor's colour at `p`; without them there is no floor. */
  floor?: Glsl;
  /** GLSL that gives how far the backdrop is along `ray`; without it, it is endlessly far. */
  wall?: Glsl;
  /** The light that the floor throws back. */
  floorColor?: Vector;
  /** GLSL that gives the slope of small waves at `p`. */
  waves?: Glsl;
  mirror?: number;
  things?: readonly Thing[];
  nets?: readonly Net[];
  /** The size of what is shown, on which the softness of shadows depends. */
  unit?: number;
  /** How many surfaces a ray may pass. Transparent things need more than one. */
  bounces?: number;
  /** More than 1 for a picture that the app darkens. */
  exposure?: number;
};
