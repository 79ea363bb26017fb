const float HORIZON = 4000.0;

float march(vec3 eye, vec3 ray, float far, out float id) {
  float t = UNIT * 0.02;
  id = -1.0;
  for (int step_ = ZERO; step_ < 110; step_++) {
    vec2 nearest = map(eye + ray * t);
    if (nearest.x < t * 0.0005) {
      id = nearest.y;
      return t;
    }
    t += nearest.x * 0.92;
    if (t > far) break;
  }
  return far;
}

vec3 normalAt(vec3 p, float reach) {
  vec3 normal = vec3(0);
  for (int corner = ZERO; corner < 4; corner++) {
    vec3 way = 0.5773 * (2.0 * vec3((corner + 3) >> 1 & 1, corner >> 1 & 1, corner & 1) - 1.0);
    normal += way * map(p + way * reach).x;
  }
  return normalize(normal);
}

float shadow(vec3 p, vec3 light) {
  float lit = 1.0, t = UNIT * 0.03;
  for (int step_ = ZERO; step_ < 30; step_++) {
    float free_ = map(p + light * t).x;
    lit = min(lit, free_ * 8.0 / t);
    t += clamp(free_, UNIT * 0.02, UNIT * 2.0);
    if (lit < 0.01 || t > UNIT * 12.0) break;
  }
  lit = clamp(lit, 0.0, 1.0);
  return lit * lit * (3.0 - 2.0 * lit);
}

/** How open a place is to the light from all around. */
float openness(vec3 p, vec3 normal) {
  float closed = 0.0, weight = 1.0;
  for (int step_ = ZERO; step_ < 4; step_++) {
    float reach = UNIT * (0.03 + 0.13 * float(step_));
    closed += (reach - map(p + normal * reach).x) * weight;
    weight *= 0.65;
  }
  return clamp(1.0 - 1.6 * closed / UNIT, 0.0, 1.0);
}

/** The compiler copies `map` to each place that calls it, so that every step here serves floor and things alike. */
vec3 lightUp(vec3 p, vec3 normal, vec3 ray, Surface surface, bool isFloor) {
  // Clear things throw no shadows.
  float before = passed;
  passed = 1e4;
  float free_ = openness(p, normal);
  vec2 lit = clamp((vec2(dot(normal, KEY), dot(normal, BACK)) + surface.soft) / (1.0 + surface.soft), 0.0, 1.0);
  vec2 shadows = vec2(1);
  for (int lamp_ = ZERO; lamp_ < 2; lamp_++) {
    if (lamp_ == 0 ? lit.x > 0.0 : lit.y > 0.0 && (!isFloor || SUN_SHADOW > 0.0)) {
      shadows[lamp_] = shadow(p + normal * UNIT * 0.01, lamp_ == 0 ? KEY : BACK);
    }
  }
  passed = before;
  if (isFloor) {
    vec3 sunlit = KEY_COLOR * 0.8 + BACK_COLOR * 0.2 * shadows.y;
    return surface.color * mix(0.38, 1.0, shadows.x) * mix(0.35, 1.0, free_) * mix(vec3(1), sunlit, SUN_SHADOW) + surface.glow;
  }
  lit *= shadows;
  float edge = pow(1.0 - clamp(-dot(normal, ray), 0.0, 1.0), 3.0);
  float power = mix(10.0, 110.0, surface.gloss);
  float keyShine = pow(max(dot(normal, normalize(KEY - ray)), 0.0), power) * surface.gloss;
  float backShine = pow(max(dot(normal, normalize(BACK - ray)), 0.0), power) * surface.gloss;
  float rim = edge * (0.25 + surface.gloss) * free_ * (0.4 + 0.6 * max(dot(normal, BACK), 0.0));
  vec3 ambient = (AMBIENT * (0.6 + 0.4 * normal.y) + FLOOR_COLOR * max(-normal.y, 0.0) * 0.6) * free_;
  vec3 light = (KEY_COLOR * 0.62 * lit.x + BACK_COLOR * 0.8 * lit.y + ambient) * (surface.clear > 0.0 ? 0.04 : 1.0);
  vec3 mirrored = KEY_COLOR * keyShine * lit.x + BACK_COLOR * (backShine * lit.y + rim);
  return surface.color * light + mirrored * 0.5 + surface.glow;
}

vec3 trace(vec3 eye, vec3 ray) {
  vec3 light = vec3(0), weight = vec3(1);
  passed = 0.0;
  for (int bounce = ZERO; bounce < BOUNCES; bounce++) {
    float toWall = ray.z > 0.0 ? min(HORIZON, (WALL - eye.z) / ray.z) : HORIZON;
    float toFloor = HAS_FLOOR && ray.y < 0.0 ? -eye.y / ray.y : HORIZON, id;
    float far = march(eye, ray, min(toFloor, toWall), id);
    vec3 veiled = vec3(0);
    float seen = 1.0;
    veils(eye, ray, far, veiled, seen);
    light += weight * veiled;
    weight *= seen;
    bool isFloor = id < 0.0;
    if (isFloor && far >= toWall) {
      light += weight * backdrop(eye, ray);
      break;
    }
    vec3 p = eye + ray * far, normal;
    Surface surface;
    if (isFloor) {
      aimFloor(ray, far);
      vec2 slope = floorSlope(p.xz) / (1.0 + blurAlong * 14.0);
      normal = normalize(vec3(-slope.x, 1, -slope.y));
      surface = floorPaint(p.xz);
    } else {
      normal = normalAt(p, max(far * 0.0007, UNIT * 0.0008));
      surface = paint(id, p, normal);
    }
    vec3 color = lightUp(p, normal, ray, surface, isFloor);
    color = mix(haze(ray), color, exp(-far / FOG_REACH));
    float facing = clamp(-dot(normal, ray), 0.0, 1.0);
    if (isFloor && MIRROR > 0.0) {
      float mirrored = min(MIRROR * (0.04 + 0.96 * pow(1.0 - facing, 5.0)), 1.0);
      light += weight * (1.0 - mirrored) * color;
      weight *= mirrored;
      ray = reflect(ray, normal);
      ray.y = max(ray.y, 0.001);
      eye = p + vec3(0, UNIT * 0.002, 0);
    } else if (surface.clear > 0.0) {
      float edge = pow(1.0 - facing, 2.5) * (normal.y > 0.95 ? 0.3 : 1.0);
      light += weight * (color + edge * (AMBIENT + KEY_COLOR * 0.1));
      weight *= surface.clear * surface.color * (1.0 - edge * 0.7);
      ray = normalize(ray + normal * 0.16 * dot(ray, normal));
      eye = p;
      passed = id + 1.0;
    } else {
      light += weight * color;
      break;
    }
  }
  return light;
}

vec3 film(vec2 place) {
  vec2 at = (place - 0.5 * SIZE) / SIZE.y;
  vec3 ray = normalize(VIEW * vec3(at, LENS));
  vec3 color = trace(EYE, ray) + lamps(ray, 0.0) * GLARE;
  color = finish(color, at);
  color *= (1.0 - 0.45 * dot(at, at)) * (1.0 - CAPTION * smoothstep(0.08, -0.45, at.y));
  color = pow(clamp(1.0 - exp(-color * 1.75), 0.0, 1.0), vec3(1.0 / 1.72));
  return mix(color, smoothstep(0.0, 1.0, color), 0.45);
}

/** Draws one ray a pixel at first; then, where neighbours differ, four more. */
void main() {
  ivec2 place = ivec2(gl_FragCoord.xy), last = ivec2(SIZE) - 1;
  vec3 here = texelFetch(firstPass, place, 0).rgb, differences = vec3(0), sum = vec3(0);
  for (int neighbour = ZERO; neighbour < 9; neighbour++) {
    ivec2 beside = clamp(place + ivec2(neighbour % 3, neighbour / 3) - 1, ivec2(0), last);
    differences = max(differences, abs(texelFetch(firstPass, beside, 0).rgb - here));
  }
  bool isSmooth = max(differences.r, max(differences.g, differences.b)) < 0.035;
  int rays = !isSecondPass ? 1 : isSmooth ? 0 : 4;
  for (int ray = ZERO; ray < rays; ray++) {
    vec2 offset = rays == 1 ? vec2(0) : vec2(ray & 1, ray >> 1) * 0.5 - 0.25;
    sum += film(gl_FragCoord.xy + offset + offset.yx * vec2(0.5, -0.5));
  }
  pixel = vec4(rays == 0 ? here : sum / float(rays), 1);
}
