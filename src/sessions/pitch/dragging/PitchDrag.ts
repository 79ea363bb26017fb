import type { NativeTouchEvent } from 'react-native';
import { type Camera, type Handle, handleNear, toGround } from '@/sessions/pitch/ground/camera';
import type { Placement, Point } from '@/sessions/pitch/position/placement';
import { pinch, shift, stretch, turn } from './dragPitch';

interface Finger extends Point {
  id: string;
}

interface Hold {
  fingers: Finger[];
  /** Where the pitch lay when these fingers took hold of it. */
  pitch: Placement;
  handle: Handle | null;
  hasMoved: boolean;
}

/** Movements up to this many points still count as a tap. */
const TREMBLE = 6;

const fingersOf = (touches: readonly NativeTouchEvent[]): Finger[] =>
  touches
    // A finger on a button beside the pitch counts from that button's corner.
    .filter(({ target }) => target === touches[0]?.target)
    .map(({ identifier, locationX, locationY }) => ({ id: identifier, x: locationX, y: locationY }))
    .sort((a, b) => Number(a.id) - Number(b.id))
    .slice(0, 2);

const idsOf = (fingers: readonly Finger[]) => fingers.map(({ id }) => id).join();

/** Tracks the touches outside of React, so that a move redraws only what moves. */
export class PitchDrag {
  private hold: Hold | null = null;
  private pitch: Placement | null = null;
  private readonly listeners = new Set<() => void>();

  readonly listen = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /** Where the pitch is while it is held; null at rest. */
  readonly getPitch = () => this.pitch;

  /** To be called whenever a finger comes, moves or goes. `resting` is where the pitch lay before. */
  follow(touches: readonly NativeTouchEvent[], camera: Camera, resting: Placement) {
    const fingers = fingersOf(touches);
    const [first, second] = fingers;
    if (!first) {
      return;
    }
    if (!this.hold || idsOf(this.hold.fingers) !== idsOf(fingers)) {
      const handle = this.hold || second ? null : handleNear(camera, resting, first);
      this.hold = { fingers, pitch: this.pitch ?? resting, handle, hasMoved: this.pitch !== null };
      return;
    }
    const [start = first, secondStart] = this.hold.fingers;
    if (!this.hold.hasMoved) {
      if (second || Math.hypot(first.x - start.x, first.y - start.y) > TREMBLE) {
        this.hold = { ...this.hold, fingers, hasMoved: true };
      }
      return;
    }
    const onGround = (finger: Finger) => toGround(camera, finger);
    const { pitch, handle } = this.hold;
    const [from, to] = [onGround(start), onGround(first)];
    if (second && secondStart) {
      this.pitch = pinch(pitch, [from, onGround(secondStart)], [to, onGround(second)]);
    } else if (!handle) {
      this.pitch = shift(pitch, from, to);
    } else {
      this.pitch = handle.kind === 'turn' ? turn(pitch, from, to) : stretch(pitch, handle, from, to);
    }
    this.tell();
  }

  /** Call this when the last finger is lifted. Returns the pitch's new place, or the place of a tap. */
  end(): { moved: Placement | null; tapped: Point | undefined } {
    const [moved, tapped] = [this.pitch, this.hold?.fingers[0]];
    this.hold = null;
    this.pitch = null;
    this.tell();
    return { moved, tapped };
  }

  private tell() {
    for (const listener of this.listeners) {
      listener();
    }
  }
}
