// Things on a table, in decimetres. They stand on y = 0.

float plate(vec3 p, float radius) {
  vec2 at = vec2(length(p.xz), p.y);
  float middle = profile(at, vec2(0, 0.06), vec2(radius * 0.68, 0.06));
  return smoothMin(middle, profile(at, vec2(radius * 0.7, 0.07), vec2(radius, 0.2)), 0.05) - 0.035;
}

float bowl(vec3 p, float radius) {
  p.y -= radius * 0.92;
  float shell = abs(length(p) - radius) - 0.04;
  float body = smoothMax(shell, p.y + radius * 0.12, 0.05);
  return smoothMin(body, drum(p + vec3(0, radius * 0.9, 0), radius * 0.42, 0.06, 0.03), 0.08);
}

/** The nearest of many grains that lie on a plane: its distance, and a number of its own. */
vec2 grain(vec2 p, float longer, float seed) {
  vec2 cell = floor(p), nearest = vec2(9, 0);
  for (int index = ZERO; index < 9; index++) {
    vec2 at = cell + vec2(index % 3, index / 3) - 1.0;
    float own = hash(at + seed);
    vec2 away = turn(own * 6.3) * (p - at - 0.5 - 0.35 * (vec2(own, hash(at + seed + 5.0)) - 0.5));
    float distance_ = length(away * vec2(1, longer));
    if (distance_ < nearest.x) nearest = vec2(distance_, own);
  }
  return nearest;
}

/** A heap of grains, as high as `height` in its middle; grains of `size`, `longer` than wide. */
float heap(vec3 p, float radius, float height, float size, float longer, float seed) {
  float from = length(p.xz) / radius;
  float top = height * (1.0 - from * from);
  float body = max(max(p.y - top, -0.12 - p.y), length(p.xz) - radius);
  if (body > size * 1.5) return body * 0.7;
  float distance_ = grain(p.xz / size, longer, seed).x;
  return (body - size * 0.42 * sqrt(max(0.0, 1.0 - distance_ * distance_ * 2.2))) * 0.6;
}

float apple(vec3 p) {
  vec2 at = vec2(length(p.xz), p.y - 0.42);
  at.x -= 0.17 + 0.02 * at.y;
  float lobes = 0.012 * cos(atan(p.z, p.x) * 5.0) * smoothstep(0.1, -0.4, at.y);
  return (length(at * vec2(1, 0.93)) - 0.31 + lobes) * 0.9;
}

float stem(vec3 p, float from, float to) {
  return rod(p, vec3(0, from, 0), vec3(0.06, to, 0.02), 0.02, 0.028);
}

float banana(vec3 p) {
  p.y -= 0.17;
  vec2 at = vec2(length(p.xz - vec2(0, -1.1)) - 1.1, p.y);
  float angle = atan(p.x, p.z + 1.1);
  float thick = 0.14 * smoothstep(0.8, 0.45, abs(angle)) + 0.035;
  float edges = 0.008 * cos(atan(at.y, at.x) * 5.0);
  float ends = max(abs(angle) - 0.86, 0.0) * 1.1;
  return (length(vec2(max(length(at) - thick + edges, 0.0), ends)) + min(length(at) - thick + edges, 0.0)) * 0.8 - 0.005;
}

/** One half, its cut side towards +y. */
float avocadoHalf(vec3 p) {
  p.y -= 0.42;
  float body = smoothMin(ellipsoid(p, vec3(0.45, 0.42, 0.43)), ellipsoid(p - vec3(0.48, 0, 0), vec3(0.26, 0.26, 0.25)), 0.32);
  return smoothMax(body, p.y, 0.03);
}

float egg(vec3 p) {
  p.y -= 0.28;
  p.yz *= 1.0 + 0.16 * p.x;
  return ellipsoid(p, vec3(0.37, 0.275, 0.275)) * 0.9;
}

float eggHalf(vec3 p) {
  return smoothMax(egg(p), p.y - 0.28, 0.015);
}

float friedEgg(vec3 p) {
  float angle = atan(p.z, p.x);
  float edge = 0.62 + 0.07 * sin(angle * 3.0 + 1.0) + 0.04 * sin(angle * 7.0);
  vec2 at = vec2(length(p.xz) - edge, abs(p.y - 0.05));
  return (length(max(at + vec2(0.09, 0), 0.0)) - 0.05) * 0.8;
}

float breadSlice(vec3 p) {
  vec2 at = abs(vec2(p.x, p.y - 0.46)) - vec2(0.5, 0.46) + 0.12;
  float crumb_ = length(max(at, 0.0)) + min(max(at.x, at.y), 0.0) - 0.12;
  float top = length(vec2(abs(p.x) - 0.2, p.y - 0.72)) - 0.34;
  return smoothMax(smoothMin(crumb_, top, 0.16), abs(p.z) - 0.09, 0.04);
}

float berry(vec3 p) {
  vec3 q = p - vec3(0, 0.23, 0);
  float body = smoothMin(sphere(q - vec3(0, 0.05, 0), 0.17), sphere(q + vec3(0, 0.1, 0), 0.09), 0.2);
  return body;
}

float pancakes(vec3 p, float count) {
  float layer = clamp(round((p.y - 0.09) / 0.17), 0.0, count - 1.0);
  vec3 q = p - vec3(0.05 * sin(layer * 2.4), layer * 0.17 + 0.09, 0.05 * cos(layer * 3.1));
  return drum(q, 0.72 + 0.02 * sin(layer * 5.0), 0.085, 0.08) * 0.9;
}

/** Strands wound to a nest; their middle lines are where this is a whole number. */
float strand(vec3 p, float seed) {
  float from = length(p.xz - 0.12 * vec2(sin(seed), cos(seed))), angle = atan(p.z, p.x);
  return from * 9.0 + angle / (2.0 * PI) * 3.0 + 0.9 * sin(angle * 2.0 + seed + from * 3.0) + p.y * 3.0;
}

float pastaNest(vec3 p, float seed) {
  float from = length(p.xz);
  float top = 0.5 * (1.0 - from * from * 0.8);
  float body = max(p.y - top, from - 1.05);
  if (body > 0.12) return body * 0.6;
  float part = abs(fract(strand(p, seed)) - 0.5) * 2.0;
  return (body - 0.055 * sqrt(max(0.0, 1.0 - part * part))) * 0.4;
}

Surface pastaSkin(vec3 p, float seed) {
  float part = abs(fract(strand(p, seed)) - 0.5) * 2.0;
  return translucent(vec3(0.85, 0.54, 0.17) * (1.0 - 0.55 * smoothstep(0.65, 1.0, part)), 0.45, 0.3);
}

float fillet(vec3 p) {
  p.y -= 0.2 + 0.05 * cos(p.x * 1.6);
  return box(p, vec3(0.85 - 0.1 * p.z, 0.19 - 0.07 * abs(p.z), 0.42), 0.13) * 0.85;
}

float leaf(vec3 p, float bend) {
  p.y -= 0.05 + bend * p.x * p.x;
  p.y += 0.03 * sin(p.x * 14.0) * abs(p.z) * 4.0;
  return max(length(vec2(abs(p.z) + 0.32, p.x)) - 0.55, abs(p.y) - 0.012) * 0.7;
}

float drinkingGlass(vec3 p, float height) {
  return drum(p - vec3(0, height * 0.5, 0), 0.36 + 0.05 * (p.y / height), height * 0.5, 0.04) * 0.97;
}

float milkBottle(vec3 p) {
  return smoothMin(drum(p - vec3(0, 0.95, 0), 0.48, 0.95, 0.14), drum(p - vec3(0, 2.15, 0), 0.25, 0.35, 0.05), 0.35);
}

float jar(vec3 p) {
  float body = drum(p - vec3(0, 0.55, 0), 0.46, 0.55, 0.12);
  return smoothMin(body, drum(p - vec3(0, 1.12, 0), 0.38, 0.08, 0.04), 0.05);
}

float oilBottle(vec3 p) {
  return smoothMin(drum(p - vec3(0, 0.8, 0), 0.36, 0.8, 0.12), drum(p - vec3(0, 1.95, 0), 0.115, 0.42, 0.03), 0.3);
}

Surface appleSkin(vec3 p, vec3 color) {
  float streaks = noise(vec2(atan(p.z, p.x) * 9.0, p.y * 2.0));
  vec3 ripe = mix(color, vec3(0.7, 0.45, 0.08), smoothstep(0.45, 0.95, streaks) * 0.22 + 0.35 * smoothstep(0.16, 0.0, length(p.xz)));
  return translucent(ripe, 0.75, 0.2);
}

Surface bananaSkin(vec3 p) {
  float end = smoothstep(0.76, 0.86, abs(atan(p.x, p.z + 1.1)));
  float spots = smoothstep(0.72, 0.8, noise(p.xz * 23.0 + p.y * 19.0));
  return translucent(mix(mix(vec3(0.9, 0.56, 0.05), vec3(0.3, 0.16, 0.04), spots * 0.2), vec3(0.1, 0.07, 0.03), end), 0.35, 0.3);
}

Surface orangeSkin(vec3 p) {
  return translucent(vec3(0.95, 0.32, 0.02) * (0.92 + 0.16 * noise(p.xy * 30.0 + p.z * 20.0)), 0.5, 0.25);
}

/** The cut side of a fruit with segments. */
Surface citrus(vec3 p, vec3 flesh) {
  float from = length(p.xz), angle = atan(p.z, p.x) / (2.0 * PI) * 9.0;
  float wall = smoothstep(0.05, 0.1, abs(fract(angle) - 0.5) > 0.0 ? 0.5 - abs(fract(angle) - 0.5) : 0.0);
  float isFlesh = wall * smoothstep(0.4, 0.37, from) * smoothstep(0.04, 0.07, from);
  vec3 rind = from > 0.435 ? flesh * 0.9 : vec3(0.85, 0.7, 0.45);
  return translucent(mix(rind, flesh * (0.85 + 0.3 * noise(vec2(angle * 6.0, from * 26.0))), isFlesh), 0.55, 0.35);
}

Surface kiwi(vec3 p) {
  float from = length(p.xz), angle = atan(p.z, p.x);
  vec3 color = mix(vec3(0.75, 0.78, 0.4), vec3(0.28, 0.5, 0.05), smoothstep(0.08, 0.16, from));
  float rays = 0.5 + 0.5 * sin(angle * 26.0);
  color *= 0.85 + 0.25 * rays * smoothstep(0.1, 0.3, from);
  float seeds = smoothstep(0.05, 0.03, abs(from - 0.16)) * smoothstep(0.55, 0.85, rays);
  return translucent(mix(mix(color, vec3(0.02), seeds), vec3(0.2, 0.12, 0.04), smoothstep(0.355, 0.37, from)), 0.5, 0.3);
}

Surface avocadoFlesh(vec3 p, vec3 normal) {
  if (normal.y < 0.6) return plain(vec3(0.03, 0.06, 0.02), 0.35);
  float inner = -min(avocadoHalf(vec3(p.x, 0.2, p.z)), 0.0);
  vec3 color = mix(vec3(0.2, 0.42, 0.05), vec3(0.8, 0.75, 0.28), smoothstep(0.0, 0.14, inner));
  return translucent(color, 0.4, 0.3);
}

Surface eggCut(vec3 p, vec3 normal) {
  float yolk = length((p.xz - vec2(-0.03, 0)) * vec2(0.92, 1));
  vec3 inside = mix(vec3(0.95, 0.42, 0.02), vec3(0.9, 0.88, 0.82), smoothstep(0.155, 0.17, yolk));
  return translucent(normal.y > 0.6 ? inside : vec3(0.88, 0.86, 0.8), 0.5, 0.35);
}

Surface crumb(vec3 p, vec3 normal, vec3 inside) {
  float pores = noise(p.xy * 24.0) * 0.6 + noise(p.xy * 55.0) * 0.4;
  bool isCut = abs(normal.z) > 0.55;
  return translucent(isCut ? inside * (0.72 + 0.4 * pores) : vec3(0.36, 0.15, 0.045) * (0.8 + 0.4 * pores), 0.1, 0.25);
}

Surface berrySkin(vec3 p) {
  vec2 at = vec2(atan(p.z, p.x) * 2.6, p.y * 13.0);
  at.x += step(1.0, mod(at.y, 2.0)) * 0.5;
  float seed = smoothstep(0.2, 0.1, length((fract(at) - 0.5) * vec2(0.6, 1)));
  vec3 color = mix(vec3(0.7, 0.02, 0.02), vec3(0.8, 0.5, 0.12), seed);
  return translucent(mix(color, vec3(0.09, 0.25, 0.03), smoothstep(0.4, 0.43, p.y)), 0.7, 0.25);
}

Surface pancake(vec3 p, vec3 normal) {
  float brown = smoothstep(0.1, 0.6, abs(normal.y)) * (0.75 + 0.25 * noise(p.xz * 7.0));
  return translucent(mix(vec3(0.8, 0.52, 0.22), vec3(0.42, 0.17, 0.04), brown), 0.25, 0.3);
}

Surface grains(vec3 p, float size, float longer, float seed, vec3 one, vec3 other) {
  vec2 found = grain(p.xz / size, longer, seed);
  return translucent(mix(one, other, found.y) * (0.55 + 0.45 * smoothstep(0.75, 0.2, found.x)), 0.35, 0.25);
}

Surface salmon(vec3 p, vec3 normal) {
  float stripe = smoothstep(0.72, 0.95, sin(p.x * 13.0 + abs(p.z) * 9.0 + noise(p.xz * 3.0) * 2.0));
  return translucent(mix(vec3(0.85, 0.24, 0.1), vec3(0.95, 0.6, 0.42), stripe), 0.45, 0.35);
}

Surface ceramic(vec3 color) {
  return plain(color, 0.7);
}

Surface leafSkin(vec3 p) {
  float vein = smoothstep(0.03, 0.0, abs(p.z)) + 0.4 * smoothstep(0.85, 1.0, sin((p.x - abs(p.z)) * 44.0));
  return translucent(mix(vec3(0.07, 0.22, 0.03), vec3(0.22, 0.4, 0.1), clamp(vein, 0.0, 1.0)), 0.35, 0.35);
}
