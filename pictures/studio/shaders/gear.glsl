// Things for recovery and for training, in metres unless a comment says otherwise.

/** A roller of foam that lies along x. */
float foamRoller(vec3 p) {
  p.y -= 0.07;
  float around = atan(p.y, p.z);
  float grooves = 0.006 * smoothstep(0.6, 0.9, sin(around * 9.0)) * smoothstep(-0.2, 0.4, sin(p.x * 60.0 + 1.2));
  float body = drum(p.yxz, 0.07, 0.22, 0.008) + grooves;
  return max(body, 0.042 - length(p.yz)) * 0.85;
}

float massageGun(vec3 p) {
  float head = rod(p, vec3(-0.09, 0.2, 0), vec3(0.09, 0.2, 0), 0.037, 0.034);
  float grip = rod(p, vec3(-0.02, 0.18, 0), vec3(-0.04, 0.03, 0), 0.024, 0.023);
  return smoothMin(head, grip, 0.03);
}

float massageTip(vec3 p) {
  return min(rod(p, vec3(0.09, 0.2, 0), vec3(0.15, 0.2, 0), 0.01, 0.01), length(p - vec3(0.165, 0.2, 0)) - 0.024);
}

float pillow(vec3 p, vec3 size) {
  vec2 at = abs(p.xz) / size.xz;
  float puffed = size.y * (1.0 - 0.75 * pow(max(at.x, at.y), 4.0));
  float creases = 0.008 * noise(p.xz * 9.0);
  return (box(p, vec3(size.x, max(puffed, 0.015), size.z), 0.03) - creases) * 0.7;
}

/** A cover over someone who lies along x. */
float blanket(vec3 p) {
  float flat_ = box(p - vec3(0, 0.5, 0), vec3(0.82, 0.06, 0.78), 0.055);
  float body = rod(p, vec3(-0.72, 0.6, 0), vec3(0.1, 0.6, 0), 0.17, 0.18);
  body = smoothMin(body, rod(p, vec3(0.1, 0.6, 0), vec3(0.66, 0.6, -0.02), 0.16, 0.14), 0.15);
  float creases = 0.014 * sin(p.x * 13.0 + 3.0 * noise(p.xz * 4.0)) * noise(p.xz * 5.0 + 2.0);
  return (smoothMin(flat_, body, 0.24) - creases) * 0.75;
}

/** How far a point is from the middle line of a bath, which lies along x. */
float fromBathLine(vec3 p) {
  return length(vec2(max(abs(p.x) - 0.42, 0.0), p.z));
}

/** A free-standing bath, 1.6 long and 0.62 tall. */
float bathTub(vec3 p) {
  float around = fromBathLine(p), side = 0.27 + 0.1 * smoothstep(0.0, 0.62, p.y);
  float body = smoothMax(around - side, abs(p.y - 0.31) - 0.31, 0.05);
  body = smoothMax(body, -smoothMax(around - side + 0.035, 0.08 - p.y, 0.05), 0.015);
  return min(body, length(vec2(around - 0.365, p.y - 0.61)) - 0.024) * 0.85;
}

float bathWater(vec3 p, float level) {
  return max(fromBathLine(p) - 0.322, abs(p.y - level + 0.02) - 0.02);
}

float hull(vec3 p, float length_, float width) {
  vec2 at = vec2(p.x / length_, p.z / width);
  float outline = length(vec2(at.x, at.y)) - 1.0;
  float side = outline * width;
  return smoothMax(smoothMax(side, p.y - 0.16 - 0.1 * at.x * at.x, 0.02), -(side + 0.035 + max(0.0, 0.06 - p.y)), 0.015) * 0.45;
}

float racket(vec3 p) {
  vec2 at = vec2(p.x, p.z);
  float frame = length(vec2(length(at * vec2(0.8, 1)) - 0.125, p.y)) - 0.011;
  float grip = rod(p, vec3(-0.37, 0, 0), vec3(-0.56, 0, 0), 0.016, 0.018);
  float throat = rod(vec3(p.xy, abs(p.z)), vec3(-0.1, 0, 0.095), vec3(-0.35, 0, 0.01), 0.009, 0.012);
  return min(frame, min(grip, throat));
}

float racketStrings(vec3 p) {
  if (length(p.xz * vec2(0.8, 1)) > 0.127) return max(abs(p.y), length(p.xz * vec2(0.8, 1)) - 0.12);
  vec2 cell = abs(fract(p.xz / 0.018) - 0.5) * 0.018;
  return length(vec2(0.009 - max(cell.x, cell.y), p.y)) - 0.001;
}

float hoop(vec3 p) {
  float board = box(p - vec3(0, 3.5, 0.3), vec3(0.9, 0.53, 0.02), 0.02);
  float rim = length(vec2(length(p.xz + vec2(0, 0.03)) - 0.23, p.y - 3.05)) - 0.011;
  return min(board, min(rim, rod(p, vec3(0, 3.05, 0.2), vec3(0, 3.05, 0.3), 0.03, 0.03)));
}

float tableTennis(vec3 p) {
  float top = box(p - vec3(0, 0.75, 0), vec3(1.37, 0.015, 0.76), 0.005);
  return min(top, box(vec3(abs(p.x), p.y, abs(p.z)) - vec3(1.0, 0.37, 0.6), vec3(0.025, 0.37, 0.025), 0.01));
}

float bat(vec3 p) {
  float blade = drum(p, 0.08, 0.008, 0.004);
  return min(blade, box(p - vec3(-0.12, 0, 0), vec3(0.055, 0.011, 0.014), 0.008));
}
