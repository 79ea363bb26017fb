/** The air at the horizon, warmer towards the sun. */
vec3 haze(vec3 ray) {
  float toSun = 0.5 + 0.5 * dot(normalize(ray.xz + 1e-5), normalize(SUN.xz));
  return FOG * 1.6 + SUN_COLOR * pow(toSun, 5.0) * 0.5;
}

vec3 sky(vec3 ray) {
  float up = max(ray.y, 0.0);
  float toSun = 0.5 + 0.5 * dot(normalize(ray.xz + 1e-5), normalize(SUN.xz));
  vec3 color = mix(FOG, SKY, smoothstep(0.0, 0.4, up));
  color += SUN_COLOR * pow(toSun, 5.0) * (exp(-up * 9.0) * 0.8 + exp(-up * 3.0) * 0.2);
  vec2 drift = vec2(atan(ray.x, ray.z) * 2.2, up * 13.0 / (1.0 + up * 2.0)) + CLOUDS.yz;
  float cloud = smoothstep(0.42, 0.8, clouds(drift)) * CLOUDS.x * smoothstep(0.01, 0.12, up);
  vec3 underside = FOG * 1.2 + SUN_COLOR * pow(toSun, 3.0) * 0.7 * exp(-up * 2.5);
  return mix(color, underside, cloud * 0.75);
}

/** Groups of lamps; `LAMPS` holds their bearing, height, width and the size of one lamp. */
vec3 lamps(vec3 ray, float seen) {
  float bearing = atan(ray.x, ray.z), height = ray.y / length(ray.xz);
  vec3 color = vec3(0);
  for (int index = ZERO; index < LAMP_COUNT; index++) {
    vec4 group = LAMPS[index];
    vec2 from = vec2(bearing, height) - group.xy;
    float far = dot(from, from);
    color += vec3(0.86, 0.95, 1.1) * group.z * group.z * 0.12 / (far + group.z * group.z * 1.8);
    color += vec3(0.86, 0.95, 1.1) * 0.012 * group.z / (abs(from.y) * 9.0 + group.z * 0.3) / (1.0 + from.x * from.x * 90.0);
    if (far > group.z * group.z * 4.0) continue;
    for (int lampIndex = ZERO; lampIndex < 12; lampIndex++) {
      vec2 place = vec2(float(lampIndex % 4) - 1.5, float(lampIndex / 4) - 1.0) * group.z * vec2(0.5, 0.55);
      float distance_ = length(from - place);
      color += seen * vec3(1.5, 1.6, 1.75) * smoothstep(group.w * 1.25, group.w * 0.8, distance_);
      color += seen * vec3(0.5, 0.56, 0.66) * group.w * group.w / (distance_ * distance_ + group.w * group.w) * smoothstep(2.0, 1.0, sqrt(far) / group.z);
    }
  }
  return color;
}

/** The sky with the masts that carry the lamps. */
vec3 skyWithMasts(vec3 ray) {
  float bearing = atan(ray.x, ray.z), height = ray.y / length(ray.xz);
  vec3 color = sky(ray);
  for (int index = ZERO; index < LAMP_COUNT; index++) {
    vec4 group = LAMPS[index];
    vec2 from = vec2(abs(bearing - group.x), height - group.y);
    float pole = smoothstep(0.001, -0.001, from.x - group.z * (0.05 - 0.12 * from.y)) * step(from.y, 0.0);
    vec2 panel = from - group.z * vec2(1.1, 0.95);
    float back = smoothstep(0.001, -0.001, max(panel.x, abs(from.y) - group.z * 0.95));
    color = mix(color, vec3(0.01, 0.013, 0.018) + color * 0.2, max(pole, back * 0.8));
  }
  return color;
}

/** The distance to the stands, which surround the pitch with round corners. */
float toStands(vec3 eye, vec3 ray) {
  float inside = 0.0, outside = 200.0;
  for (int step_ = ZERO; step_ < 16; step_++) {
    float middle = (inside + outside) * 0.5;
    vec2 at = (eye.xz + ray.xz * middle) / vec2(47, 73);
    at *= at;
    if (dot(at, at) < 1.0) inside = middle;
    else outside = middle;
  }
  return inside;
}

/** The stands: lit boards along the pitch, two tiers and a roof, the sky above. */
vec3 stands(vec3 eye, vec3 ray) {
  vec3 p = eye + ray * toStands(eye, ray);
  float along = atan(p.x, p.z), roof = 11.5 + 0.8 * cos(along * 2.0);
  vec2 seat = vec2(along * 95.0, p.y * 1.3), place = floor(seat);
  float taken = CROWD * step(0.3, hash(place)) * smoothstep(0.85, 0.6, p.y / roof);
  float head = smoothstep(0.45, 0.1, length(fract(seat) - 0.5));
  // Single heads can be seen only from near.
  float near = smoothstep(0.45, 0.12, length(p - eye) / (SIZE.y * LENS));
  vec3 clothes = mix(vec3(0.05, 0.07, 0.11), vec3(0.34, 0.28, 0.24), pow(hash(place + 7.0), 3.0));
  if (hash(place + 3.0) > 0.9) clothes = vec3(0.4, 0.09, 0.015);
  vec3 color = vec3(0.014, 0.019, 0.028) + taken * clothes * mix(0.3, head, near);
  color += vec3(0.05, 0.07, 0.1) * smoothstep(0.83, 0.86, p.y / roof) * smoothstep(1.0, 0.97, p.y / roof);
  color += FOG * (0.6 + 1.6 * exp(-max(p.y, 0.0) / roof * 3.0)) + SUN_COLOR * 0.05;
  color *= 1.0 - 0.55 * smoothstep(0.03, 0.015, abs(p.y / roof - 0.47));
  float board = along * 14.0 / PI, part = abs(fract(board) - 0.5), kind = mod(floor(board), 3.0);
  vec3 tint = kind < 1.0 ? vec3(0.55, 0.11, 0.01) : kind < 2.0 ? vec3(0.03, 0.07, 0.15) : vec3(0.2, 0.23, 0.27);
  color = mix(color, tint * smoothstep(0.5, 0.47, part), smoothstep(0.96, 0.9, p.y));
  return mix(skyWithMasts(ray), color, smoothstep(roof + 0.1, roof - 0.1, p.y)) + lamps(ray, 1.0);
}

/** Trees behind a training ground, with far masts. */
vec3 trees(vec3 eye, vec3 ray, float height) {
  float up = ray.y / length(ray.xz), bearing = atan(ray.x, ray.z);
  float crown = height * (0.45 + 0.5 * noise(vec2(bearing * 9.0, 3.0)) + 0.16 * noise(vec2(bearing * 47.0, 9.0))
    + 0.06 * noise(vec2(bearing * 160.0, 1.0)));
  float hill = height * (0.75 + 0.9 * noise(vec2(bearing * 2.3 + 5.0, 1.0)));
  vec3 color = skyWithMasts(ray);
  color = mix(color, mix(haze(ray), SKY, 0.35), smoothstep(0.003, -0.003, up - hill));
  color = mix(color, haze(ray) * 0.16 + vec3(0.004, 0.007, 0.009), smoothstep(0.002, -0.002, up - crown));
  return color + lamps(ray, 1.0);
}

/** Houses of a town at nightfall, some windows lit. */
vec3 town(vec3 eye, vec3 ray, float height) {
  float up = ray.y / length(ray.xz), bearing = atan(ray.x, ray.z);
  vec3 color = sky(ray);
  for (int row = ZERO; row < 2; row++) {
    float width = row == 0 ? 0.11 : 0.17;
    float place = bearing / width + float(row) * 3.7, house = floor(place), part = place - house;
    float tall = height * (0.45 + 0.75 * hash(vec2(house, float(row)))) * (row == 0 ? 1.25 : 0.8);
    float gable = hash(vec2(house, 5.0)) > 0.45 ? (0.5 - abs(part - 0.5)) * width * 0.8 : 0.0;
    float inside = smoothstep(0.002, -0.002, up - tall - gable);
    vec2 pane = vec2(part * 5.0, up / 0.022);
    vec2 inPane = abs(fract(pane) - 0.5);
    float isLit = step(0.7, hash(floor(pane) + house * 7.0 + float(row) * 31.0)) * step(up, tall - 0.012) * step(0.006, up);
    float window = smoothstep(0.3, 0.22, inPane.x) * smoothstep(0.36, 0.28, inPane.y) * isLit;
    vec3 wall = mix(vec3(0.006, 0.01, 0.016), haze(ray), row == 0 ? 0.35 : 0.12);
    color = mix(color, wall + vec3(0.9, 0.42, 0.12) * window * (row == 0 ? 0.35 : 0.8), inside);
  }
  return color + lamps(ray, 1.0);
}

/** Lights far out of focus, behind things on a table. */
vec3 blurred(vec3 eye, vec3 ray, float seed) {
  vec2 place = vec2(atan(ray.x, ray.z), ray.y);
  vec3 color = mix(FOG * 0.9, SKY * 0.7, smoothstep(-0.2, 0.5, ray.y));
  color += SUN_COLOR * 0.5 * exp(-dot(place - vec2(0.45, 0.05), place - vec2(0.45, 0.05)) * 7.0);
  color += vec3(0.04, 0.07, 0.12) * exp(-dot(place + vec2(0.5, -0.25), place + vec2(0.5, -0.25)) * 6.0);
  for (int index = ZERO; index < 14; index++) {
    vec2 at = vec2(hash(vec2(float(index), seed)), hash(vec2(seed, float(index) + 40.0)));
    float size = mix(0.025, 0.07, hash(vec2(float(index) + 9.0, seed)));
    float distance_ = length(place - vec2(at.x * 1.8 - 0.9, at.y * 0.5 - 0.02));
    vec3 tint = hash(vec2(float(index) + 70.0, seed)) > 0.45 ? vec3(0.5, 0.19, 0.05) : vec3(0.16, 0.24, 0.34);
    color += tint * smoothstep(size, size * 0.82, distance_) * (0.25 + 0.2 * distance_ / size);
  }
  return color;
}

/** How far a room's far wall is, which stands across z. */
float toFarWall(vec3 eye, vec3 ray, float z) {
  return ray.z > 0.0 ? min(HORIZON, (z - eye.z) / ray.z) : HORIZON;
}

/** A hall with tall windows in its far wall, `far` away, and lights along its ceiling. */
vec3 hall(vec3 eye, vec3 ray, float far, vec3 wall) {
  vec3 toWall = eye + ray * ((far - eye.z) / max(ray.z, 0.02));
  float ceiling = 4.6;
  if (toWall.y > ceiling && ray.y > 0.0) {
    vec3 above = eye + ray * ((ceiling - eye.y) / ray.y);
    vec2 strip = abs(vec2(mod(above.x, 3.0) - 1.5, mod(above.z, 4.0) - 2.0));
    float light = smoothstep(0.16, 0.08, strip.x) * smoothstep(1.5, 1.4, strip.y);
    return wall * 0.45 + vec3(1.1, 1.2, 1.35) * light * exp(-length(above - eye) * 0.07);
  }
  vec2 pane = abs(vec2(mod(toWall.x, 1.6) - 0.8, toWall.y - 2.2));
  float isWindow = smoothstep(0.74, 0.72, pane.x) * smoothstep(1.55, 1.53, pane.y);
  vec3 inside = wall * (0.6 + 0.5 * smoothstep(0.0, ceiling, toWall.y)) * (1.0 + 0.3 * exp(-abs(toWall.x) * 0.15));
  return mix(inside, sky(ray) * 1.15, isWindow);
}

/** A bedroom's wall, `far` away, with one window; `window` holds its middle and half its size. */
vec3 bedroom(vec3 eye, vec3 ray, float far, vec4 window) {
  vec3 p = eye + ray * ((far - eye.z) / max(ray.z, 0.02));
  vec2 from = abs(p.xy - window.xy) - window.zw;
  float edge = max(from.x, from.y);
  vec3 wall = vec3(0.03, 0.04, 0.065) * (0.7 + 0.6 * exp(-dot(p.xy - window.xy, p.xy - window.xy) * 0.35));
  wall += SUN_COLOR * 0.35 * exp(-dot(p.xy - vec2(1.4, 0.9), p.xy - vec2(1.4, 0.9)) * 0.9);
  vec2 bar = abs(p.xy - window.xy);
  float isGlass = smoothstep(0.01, 0.0, edge) * smoothstep(0.016, 0.024, bar.x) * smoothstep(0.016, 0.024, abs(bar.y - window.w * 0.25));
  vec2 toMoon = p.xy - window.xy - window.zw * vec2(0.35, 0.45);
  float moon = smoothstep(0.1, 0.094, length(toMoon)) * smoothstep(0.078, 0.09, length(toMoon - vec2(-0.045, 0.03)));
  vec3 outside = mix(vec3(0.09, 0.14, 0.26), vec3(0.025, 0.05, 0.13), smoothstep(-window.w, window.w, p.y - window.y));
  outside += vec3(0.12, 0.16, 0.24) * exp(-dot(toMoon, toMoon) * 9.0) + vec3(1.0, 1.0, 0.92) * moon;
  vec2 star = floor(p.xy * 16.0);
  outside += 0.5 * step(0.965, hash(star)) * smoothstep(0.16, 0.06, length(fract(p.xy * 16.0) - 0.5));
  float roofs = window.y - window.w * 0.72 + 0.13 * abs(fract(p.x * 1.3) - 0.5) + 0.12 * hash(vec2(floor(p.x * 1.3), 4.0));
  outside = mix(outside, vec3(0.012, 0.018, 0.032), smoothstep(0.004, -0.004, p.y - roofs));
  vec3 frame = vec3(0.11, 0.125, 0.16) * smoothstep(0.08, 0.06, edge);
  wall = mix(wall, frame, smoothstep(0.075, 0.07, edge));
  float curtain = smoothstep(0.02, 0.0, abs(bar.x - window.z - 0.14) - 0.2) * step(bar.y, window.w + 0.2);
  wall = mix(wall, vec3(0.05, 0.06, 0.095) * (0.7 + 0.5 * sin(p.x * 42.0)), curtain);
  return mix(wall, outside, isGlass);
}
