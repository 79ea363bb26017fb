const vec3 WHITE = vec3(0.86, 0.87, 0.88);
const vec3 ORANGE = vec3(1.0, 0.2, 0.01);

/** How far a direction is inside its face of a football, and whether the face is one of the dark ones. */
vec2 footballFace(vec3 way) {
  const float G = 1.618034;
  vec3 a = abs(way);
  float pentagon = max(max(dot(a, vec3(0, 1, G)), dot(a, vec3(1, G, 0))), dot(a, vec3(G, 0, 1))) * 0.525731 / 0.9393;
  float faces[7] = float[](
    a.x + a.y + a.z,
    a.y * G + a.z / G, a.x * G + a.y / G, a.z * G + a.x / G,
    a.y * G - a.z / G, a.x * G - a.y / G, a.z * G - a.x / G);
  float first = 0.0, second = 0.0;
  for (int face = ZERO; face < 7; face++) {
    float value = faces[face] * 0.57735 / 0.9149;
    second = max(second, min(first, value));
    first = max(first, value);
  }
  return pentagon > first ? vec2(pentagon - first, 1) : vec2(first - max(second, pentagon), 0);
}

Surface football(vec3 p, vec3 dark) {
  vec2 face = footballFace(normalize(p));
  float seam = smoothstep(0.002, 0.016, face.x);
  return plain(mix(vec3(0.03), face.y > 0.5 ? dark : WHITE, seam), 0.55);
}

Surface cloth(vec3 color, vec3 p) {
  float folds = noise(p.xy * 14.0 + p.z * 9.0);
  return plain(color * (0.86 + 0.28 * folds), 0.05);
}

Surface hair(vec3 color, vec3 p) {
  return plain(color * (0.8 + 0.5 * noise(vec2(p.z * 120.0, p.y * 9.0 + p.x * 14.0))), 0.35);
}

/** Laces over the tongue, a stripe at the heel and another along the sole. */
Surface bootLeather(vec3 p, vec3 leather, vec3 accent) {
  float tongue = smoothstep(0.17, 0.15, abs(p.z)) * step(-0.55, p.x) * step(p.x, 0.5) * step(0.6, p.y);
  float laces = smoothstep(0.62, 0.75, abs(sin(p.x * 19.0 + abs(p.z) * 5.0))) * tongue;
  vec3 color = mix(leather, leather * 0.45, tongue);
  color = mix(color, vec3(0.85), laces);
  float heel = smoothstep(-1.08, -1.11, p.x + 0.25 * (p.y - 0.5));
  float sole = smoothstep(0.27, 0.25, p.y);
  float slash = smoothstep(0.05, 0.035, abs(p.x + 0.25 - (p.y - 0.5) * 0.9)) * step(0.18, abs(p.z)) * step(p.y, 0.85);
  return plain(mix(color, accent, max(max(heel, sole), slash)), 0.55);
}

/** Tight cloth with a bright seam down each leg. */
Surface seams(vec3 p, vec3 accent) {
  float seam = smoothstep(0.012, 0.008, abs(p.x + 0.02 * sin(p.y * 9.0))) * step(p.y, -0.05);
  return plain(mix(vec3(0.028, 0.032, 0.04), accent, seam), 0.3);
}

/** A clock without figures, at half past ten; it faces -z. */
Surface clockFace(vec3 p, vec3 normal) {
  Surface surface = plain(vec3(0.04, 0.045, 0.055), 0.5);
  if (normal.z > -0.7 || length(p.xy) > 0.064) return surface;
  surface.color = vec3(0.5, 0.5, 0.48);
  surface.glow = vec3(0.05, 0.05, 0.045);
  float hour = atan(p.y, p.x) / (2.0 * PI) * 12.0;
  float mark = step(abs(fract(hour + 0.5) - 0.5), 0.07) * step(0.05, length(p.xy));
  float hands = min(length(fromSegment(p.xy, vec2(0), vec2(0, -0.045))), length(fromSegment(p.xy, vec2(0), vec2(-0.024, 0.018))));
  surface.color = mix(surface.color, vec3(0.02), max(mark, smoothstep(0.005, 0.003, hands)));
  return surface;
}

/** A wall of bricks that stands across x. */
Surface bricks(vec3 p) {
  vec2 at = p.zy / vec2(0.3, 0.1);
  at.x += 0.5 * mod(floor(at.y), 2.0);
  vec2 fromMiddle = abs(fract(at) - 0.5);
  float joint = max(smoothstep(0.455, 0.475, fromMiddle.x), smoothstep(0.37, 0.43, fromMiddle.y));
  vec3 brick = vec3(0.46, 0.17, 0.1) * (0.65 + 0.6 * hash(floor(at))) * (0.85 + 0.3 * noise(p.zy * 30.0));
  return plain(mix(brick, vec3(0.34, 0.31, 0.3), joint), 0.05);
}
