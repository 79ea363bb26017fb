import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';
import '@/platform/controls/removedTouches';

/** How far a finger has come since it touched the screen, in points and milliseconds. */
export interface Travel {
  dx: number;
  dy: number;
  ms: number;
}

const AT_REST: Travel = { dx: 0, dy: 0, ms: 0 };

/** Follows the finger that began a drag. Others may rest on the view before, or touch it meanwhile. */
export class DragFinger {
  travel = AT_REST;
  private starts: readonly NativeTouchEvent[] = [];
  private dragging: NativeTouchEvent | undefined;

  /** To be called when a finger touches the view. */
  touch({ nativeEvent: { touches, changedTouches } }: GestureResponderEvent) {
    const isNew = ({ identifier }: NativeTouchEvent) =>
      changedTouches.some((touch) => touch.identifier === identifier);
    const isDown = ({ identifier }: NativeTouchEvent) =>
      touches.some((touch) => touch.identifier === identifier);
    this.starts = [...this.starts.filter((start) => isDown(start) && !isNew(start)), ...changedTouches];
    this.dragging = undefined;
    this.travel = AT_REST;
  }

  /** Whether one of the fingers has begun to drag. From then on, only that finger is followed. */
  detectDrag(event: GestureResponderEvent, isDrag: (travel: Travel) => boolean) {
    this.dragging = this.starts.find((start) => {
      const travel = travelOf(start, event);
      return travel !== undefined && isDrag(travel);
    });
    return this.dragging !== undefined;
  }

  /** How far the dragging finger has come. Events of other fingers change nothing. */
  follow(event: GestureResponderEvent) {
    this.travel = (this.dragging && travelOf(this.dragging, event)) ?? this.travel;
    return this.travel;
  }
}

const travelOf = (start: NativeTouchEvent, { nativeEvent }: GestureResponderEvent): Travel | undefined => {
  const now = [...nativeEvent.changedTouches, ...nativeEvent.touches].find(
    ({ identifier }) => identifier === start.identifier,
  );
  return (
    now && {
      dx: now.pageX - start.pageX,
      dy: now.pageY - start.pageY,
      ms: Math.max(1, now.timestamp - start.timestamp),
    }
  );
};
