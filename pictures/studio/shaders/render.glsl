// Only two places call `map`: the compiler copies it into each of them, and is slow with long shaders.

/**
 * Follows a ray to the nearest thing. `id` is negative if there is none. `lit` says how much of the light gets past the
 * things near the ray.
 */
float travel(vec3 from, vec3 way, float far, bool isShadow, out float id, out float lit) {
  float t = UNIT * (isShadow ? 0.03 : 0.02);
  id = -1.0;
  lit = 1.0;
  for (int step_ = ZERO; step_ < 110; step_++) {
    vec2 nearest = map(from + way * t);
    if (!isShadow && nearest.x < t * 0.0005) {
      id = nearest.y;
      return t;
    }
    if (nearest.y != BOUNDS) lit = min(lit, nearest.x * 8.0 / t);
    t += isShadow ? clamp(nearest.x, UNIT * 0.03, UNIT * 2.0) : nearest.x * 0.92;
    if (t > far || (isShadow && (lit < 0.01 || nearest.x > far - t))) break;
  }
  return far;
}

/** The surface's direction at `p`, unless it is known, and how open the place is to the light from all around. */
float feel(vec3 p, float reach, bool isKnown, inout vec3 normal) {
  vec3 slope = vec3(0);
  float closed = 0.0, weight = 1.0;
  for (int step_ = isKnown ? 4 : 0; step_ < 8; step_++) {
    vec3 way = 0.5773 * (2.0 * vec3((step_ + 3) >> 1 & 1, step_ >> 1 & 1, step_ & 1) - 1.0);
    float away = UNIT * (0.03 + 0.13 * float(step_ - 4));
    if (step_ == 4 && !isKnown) normal = normalize(slope);
    // Transparent things don't darken what is near them.
    float before = passed;
    if (step_ >= 4) passed = 1e4;
    vec2 nearest = map(step_ < 4 ? p + way * reach : p + normal * away);
    float free_ = nearest.y == BOUNDS ? max(nearest.x, away) : nearest.x;
    passed = before;
    if (step_ < 4) {
      slope += way * free_;
    } else {
      closed += (away - free_) * weight;
      weight *= 0.65;
    }
  }
  return clamp(1.0 - 1.6 * closed / UNIT, 0.0, 1.0);
}

vec3 lightFloor(vec3 color, float free_, vec2 lit) {
  vec3 sunlit = KEY_COLOR * 0.8 + BACK_COLOR * 0.2 * lit.y;
  return color * mix(0.38, 1.0, lit.x) * mix(0.35, 1.0, free_) * mix(vec3(1), sunlit, SUN_SHADOW);
}

vec3 lightThing(vec3 normal, vec3 ray, Surface surface, float free_, vec2 lit) {
  float edge = pow(1.0 - clamp(-dot(normal, ray), 0.0, 1.0), 3.0);
  float power = mix(10.0, 110.0, surface.gloss);
  float keyShine = pow(max(dot(normal, normalize(KEY - ray)), 0.0), power) * surface.gloss;
  float backShine = pow(max(dot(normal, normalize(BACK - ray)), 0.0), power) * surface.gloss;
  float rim = edge * (0.25 + surface.gloss) * free_ * (0.4 + 0.6 * max(dot(normal, BACK), 0.0));
  vec3 ambient = (AMBIENT * (0.6 + 0.4 * normal.y) + FLOOR_COLOR * max(-normal.y, 0.0) * 0.6) * free_;
  vec3 light = KEY_COLOR * 0.62 * lit.x + BACK_COLOR * 0.8 * lit.y + ambient;
  vec3 mirrored = KEY_COLOR * keyShine * lit.x + BACK_COLOR * (backShine * lit.y + rim);
  return surface.color * light * (surface.clear > 0.0 ? 0.04 : 1.0) + mirrored * 0.5 + surface.glow;
}

/** The place where a ray hits something. */
struct Meeting {
  float far;
  vec3 p;
  vec3 normal;
  Surface surface;
  vec3 color;
  float id;
  bool isFloor;
  bool isBackdrop;
};

Meeting meet(vec3 eye, vec3 ray) {
  Meeting met = Meeting(0.0, eye, vec3(0, 1, 0), plain(vec3(0), 0.0), vec3(0), -1.0, false, false);
  float wall = toWall(eye, ray), before = passed, free_ = 1.0;
  float toFloor = HAS_FLOOR && ray.y < 0.0 ? -eye.y / ray.y : HORIZON;
  vec2 lit = vec2(1);
  // The first leg leads from the eye to what is seen, the others from there to the two lights.
  for (int leg = ZERO; leg < 3; leg++) {
    if (leg > 0 && lit[leg - 1] <= 0.0) continue;
    vec3 from = met.p + met.normal * UNIT * (leg == 0 ? 0.0 : 0.01), way = leg == 0 ? ray : leg == 1 ? KEY : BACK;
    // Nothing is taller than five units.
    float end = leg == 0 ? min(toFloor, wall) : UNIT * min(12.0, 5.0 / way.y), id, through;
    float far = travel(from, way, end, leg > 0, id, through);
    if (leg > 0) {
      lit[leg - 1] *= smoothstep(0.0, 1.0, through);
      continue;
    }
    met.far = far;
    met.id = id;
    met.isFloor = id < 0.0;
    met.isBackdrop = met.isFloor && far >= wall;
    if (met.isBackdrop) return met;
    met.p = eye + ray * far;
    if (met.isFloor) {
      aimFloor(ray, far);
      vec2 slope = floorSlope(met.p.xz) / (1.0 + blurAlong * 40.0);
      met.normal = normalize(vec3(-slope.x, 1, -slope.y));
    }
    free_ = feel(met.p, max(far * 0.0007, UNIT * 0.0008), met.isFloor, met.normal);
    if (met.isFloor) {
      met.surface.color = floorPaint(met.p.xz);
      lit.y = SUN_SHADOW;
    } else {
      met.surface = paint(id, met.p, met.normal);
      vec2 facing = vec2(dot(met.normal, KEY), dot(met.normal, BACK));
      lit = clamp((facing + met.surface.soft) / (1.0 + met.surface.soft), 0.0, 1.0);
    }
    // Transparent things cast no shadows.
    passed = 1e4;
  }
  passed = before;
  vec3 color = met.isFloor ? lightFloor(met.surface.color, free_, lit) : lightThing(met.normal, ray, met.surface, free_, lit);
  met.color = mix(haze(ray), color, exp(-met.far / FOG_REACH));
  return met;
}

/** Follows a ray through glass and off mirrors. `isBackdrop` is true if the ray hits nothing at all. */
vec3 trace(vec3 eye, vec3 ray, out bool isBackdrop) {
  vec3 light = vec3(0), weight = vec3(1);
  isBackdrop = false;
  passed = 0.0;
  for (int bounce = ZERO; bounce < BOUNCES; bounce++) {
    Meeting met = meet(eye, ray);
    vec3 veiled = vec3(0);
    float seen = 1.0;
    veils(eye, ray, met.far, veiled, seen);
    light += weight * veiled;
    weight *= seen;
    if (met.isBackdrop) {
      isBackdrop = bounce == 0;
      return light + weight * backdrop(eye, ray);
    }
    float facing = clamp(-dot(met.normal, ray), 0.0, 1.0);
    if (met.isFloor && MIRROR > 0.0) {
      float mirrored = min(MIRROR * (0.04 + 0.96 * pow(1.0 - facing, 5.0)), 1.0);
      light += weight * (1.0 - mirrored) * met.color;
      weight *= mirrored;
      ray = reflect(ray, met.normal);
      ray.y = max(ray.y, 0.001);
      eye = met.p + vec3(0, UNIT * 0.002, 0);
    } else if (met.surface.clear > 0.0) {
      float edge = pow(1.0 - facing, 2.5) * (met.normal.y > 0.95 ? 0.3 : 1.0);
      light += weight * (met.color + edge * (AMBIENT + KEY_COLOR * 0.1));
      weight *= met.surface.clear * met.surface.color * (1.0 - edge * 0.7);
      ray = normalize(ray + met.normal * 0.16 * dot(ray, met.normal));
      eye = met.p;
      passed = met.id + 1.0;
    } else {
      return light + weight * met.color;
    }
  }
  return light;
}

vec3 film(vec2 place, out bool isBackdrop) {
  vec2 at = (place - 0.5 * SIZE) / SIZE.y;
  vec3 ray = normalize(VIEW * vec3(at, LENS));
  vec3 color = trace(EYE, ray, isBackdrop) + lamps(ray, 0.0) * 0.5;
  color *= EXPOSURE * (1.0 - 0.45 * dot(at, at));
  color = pow(clamp(1.0 - exp(-color * 1.75), 0.0, 1.0), vec3(1.0 / 1.72));
  return mix(color, smoothstep(0.0, 1.0, color), 0.45);
}

/**
 * The first pass draws one ray for each pixel. The second pass draws four more where neighbours differ, except on the
 * backdrop, which is smooth anyway.
 */
void main() {
  ivec2 place = ivec2(gl_FragCoord.xy), last = ivec2(SIZE) - 1;
  vec4 here = texelFetch(firstPass, place, 0), differences = vec4(0);
  vec3 sum = vec3(0);
  for (int neighbour = ZERO; neighbour < 9; neighbour++) {
    ivec2 beside = clamp(place + ivec2(neighbour % 3, neighbour / 3) - 1, ivec2(0), last);
    differences = max(differences, abs(texelFetch(firstPass, beside, 0) - here));
  }
  bool isSmooth = max(differences.r, max(differences.g, differences.b)) < 0.04 || here.a + differences.a < 0.5;
  int rays = !isSecondPass ? 1 : isSmooth ? 0 : 4;
  bool isBackdrop = false;
  for (int ray = ZERO; ray < rays; ray++) {
    vec2 offset = rays == 1 ? vec2(0) : vec2(ray & 1, ray >> 1) * 0.5 - 0.25;
    sum += film(gl_FragCoord.xy + offset + offset.yx * vec2(0.5, -0.5), isBackdrop);
  }
  pixel = vec4(rays == 0 ? here.rgb : sum / float(rays), !isSecondPass && isBackdrop ? 0 : 1);
}
