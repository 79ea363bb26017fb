// Things for outdoor pictures, in metres. They stand on y = 0.

/** A football of radius 1. */
float footballShape(vec3 p) {
  float distance_ = length(p) - 1.0;
  if (distance_ > 0.06) return distance_;
  return distance_ + 0.022 * (1.0 - smoothstep(0.0, 0.035, footballFace(normalize(p)).x));
}

vec3 turnedHead(vec3 p, float nod) {
  p.xy = turn(-nod) * p.xy;
  return p;
}

/** A head that looks towards +x: skull, jaw, nose and ears. */
float face(vec3 p) {
  float skull = ellipsoid(p - vec3(-0.012, 0.018, 0), vec3(0.1, 0.105, 0.082));
  float jaw = ellipsoid(p - vec3(0.022, -0.05, 0), vec3(0.066, 0.068, 0.06));
  float head = smoothMin(skull, jaw, 0.05);
  head = smoothMin(head, rod(p, vec3(0.084, 0.012, 0), vec3(0.097, -0.018, 0), 0.008, 0.012), 0.022);
  return min(head, ellipsoid(vec3(p.xy, abs(p.z)) - vec3(-0.012, -0.008, 0.083), vec3(0.017, 0.027, 0.009)));
}

/** Hair from the forehead to the nape. */
float hairCap(vec3 p, vec3 size) {
  float cap = ellipsoid(p - vec3(-0.016, 0.022, 0), size);
  return smoothMax(cap, dot(p, vec3(0.8, -0.6, 0)) - 0.014, 0.02);
}

float helmet(vec3 p) {
  p.y -= 0.045;
  return smoothMax(ellipsoid(p, vec3(0.15, 0.105, 0.112)), -p.y - 0.01, 0.02);
}

float markerCone(vec3 p) {
  return profile(vec2(length(p.xz), p.y), vec2(0.1, 0.008), vec2(0.035, 0.055)) - 0.007;
}

float tallCone(vec3 p) {
  float body = profile(vec2(length(p.xz), p.y), vec2(0.1, 0.02), vec2(0.025, 0.36)) - 0.012;
  return min(body, box(p - vec3(0, 0.012, 0), vec3(0.14, 0.012, 0.14), 0.01));
}

/** The cloth of a corner flag, `wind` further in its wave. */
float flagCloth(vec3 p, float wind) {
  p -= vec3(0.21, 1.32, 0);
  p.z += 0.06 * (p.x + 0.21) * 3.0 * sin(p.x * 11.0 + wind);
  p.y += 0.08 * (p.x + 0.21);
  return box(p, vec3(0.2, 0.15, 0.004), 0.003) * 0.75;
}

float goalFrame(vec3 p) {
  p.x = abs(p.x);
  return min(rod(p, vec3(3.72, 0, 0), vec3(3.72, 2.5, 0), 0.06, 0.06), rod(p, vec3(0, 2.5, 0), vec3(3.72, 2.5, 0), 0.06, 0.06));
}

/** The rods that hold the net behind a goal. */
float goalStays(vec3 p) {
  p.x = abs(p.x);
  return min(rod(p, vec3(3.72, 2.5, 0), vec3(3.72, 2.4, 0.9), 0.025, 0.025), rod(p, vec3(3.72, 2.4, 0.9), vec3(3.72, 0, 2.0), 0.025, 0.025));
}

/** A flat plastic dummy that takes a defender's place when free kicks are trained. */
float dummy(vec3 p) {
  float body = smoothMin(rod(p, vec3(0, 0.75, 0), vec3(0, 1.35, 0), 0.17, 0.23), length(p - vec3(0, 1.72, 0)) - 0.13, 0.1);
  body = smoothMin(body, rod(vec3(abs(p.x), p.yz), vec3(0.1, 0.7, 0), vec3(0.13, 0.3, 0), 0.1, 0.06), 0.08);
  float slab = smoothMax(body, abs(p.z) - 0.02, 0.02);
  return min(slab, rod(vec3(abs(p.x), p.yz), vec3(0.13, 0.4, 0), vec3(0.13, 0, 0), 0.012, 0.012));
}

float hurdle(vec3 p, float height) {
  p.x = abs(p.x);
  float post = rod(p, vec3(0.3, height, 0), vec3(0.3, 0.015, 0), 0.014, 0.014);
  float foot = rod(vec3(p.x, p.y, abs(p.z)), vec3(0.3, 0.015, 0), vec3(0.3, 0.015, 0.14), 0.014, 0.014);
  return min(min(post, foot), rod(p, vec3(0, height, 0), vec3(0.3, height, 0), 0.014, 0.014));
}

/** A football boot, 2.8 long, its toe towards +x. */
float boot(vec3 p) {
  float toe = ellipsoid(p - vec3(0.72, 0.42, 0.03), vec3(0.72, 0.34, 0.43));
  float middle = ellipsoid(p - vec3(-0.15, 0.58, 0), vec3(0.8, 0.5, 0.36));
  float heel = ellipsoid(p - vec3(-0.95, 0.55, 0), vec3(0.46, 0.56, 0.36));
  float collar = rod(p, vec3(-0.72, 0.8, 0), vec3(-0.8, 1.12, 0), 0.36, 0.33);
  float body = smoothMin(smoothMin(toe, middle, 0.35), smoothMin(heel, collar, 0.3), 0.3);
  body = smoothMax(body, -rod(p, vec3(-0.72, 0.95, 0), vec3(-0.8, 1.7, 0), 0.27, 0.33), 0.08);
  return smoothMax(body, 0.17 - p.y, 0.06);
}

float bootStuds(vec3 p) {
  p.z = abs(p.z);
  float studs = rod(p, vec3(0.85, 0.2, 0.22), vec3(0.85, 0.03, 0.22), 0.1, 0.06);
  studs = min(studs, rod(p, vec3(0.35, 0.2, 0.27), vec3(0.35, 0.03, 0.27), 0.1, 0.06));
  studs = min(studs, rod(p, vec3(-0.8, 0.2, 0.2), vec3(-0.8, 0.03, 0.2), 0.1, 0.06));
  return min(studs, rod(p, vec3(-1.15, 0.2, 0.14), vec3(-1.15, 0.03, 0.14), 0.1, 0.06));
}

/** A sports bottle, 2.2 tall. */
float bottle(vec3 p) {
  float body = drum(p - vec3(0, 0.78, 0), 0.36 - 0.035 * smoothstep(0.12, 0.0, abs(p.y - 0.95)), 0.78, 0.1);
  return smoothMin(body, drum(p - vec3(0, 1.6, 0), 0.24, 0.12, 0.06), 0.08);
}

float bottleCap(vec3 p) {
  float cap = drum(p - vec3(0, 1.76, 0), 0.3, 0.13, 0.04);
  return min(cap, rod(p, vec3(0, 1.85, 0), vec3(0, 2.12, 0), 0.11, 0.08));
}

float bikeWheel(vec3 p, float turned_) {
  vec2 around = vec2(length(p.xy) - 0.335, p.z);
  float tyre = length(around) - 0.017;
  float spoke = PI / 8.0, angle = atan(p.y, p.x) + turned_;
  angle = mod(angle + spoke * 0.5, spoke) - spoke * 0.5;
  float spokes = length(vec2(length(p.xy) * sin(angle), p.z)) - 0.0028;
  return min(tyre, max(spokes, length(p.xy) - 0.33));
}

float bikeFrame(vec3 p) {
  const vec3 pedals = vec3(0, 0.28, 0), seat = vec3(-0.15, 0.78, 0), head = vec3(0.42, 0.8, 0), rear = vec3(-0.43, 0.34, 0), front = vec3(0.57, 0.34, 0);
  vec3 q = vec3(p.xy, abs(p.z));
  float frame = min(rod(p, pedals, seat, 0.02, 0.018), rod(p, pedals, head - vec3(-0.02, 0.1, 0), 0.024, 0.022));
  frame = min(frame, rod(p, seat - vec3(-0.02, 0.06, 0), head, 0.019, 0.019));
  frame = min(frame, min(rod(q, pedals, rear + vec3(0, 0, 0.05), 0.012, 0.01), rod(q, seat - vec3(0, 0.06, 0), rear + vec3(0, 0, 0.05), 0.01, 0.009)));
  frame = min(frame, rod(p, head + vec3(-0.01, 0.05, 0), head + vec3(0.03, -0.14, 0), 0.022, 0.022));
  return min(frame, rod(q, head + vec3(0.04, -0.16, 0.03), front + vec3(0, 0, 0.045), 0.015, 0.011));
}

float bikeGrips(vec3 p) {
  vec3 q = vec3(p.xy, abs(p.z));
  float saddle = smoothMin(rod(p, vec3(-0.06, 0.93, 0), vec3(-0.28, 0.94, 0), 0.022, 0.045), rod(p, vec3(-0.15, 0.78, 0), vec3(-0.17, 0.93, 0), 0.014, 0.014), 0.02);
  float bar = min(rod(q, vec3(0.42, 0.87, 0), vec3(0.5, 0.94, 0), 0.015, 0.015), rod(q, vec3(0.5, 0.94, 0), vec3(0.5, 0.94, 0.2), 0.014, 0.014));
  bar = min(bar, rod(q, vec3(0.5, 0.94, 0.2), vec3(0.62, 0.93, 0.2), 0.016, 0.02));
  bar = min(bar, min(rod(q, vec3(0.62, 0.93, 0.2), vec3(0.6, 0.8, 0.2), 0.014, 0.014), rod(q, vec3(0.6, 0.8, 0.2), vec3(0.5, 0.79, 0.2), 0.014, 0.014)));
  return min(saddle, bar);
}

/** The chain wheel and the cranks; `angle` 0 has the near pedal down. */
float cranks(vec3 p, float angle) {
  p -= vec3(0, 0.28, 0);
  float wheel = length(vec2(length(p.xy) - 0.085, p.z + 0.045)) - 0.007;
  vec3 down = vec3(sin(angle) * 0.17, -cos(angle) * 0.17, 0);
  float near = min(rod(p, vec3(0, 0, -0.06), down - vec3(0, 0, 0.07), 0.012, 0.01), rod(p, down - vec3(0, 0, 0.07), down - vec3(0, 0, 0.15), 0.014, 0.014));
  float far = min(rod(p, vec3(0, 0, 0.06), vec3(0, 0, 0.07) - down, 0.012, 0.01), rod(p, vec3(0, 0, 0.07) - down, vec3(0, 0, 0.15) - down, 0.014, 0.014));
  return min(wheel, min(near, far));
}

/** Floats on a line along x. */
float laneRope(vec3 p) {
  float part = mod(p.x, 0.16) - 0.08;
  return length(vec2(max(abs(part) - 0.045, 0.0), length(p.yz) - 0.05)) - 0.012;
}

/** Draws a net in front of what is behind it. */
void veil(vec3 eye, vec3 ray, float far, vec3 corner, vec3 across, vec3 down, vec3 normal, vec2 size, float mesh, float thread, inout vec3 light, inout float seen) {
  float toNet = dot(corner - eye, normal) / dot(ray, normal);
  if (toNet < 0.0 || toNet > far) return;
  vec3 from = eye + ray * toNet - corner;
  vec2 at = vec2(dot(from, across), dot(from, down));
  if (any(lessThan(at, vec2(0))) || any(greaterThan(at, size))) return;
  vec2 toThread = (0.5 - abs(fract(at / mesh) - 0.5)) * mesh;
  float blur = toNet / (SIZE.y * LENS) / max(abs(dot(ray, normal)), 0.15);
  vec2 cover = clamp((thread * 0.5 - toThread) / blur + 0.5, 0.0, 1.0) * min(1.0, thread / blur);
  float alpha = max(cover.x, cover.y) * 0.85;
  light += seen * alpha * vec3(0.42, 0.45, 0.5);
  seen *= 1.0 - alpha;
}
