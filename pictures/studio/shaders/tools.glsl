precision highp float;
precision highp int;
out vec4 pixel;

const float PI = 3.14159265;
const float HORIZON = 4000.0;

/**
 * Stands in place of a thing's number if only the distance to its bounds was measured, which is shorter than that
 * to the thing.
 */
const float BOUNDS = -2.0;

float hash(vec2 p) {
  vec3 q = fract(vec3(p.xyx) * 0.1031);
  q += dot(q, q.yzx + 33.33);
  return fract((q.x + q.y) * q.z);
}

float noise(vec2 p) {
  vec2 cell = floor(p), part = fract(p);
  part *= part * (3.0 - 2.0 * part);
  return mix(
    mix(hash(cell), hash(cell + vec2(1, 0)), part.x),
    mix(hash(cell + vec2(0, 1)), hash(cell + 1.0), part.x), part.y);
}

float clouds(vec2 p) {
  return noise(p) * 0.55 + noise(p * 2.1 + 7.0) * 0.3 + noise(p * 4.3 + 3.0) * 0.15;
}

mat2 turn(float angle) {
  float c = cos(angle), s = sin(angle);
  return mat2(c, -s, s, c);
}

/** Turns about the x-axis, then about the y-axis, then about the z-axis. */
vec3 turned(vec3 p, vec3 angles) {
  p.yz = turn(angles.x) * p.yz;
  p.xz = turn(angles.y) * p.xz;
  p.xy = turn(angles.z) * p.xy;
  return p;
}

/** Turns back what `turned` has turned. */
vec3 unturned(vec3 p, vec3 angles) {
  p.xy = turn(-angles.z) * p.xy;
  p.xz = turn(-angles.y) * p.xz;
  p.yz = turn(-angles.x) * p.yz;
  return p;
}

float smoothMin(float a, float b, float k) {
  float h = max(k - abs(a - b), 0.0) / k;
  return min(a, b) - h * h * k * 0.25;
}

float smoothMax(float a, float b, float k) {
  return -smoothMin(-a, -b, k);
}

// Basic shapes: the distance from `p`, negative inside.

float sphere(vec3 p, float radius) {
  return length(p) - radius;
}

float ellipsoid(vec3 p, vec3 size) {
  float k = length(p / size);
  return k * (k - 1.0) / max(length(p / (size * size)), 1e-4);
}

float box(vec3 p, vec3 half_, float rounding) {
  vec3 q = abs(p) - half_ + rounding;
  return length(max(q, 0.0)) + min(max(q.x, max(q.y, q.z)), 0.0) - rounding;
}

/** An upright cylinder about the origin. */
float drum(vec3 p, float radius, float half_, float rounding) {
  vec2 q = vec2(length(p.xz) - radius, abs(p.y) - half_) + rounding;
  return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - rounding;
}

/** A ring that lies flat. */
float ring(vec3 p, float radius, float thickness) {
  return length(vec2(length(p.xz) - radius, p.y)) - thickness;
}

/** A rod between two points, with a radius for each end. */
float rod(vec3 p, vec3 a, vec3 b, float atA, float atB) {
  vec3 ap = p - a, ab = b - a;
  float part = clamp(dot(ap, ab) / dot(ab, ab), 0.0, 1.0);
  return length(ap - ab * part) - mix(atA, atB, part);
}

/** The distance to the line from `a` to `b` in a plane, for profiles that are turned about the y-axis. */
float profile(vec2 p, vec2 a, vec2 b) {
  vec2 ap = p - a, ab = b - a;
  return length(ap - ab * clamp(dot(ap, ab) / dot(ab, ab), 0.0, 1.0));
}

struct Surface {
  vec3 color;
  /** 0 for cloth, 1 for polished plastic. */
  float gloss;
  /** The light that the surface itself gives off. */
  vec3 glow;
  /** How far light wanders beneath the surface, as in fruit and skin. */
  float soft;
  /** 0 for solid things; else how much light passes. */
  float clear;
};

Surface plain(vec3 color, float gloss) {
  return Surface(color, gloss, vec3(0), 0.0, 0.0);
}

Surface translucent(vec3 color, float gloss, float soft) {
  return Surface(color, gloss, vec3(0), soft, 0.0);
}

Surface lamp(vec3 color) {
  return Surface(vec3(0), 0.0, color, 0.0, 0.0);
}

Surface glass(vec3 tint, float clear) {
  return Surface(tint, 1.0, vec3(0), 0.0, clear);
}
