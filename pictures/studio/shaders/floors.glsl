/** How far a pixel reaches over the ground, along the view and across it. */
vec2 viewAlong;
float blurAlong, blurAcross;

void aimFloor(vec3 ray, float far) {
  float pixelSize = far / (SIZE.y * LENS);
  viewAlong = normalize(ray.xz + 1e-5);
  blurAlong = pixelSize / max(-ray.y, 0.02);
  blurAcross = pixelSize;
}

/** How much of a stroke covers the pixel; `away` leads from its middle line to the point. */
float covered(vec2 away, float width) {
  float distance_ = length(away);
  vec2 way = distance_ > 1e-5 ? away / distance_ : viewAlong;
  float along = abs(dot(way, viewAlong));
  float blur = mix(blurAcross, blurAlong, along * along) + 0.001;
  return clamp((width * 0.5 - distance_) / blur + 0.5, 0.0, 1.0) * min(1.0, width / blur + 0.15);
}

vec2 fromSegment(vec2 p, vec2 a, vec2 b) {
  vec2 ap = p - a, ab = b - a;
  return ap - ab * clamp(dot(ap, ab) / dot(ab, ab), 0.0, 1.0);
}

vec2 fromCircle(vec2 p, vec2 centre, float radius) {
  vec2 away = p - centre;
  return away * (1.0 - radius / max(length(away), 1e-4));
}

vec3 grass(vec2 p, vec3 green, float stripes) {
  float near = 1.0 - smoothstep(0.0006, 0.006, blurAcross);
  float mown = smoothstep(-0.15, 0.15, sin(p.x * stripes)) * 0.4 + 0.8;
  float blades = noise(p * vec2(330, 95)) * 0.6 + noise(p * vec2(150, 40) + 9.0) * 0.4;
  float patches = 0.9 + 0.2 * noise(p * 0.9);
  return green * mown * patches * (1.0 + near * 1.1 * (blades - 0.5));
}

vec3 boards(vec2 p, vec3 wood) {
  float row = floor(p.y / 1.3), part = abs(fract(p.y / 1.3) - 0.5);
  float grain = noise(vec2(p.x * 0.7 + row * 31.0, p.y * 9.0)) * 0.6 + noise(vec2(p.x * 2.3 + row * 11.0, p.y * 23.0)) * 0.4;
  return wood * (0.75 + 0.35 * hash(vec2(row, 3.0))) * (0.65 + 0.7 * grain) * (1.0 - 0.75 * smoothstep(0.48, 0.495, part));
}

vec3 slate(vec2 p, vec3 stone) {
  return stone * (0.8 + 0.4 * clouds(p * 0.8 + 4.0));
}

vec3 asphalt(vec2 p, vec3 stone) {
  float near = 1.0 - smoothstep(0.003, 0.03, blurAcross);
  return stone * (0.85 + 0.3 * clouds(p * 0.4) + near * 0.25 * (noise(p * 60.0) - 0.5));
}

/** Small waves, as a slope. */
vec2 ripples(vec2 p, float strength) {
  const vec2 e = vec2(0.02, 0);
  vec2 q = p + 0.35 * vec2(noise(p * 0.9), noise(p * 0.9 + 17.0));
  float here = clouds(q * 1.7), aside = clouds((q + e.xy) * 1.7), ahead = clouds((q + e.yx) * 1.7);
  return vec2(aside - here, ahead - here) / e.x * strength;
}

/** The paint on a pitch of 105 by 68 m about the origin, its goals at the ends of z. */
float pitchLines(vec2 p) {
  vec2 q = abs(p), side = vec2(p.x < 0.0 ? -1 : 1, p.y < 0.0 ? -1 : 1);
  const float WIDTH = 0.12;
  float paint = covered(side * fromSegment(q, vec2(34, 0), vec2(34, 52.5)), WIDTH);
  paint = max(paint, covered(side * fromSegment(q, vec2(0, 52.5), vec2(34, 52.5)), WIDTH));
  paint = max(paint, covered(side * fromSegment(q, vec2(0, 0), vec2(34, 0)), WIDTH));
  paint = max(paint, covered(side * fromCircle(q, vec2(0), 9.15), WIDTH));
  paint = max(paint, covered(side * fromSegment(q, vec2(0, 36), vec2(20.16, 36)), WIDTH));
  paint = max(paint, covered(side * fromSegment(q, vec2(20.16, 36), vec2(20.16, 52.5)), WIDTH));
  paint = max(paint, covered(side * fromSegment(q, vec2(0, 47), vec2(9.16, 47)), WIDTH));
  paint = max(paint, covered(side * fromSegment(q, vec2(9.16, 47), vec2(9.16, 52.5)), WIDTH));
  if (q.y < 36.0) paint = max(paint, covered(side * fromCircle(q, vec2(0, 41.5), 9.15), WIDTH));
  if (q.x < 34.0 && q.y < 52.5) paint = max(paint, covered(side * fromCircle(q, vec2(34, 52.5), 1.0), WIDTH));
  paint = max(paint, covered(q, 0.24));
  return max(paint, covered(side * (q - vec2(0, 41.5)), 0.24));
}

const vec3 CHALK = vec3(0.75, 0.78, 0.8);

vec3 pitch(vec2 p, vec3 green) {
  float near = 1.0 - smoothstep(0.0006, 0.006, blurAcross);
  float mown = smoothstep(-0.12, 0.12, sin(p.y * PI / 5.25)) * 0.3 + 0.85;
  float blades = noise(p * vec2(330, 95)) * 0.6 + noise(p * vec2(150, 40) + 9.0) * 0.4;
  vec3 color = green * mown * (0.92 + 0.16 * noise(p * 0.7)) * (1.0 + near * 1.1 * (blades - 0.5));
  return mix(color, CHALK, pitchLines(p) * (0.86 + 0.14 * noise(p * 40.0)));
}

/** A running track: its lanes lead along z. */
vec3 track(vec2 p, vec3 rubber) {
  vec3 color = rubber * (0.88 + 0.2 * clouds(p * vec2(0.9, 0.3)));
  float lane = (fract(p.x / 1.22 + 0.5) - 0.5) * 1.22;
  return mix(color, CHALK, covered(vec2(lane, 0), 0.06));
}

/** A street, its lane markings along z, with a kerb at both sides. */
vec3 street(vec2 p, vec3 stone) {
  vec3 color = asphalt(p, stone);
  float dash = smoothstep(0.02, 0.0, abs(mod(p.y, 6.0) - 3.0) - 1.5);
  color = mix(color, CHALK * 0.8, covered(vec2(p.x, 0), 0.12) * dash);
  color = mix(color, CHALK * 0.5, covered(vec2(abs(p.x) - 3.4, 0) * sign(p.x), 0.12));
  float verge = smoothstep(3.9, 4.3, abs(p.x) + 0.2 * noise(p * 1.5));
  return mix(color, vec3(0.03, 0.06, 0.025) * (0.7 + 0.6 * noise(p * 3.0)), verge);
}

vec3 trail(vec2 p, vec3 earth) {
  float bend = 1.3 * sin(p.y * 0.09) + 0.3 * noise(vec2(p.y * 0.7, 1.0));
  float beside = smoothstep(0.85, 1.25, abs(p.x - bend) + 0.25 * noise(p * 2.2));
  vec3 meadow = vec3(0.04, 0.09, 0.03) * (0.65 + 0.7 * clouds(p * 1.1));
  return mix(earth * (0.8 + 0.4 * clouds(p * 2.5)), meadow, beside);
}

/** Lines on the bottom of a pool, wavering. */
vec3 poolWater(vec2 p) {
  vec2 bent = p + 0.12 * vec2(noise(p * 1.7), noise(p * 1.7 + 9.0));
  vec3 color = vec3(0.012, 0.11, 0.15) * (0.85 + 0.3 * clouds(p * 0.7));
  float line = smoothstep(0.14, 0.09, abs(mod(bent.y + 1.25, 2.5) - 1.25));
  color = mix(color, vec3(0.004, 0.025, 0.045), line * 0.8);
  float light = 1.0 - abs(2.0 * noise(bent * 2.6) - 1.0);
  return color + vec3(0.02, 0.09, 0.1) * pow(light, 7.0) * exp(-blurAlong * 12.0);
}

/** Foam about a place in the water. */
vec3 foam(vec3 color, vec2 p, vec2 from, vec2 size) {
  float near = 1.0 - length((p - from) / size);
  float bubbles = smoothstep(0.5, 0.95, clouds(p * vec2(9.0, 16.0)) * 0.8 + near * 0.6) * smoothstep(0.0, 0.5, near);
  return mix(color, vec3(0.34, 0.44, 0.5), bubbles * 0.75);
}
