import type { NativeTouchEvent } from 'react-native';
import { Listeners } from '@/platform/device/Listeners';
import { type Camera, findHandleNear, type Handle, toGround } from '@/sessions/pitch/ground/camera';
import type { Placement, Point } from '@/sessions/pitch/position/placement';
import { movePitch, pinchPitch, resizePitch, rotatePitch } from './dragPitch';

interface Finger extends Point {
  id: string;
}

type Fingers = readonly [Finger, Finger?];

/** What the fingers on the screen hold. It begins anew whenever a finger is added or lifted. */
interface Hold {
  /** The places from which the movement of the fingers is measured. */
  fingers: Fingers;
  /** The place of the pitch at the beginning. */
  pitch: Placement;
  /** The handle below the finger. Without one, the finger moves the whole pitch. */
  handle: Handle | null;
  /** False while this may still become a tap. */
  isDrag: boolean;
}

/** A finger that moves no more than this many points still counts as a tap. */
const TAP_SLOP = 6;

const fingersOf = (touches: readonly NativeTouchEvent[]): Fingers | null => {
  const [first, second] = touches
    // Ignores a finger on another view, such as a button, since its position is relative to that view.
    .filter(({ target }) => target === touches[0]?.target)
    .map(({ identifier, locationX, locationY }) => ({ id: identifier, x: locationX, y: locationY }))
    .sort((a, b) => Number(a.id) - Number(b.id));
  return first ? [first, second] : null;
};

const areSame = (one: Fingers, other: Fingers) => one[0].id === other[0].id && one[1]?.id === other[1]?.id;

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** Returns the pitch's new place after the fingers that hold it have moved. */
const applyDrag = (
  { fingers: [start, secondStart], pitch, handle }: Hold,
  [first, second]: Fingers,
  camera: Camera,
) => {
  const onGround = (finger: Finger) => toGround(camera, finger);
  const [from, to] = [onGround(start), onGround(first)];
  if (second && secondStart) {
    return pinchPitch(pitch, [from, onGround(secondStart)], [to, onGround(second)]);
  }
  if (!handle) {
    return movePitch(pitch, from, to);
  }
  return handle.kind === 'turn' ? rotatePitch(pitch, from, to) : resizePitch(pitch, handle, from, to);
};

/** Tracks touches without React state, so that a drag redraws only the views that move. */
export class PitchDrag {
  private hold: Hold | null = null;
  private draggedPitch: Placement | null = null;
  private readonly moves = new Listeners();
  readonly listen = this.moves.listen;

  /** The pitch's place during a drag; null when nobody drags it. */
  readonly getPitch = () => this.draggedPitch;

  /**
   * Call this whenever a finger touches, moves on or leaves the screen. `resting` is the pitch's place before the
   * drag.
   */
  handleTouches(touches: readonly NativeTouchEvent[], camera: Camera, resting: Placement) {
    const fingers = fingersOf(touches);
    if (!fingers) {
      return;
    }
    const [first, second] = fingers;
    const { hold } = this;
    if (!hold || !areSame(hold.fingers, fingers)) {
      // Only a single finger can grab a handle. One that is left over from two fingers moves the whole pitch.
      const handle = !hold && !second ? findHandleNear(camera, resting, first) : null;
      const isDrag = this.draggedPitch !== null;
      this.hold = { fingers, pitch: this.draggedPitch ?? resting, handle, isDrag };
    } else if (hold.isDrag) {
      this.draggedPitch = applyDrag(hold, fingers, camera);
      this.moves.notify();
    } else if (second || distance(hold.fingers[0], first) > TAP_SLOP) {
      // The pitch follows the finger from this point on, and doesn't jump by the distance moved so far.
      this.hold = { ...hold, fingers, isDrag: true };
    }
  }

  /** Call this when the last finger is lifted. Returns the pitch's new place, or the place of a tap. */
  end(): { moved: Placement | null; tapped: Point | undefined } {
    const [moved, tapped] = [this.draggedPitch, this.hold?.fingers[0]];
    this.hold = null;
    this.draggedPitch = null;
    this.moves.notify();
    return { moved, tapped };
  }
}
