import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';
import '@/platform/controls/keepTouchesOfRemovedViews';

/** How far a finger has moved since it touched the screen, in points, and how long that took, in milliseconds. */
export interface Travel {
  dx: number;
  dy: number;
  ms: number;
}

const AT_REST: Travel = { dx: 0, dy: 0, ms: 0 };

/** Follows the finger that started a drag, and ignores all other fingers on the view. */
export class DragFinger {
  travel = AT_REST;
  private starts: readonly NativeTouchEvent[] = [];
  private dragging: NativeTouchEvent | undefined;

  /** Call this when a finger touches the view. */
  touch({ nativeEvent: { touches, changedTouches } }: GestureResponderEvent) {
    const isNew = ({ identifier }: NativeTouchEvent) =>
      changedTouches.some((touch) => touch.identifier === identifier);
    const isDown = ({ identifier }: NativeTouchEvent) =>
      touches.some((touch) => touch.identifier === identifier);
    this.starts = [...this.starts.filter((start) => isDown(start) && !isNew(start)), ...changedTouches];
    this.dragging = undefined;
    this.travel = AT_REST;
  }

  /** Returns true if one of the fingers has started to drag. From then on, only that finger is followed. */
  detectDrag(event: GestureResponderEvent, isDrag: (travel: Travel) => boolean) {
    this.dragging = this.starts.find((start) => {
      const travel = travelOf(start, event);
      return travel !== undefined && isDrag(travel);
    });
    return this.dragging !== undefined;
  }

  /** Returns how far the dragging finger has moved. Events of other fingers change nothing. */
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
