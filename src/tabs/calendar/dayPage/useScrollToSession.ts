import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { RESET_CALENDAR_SELECT_SESSION } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';

/** Scrolls once to each selected session's card, as soon as the card's position is known. */
export const useScrollToSession = (selectedSessionId: number | undefined) => {
  const list = useRef<ScrollView>(null);
  const offsets = useRef(new Map<number, number>());
  const scrolledTo = useRef<number>(undefined);

  const scroll = () => {
    const offset = selectedSessionId === undefined ? undefined : offsets.current.get(selectedSessionId);
    if (offset !== undefined && scrolledTo.current !== selectedSessionId) {
      scrolledTo.current = selectedSessionId;
      list.current?.scrollTo({ y: offset });
    }
  };

  useEffect(scroll);
  useAppEvent(RESET_CALENDAR_SELECT_SESSION, () => {
    scrolledTo.current = undefined;
    scroll();
  });

  return {
    list,
    layoutHandlerOf: (sessionId: number) => (event: LayoutChangeEvent) => {
      offsets.current.set(sessionId, event.nativeEvent.layout.y);
      scroll();
    },
  };
};
