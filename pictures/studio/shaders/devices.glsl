// The pod and the devices that it works with, in decimetres.

/** The pod, standing upright: 0.8 tall, its lights towards -z. */
float pod(vec3 p) {
  p.y -= 0.4;
  vec2 at = vec2(abs(p.x), abs(p.y));
  float outline = length(vec2(at.x, max(at.y - 0.22, 0.0))) - 0.18;
  vec2 edge = vec2(outline, abs(p.z) - 0.055) + 0.045;
  return min(max(edge.x, edge.y), 0.0) + length(max(edge, 0.0)) - 0.045;
}

/** How near `p` is to a stroke of the mark on the pod's face. */
float markStroke(vec2 p, vec2 a, vec2 b) {
  return length(fromSegment(p, a, b)) - 0.016;
}

/** `lights` of its four lamps are on, in `glow`. */
Surface podFace(vec3 p, vec3 normal, float lights, vec3 glow) {
  vec3 color = vec3(0.025, 0.028, 0.033);
  Surface surface = plain(color, 0.75);
  if (normal.z > -0.5) return surface;
  p.y -= 0.4;
  for (int index = ZERO; index < 4; index++) {
    float distance_ = length(p.xy - vec2(0, 0.3 - 0.075 * float(index)));
    float isOn = step(float(index) + 0.5, lights);
    surface.color = mix(surface.color, vec3(0.09), smoothstep(0.02, 0.014, distance_));
    surface.glow += isOn * glow * (smoothstep(0.02, 0.012, distance_) * 2.2 + 0.00035 / (distance_ * distance_ + 0.0009));
  }
  float white = markStroke(p.xy, vec2(-0.065, -0.25), vec2(-0.042, -0.13));
  float orange = min(markStroke(p.xy, vec2(-0.03, -0.195), vec2(0.035, -0.13)), markStroke(p.xy, vec2(0.035, -0.13), vec2(0.012, -0.25)));
  surface.color = mix(surface.color, vec3(0.8), smoothstep(0.004, -0.004, white));
  surface.color = mix(surface.color, ORANGE, smoothstep(0.004, -0.004, orange));
  return surface;
}

float dock(vec3 p) {
  return smoothMax(box(p - vec3(0, 0.1, 0), vec3(0.42, 0.1, 0.28), 0.08), -box(p - vec3(0, 0.2, 0), vec3(0.2, 0.07, 0.075), 0.04), 0.02);
}

/** A phone, standing upright: 1.5 tall, its screen towards -z. */
float phone(vec3 p) {
  return box(p - vec3(0, 0.75, 0), vec3(0.36, 0.75, 0.04), 0.035);
}

float bars(vec2 at, float seed) {
  float bar = floor(at.x * 7.0), part = abs(fract(at.x * 7.0) - 0.5);
  float height = 0.25 + 0.6 * hash(vec2(bar, seed));
  return step(part, 0.3) * step(at.y, height) * step(0.0, at.y) * step(0.0, at.x) * step(at.x, 1.0);
}

/** The colours of a heat map, from blue for little heat to orange for much. */
vec3 heat(float part) {
  return mix(mix(vec3(0.01, 0.09, 0.16), vec3(0.05, 0.35, 0.18), smoothstep(0.15, 0.45, part)), mix(vec3(1.0, 0.55, 0.03), vec3(1.0, 0.13, 0.01), smoothstep(0.7, 0.95, part)), smoothstep(0.42, 0.7, part));
}

/** A small pitch with lines, `at` from 0 to 1 in both. */
float smallPitch(vec2 at) {
  vec2 q = abs(at - 0.5);
  float edge = abs(max(q.x - 0.44, q.y - 0.46));
  float line = min(edge, max(abs(at.y - 0.5), q.x - 0.44));
  line = min(line, abs(length((at - 0.5) * vec2(1, 1.45)) - 0.14));
  line = min(line, abs(max(q.x - 0.22, 0.33 - q.y)) + step(0.46, q.y));
  return smoothstep(0.012, 0.005, line);
}

/** What a screen shows, `at` from 0 to 1 in both; no letters. */
vec3 screen(vec2 at, int kind, float seed) {
  vec3 color = vec3(0.006, 0.009, 0.012);
  vec3 card = vec3(0.022, 0.028, 0.034);
  color = mix(color, card, step(abs(at.x - 0.5), 0.44) * step(abs(at.y - 0.47), 0.38));
  color += vec3(0.5) * step(abs(at.y - 0.925), 0.011) * step(abs(at.x - 0.3), 0.2);
  vec2 inCard = (at - vec2(0.1, 0.12)) / vec2(0.8, 0.7);
  bool isInCard = all(greaterThan(inCard, vec2(0))) && all(lessThan(inCard, vec2(1)));
  if (!isInCard) return color;
  if (kind == 0) {
    float much = clouds(inCard * vec2(3.2, 4.5) + seed);
    vec3 field = heat(smoothstep(0.25, 0.85, much));
    return mix(field, vec3(0.9), smallPitch(inCard) * 0.8);
  }
  if (kind == 1) {
    vec2 chart = vec2(inCard.x, (inCard.y - 0.42) / 0.5);
    color = mix(color, mix(vec3(1.0, 0.4, 0.02), vec3(1.0, 0.12, 0.005), chart.y), bars(chart, seed));
    float row = floor(inCard.y / 0.12);
    if (row < 3.0) color += vec3(0.3) * step(abs(fract(inCard.y / 0.12) - 0.5), 0.12) * step(inCard.x, 0.35 + 0.5 * hash(vec2(row, seed)));
    return color;
  }
  if (kind == 2) {
    for (int index = ZERO; index < 3; index++) {
      vec2 from = (inCard - vec2(0.5, 0.56)) * vec2(0.8, 1.28);
      float radius = 0.36 - 0.09 * float(index), angle = atan(from.x, from.y) / (2.0 * PI) + 0.5;
      float onArc = smoothstep(0.034, 0.028, abs(length(from) - radius));
      vec3 tint = index == 0 ? vec3(1.0, 0.17, 0.01) : index == 1 ? vec3(0.85, 0.87, 0.9) : vec3(0.03, 0.4, 0.6);
      color = mix(color, mix(vec3(0.05), tint, step(angle, 0.5 + 0.4 * hash(vec2(float(index), seed)))), onArc);
    }
    return color;
  }
  if (kind == 3) {
    vec2 day = inCard * vec2(5, 6), cell = floor(day);
    float from = length((fract(day) - 0.5) * vec2(1, 1.15));
    float own = hash(cell + seed);
    vec3 tint = own > 0.82 ? vec3(1.0, 0.17, 0.01) : own > 0.6 ? vec3(0.8) : vec3(0.07, 0.08, 0.09);
    return mix(color, tint, smoothstep(0.33, 0.28, from));
  }
  if (kind == 4) {
    float row = floor(inCard.y * 6.0), up = fract(inCard.y * 6.0);
    float isMine = step(abs(row - 3.0), 0.1);
    vec3 line = mix(vec3(0.045, 0.055, 0.065), vec3(0.9, 0.16, 0.01), isMine);
    color = mix(color, line, step(abs(up - 0.5), 0.4));
    color = mix(color, vec3(0.6), smoothstep(0.055, 0.045, length((vec2(inCard.x - 0.13, (up - 0.5) / 6.0 * 1.4)))));
    return mix(color, vec3(0.75), step(abs(up - 0.5), 0.09) * step(0.27, inCard.x) * step(inCard.x, 0.5 + 0.35 * hash(vec2(row, seed))));
  }
  float wave = 0.5 + 0.22 * sin(inCard.x * 9.0 + seed) + 0.12 * sin(inCard.x * 23.0 + seed * 2.0);
  color = mix(color, vec3(0.3, 0.05, 0.005), step(inCard.y, wave) * inCard.y);
  return mix(color, vec3(1.0, 0.2, 0.01), smoothstep(0.022, 0.012, abs(inCard.y - wave) * 0.55));
}

Surface phoneFace(vec3 p, vec3 normal, int kind, float seed) {
  vec2 at = vec2(p.x / 0.64 + 0.5, (p.y - 0.06) / 1.38);
  Surface surface = plain(vec3(0.02, 0.022, 0.026), 0.8);
  if (normal.z < -0.6 && all(greaterThan(at, vec2(0))) && all(lessThan(at, vec2(1)))) surface.glow = screen(at, kind, seed) * 0.85;
  return surface;
}

/** A watch whose face looks up; 0.42 wide. */
float watchCase(vec3 p) {
  return min(drum(p, 0.21, 0.055, 0.03), drum((p - vec3(0.22, 0, 0)).yxz, 0.025, 0.02, 0.01));
}

float watchStrap(vec3 p) {
  float loop = length(vec2(length(p.yz + vec2(0.3, 0)) - 0.3, max(abs(p.x) - 0.1, 0.0))) - 0.018;
  return max(loop, -0.19 + 0.0 * p.x - 10.0 * step(0.19, abs(p.z)) - 10.0 * step(p.y, -0.05));
}

Surface watchFace(vec3 p, vec3 normal, float kind, float part) {
  Surface surface = plain(vec3(0.03, 0.034, 0.04), 0.8);
  float from = length(p.xz);
  if (normal.y < 0.7 || from > 0.175) return surface;
  surface.color = vec3(0.008);
  float angle = atan(p.x, p.z) / (2.0 * PI) + 0.5;
  vec3 tint = mix(vec3(0.05), vec3(1.0, 0.2, 0.01), step(angle, part));
  surface.glow = tint * smoothstep(0.014, 0.01, abs(from - 0.148));
  vec2 at = p.xz;
  if (kind < 0.5) surface.glow += vec3(0.9) * step(max(abs(at.y) * 1.7 + at.x * 1.0, -at.x), 0.05);
  else if (kind < 1.5) surface.glow += vec3(0.9) * step(max(abs(at.x), abs(at.y)), 0.045);
  else if (kind < 2.5) surface.glow += vec3(1.0, 0.25, 0.02) * step(abs(abs(at.x) - 0.03), 0.013) * step(abs(at.y), 0.05);
  else if (kind < 3.5) surface.glow += vec3(0.9) * smoothstep(0.012, 0.008, abs(at.y + 0.045 * sin(at.x * 60.0) * exp(-at.x * at.x * 500.0))) * step(abs(at.x), 0.1);
  else surface.glow += vec3(0.9) * step(abs(fract(at.x * 28.0 + 0.5) - 0.5), 0.3) * step(abs(at.x), 0.09) * step(-at.y, -0.05 + 0.07 * hash(vec2(floor(at.x * 28.0 + 0.5), 1.0)) + 0.05) * step(at.y, 0.05);
  return surface;
}

/** The short vest, seen from its back: its straps lead out of the picture. */
float vest(vec3 p) {
  vec2 at = vec2(abs(p.x), p.y);
  float bodice = box(vec3(at, 0) - vec3(0, 0.75, 0), vec3(1.3, 0.85, 1), 0.2);
  float strap = length(fromSegment(at, vec2(0.62, 1.4), vec2(0.8, 6.0))) - 0.3;
  float racer = length(fromSegment(at, vec2(0, 1.2), vec2(0, 2.1))) - 0.55;
  float outline = smoothMin(smoothMin(bodice, strap, 0.35), racer, 0.3);
  float curve = 0.16 * at.x * at.x;
  return smoothMax(outline, abs(p.z - curve) - 0.06 - 0.1 * smoothstep(1.3, 0.3, at.x), 0.08) * 0.75;
}

float podPocket(vec3 p) {
  p -= vec3(0, 1.7, -0.2);
  return box(p, vec3(0.34, 0.5, 0.07), 0.07);
}

/** A map pin's drop, a speech bubble, an envelope: signs that stand on the ground, their face towards -z. */
float bubble(vec3 p, float side) {
  float body = box(p - vec3(0, 1.1, 0), vec3(1.0, 0.62, 0.12), 0.12);
  vec2 tail = vec2(p.x * side - 0.45, p.y - 0.42);
  float drop = max(max(-tail.y - 0.38, tail.x * 0.8 - tail.y * 0.2 - 0.16), -tail.x * 0.95 - tail.y * 0.55 - 0.04);
  return min(body, max(max(drop, tail.y - 0.2), abs(p.z) - 0.11) * 0.7);
}

float envelope(vec3 p) {
  return box(p - vec3(0, 0.75, 0), vec3(1.15, 0.75, 0.09), 0.08);
}

Surface envelopeFace(vec3 p, vec3 normal) {
  float flap = abs(p.y - 0.62 - abs(p.x) * 0.68);
  float seam = smoothstep(0.045, 0.025, flap) * step(abs(normal.z), 1.5) * step(0.6, abs(normal.z)) * step(0.62, p.y);
  return plain(mix(vec3(0.78, 0.79, 0.82), vec3(0.9, 0.17, 0.01), seam), 0.35);
}

/** An arrow bent to a circle, its face towards -z. */
float turningArrow(vec3 p, float side) {
  p.xy *= side;
  float angle = atan(p.y, p.x);
  float bend = max(abs(length(p.xy) - 0.8) - 0.12, -(abs(angle - 1.57) - 1.25) * -0.8);
  vec2 tip = p.xy - 0.8 * vec2(cos(0.22), sin(0.22));
  tip = turn(0.15) * tip;
  float head = max(abs(tip.x) * 0.75 + tip.y * 0.66 - 0.16, -tip.y - 0.2);
  return smoothMax(min(bend, head), abs(p.z) - 0.1, 0.05) * 0.75;
}
