import {
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { REFRESH_LAZY_CALENDARS } from '@/calendar/calendarEvents';
import type { Load } from '@/common/loading/useLoad';
import { EndlessPager, type EndlessPagerHandle } from '@/common/paging/EndlessPager';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { affects, type Subject } from '@/core/api/changes/change';
import { useNetworkChange } from '@/core/connectivity/useNetworkChange';
import { SERVER_CHANGED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { MILLIS_IN_DAY } from '@/core/time/time';
import { useScreenSize } from '@/platform/screen/screenSize';
import { calendarFormats } from './calendarFormats';
import { PageLoader } from './PageLoads';

export interface LazyCalendarHandle {
  /** Shows the page that contains `timestamp`, without calling `pageChanged`. */
  changeToPage: (timestamp: number, withoutAnimation?: boolean) => void;
}

interface LazyCalendarProps {
  ref?: Ref<LazyCalendarHandle>;
  calendarFormat: keyof typeof calendarFormats;
  /** How many pages on each side of the current page are loaded too. */
  directionPreloadAmount?: number;
  initialDate: number;
  /** Loads the days between two times. */
  loadPage: (playerId: number, fromMs: number, toMs: number) => AppThunk<Promise<boolean>>;
  renderPage: (pageStart: number, load: Load) => ReactNode;
  /** Called when the user has turned the page. */
  pageChanged?: (pageStart: number) => void;
  /** A page is loaded again when a change in one of these subjects affects one of its days. */
  subjects?: readonly Subject[];
  isHidden?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An endless calendar of days, weeks or months, which loads its pages as they are needed. */
export const LazyCalendar = ({
  ref,
  calendarFormat,
  directionPreloadAmount = 1,
  initialDate,
  loadPage,
  renderPage,
  pageChanged,
  subjects,
  isHidden: isOutOfReach,
  style,
  testID,
}: LazyCalendarProps) => {
  const { daysPerPage, pageOf, startOf } = calendarFormats[calendarFormat];
  const endOf = (page: number) => startOf(page) + daysPerPage * MILLIS_IN_DAY;
  const { width } = useScreenSize();
  const dispatch = useAppDispatch();
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const pager = useRef<EndlessPagerHandle>(null);
  const [first] = useState(() => pageOf(initialDate));
  const [loads] = useState(
    () =>
      new PageLoader(
        first,
        directionPreloadAmount,
        async (page) => playerId !== null && dispatch(loadPage(playerId, startOf(page), endOf(page))),
      ),
  );

  const isSeen = use(VisibilityContext);
  useEffect(() => loads.show(first), [loads, first]);
  // Pages that failed to load behind another screen are loaded again when the user returns to the calendar.
  useEffect(() => {
    if (isSeen) {
      loads.tryAgain();
    }
  }, [loads, isSeen]);
  useAppEvent(REFRESH_LAZY_CALENDARS, () => loads.reload());
  useNetworkChange(() => loads.tryAgain());
  useAppEvent(SERVER_CHANGED, (change) => {
    if (subjects?.includes(change.subject)) {
      loads.reload((page) => affects(change, startOf(page), endOf(page)));
    }
  });

  useImperativeHandle(ref, () => ({
    changeToPage: (timestamp, withoutAnimation = false) => {
      // Behind another screen, a calendar loads only its current page, since at midnight all calendars turn at
      // once.
      loads.show(pageOf(timestamp), isSeen ? directionPreloadAmount : 0);
      pager.current?.goTo(pageOf(timestamp), !withoutAnimation);
    },
  }));

  return (
    <EndlessPager
      ref={pager}
      width={width}
      initialPage={first}
      renderPage={(page) => (
        <LoadedPage loads={loads} page={page} start={startOf(page)} render={renderPage} />
      )}
      onTurn={(page) => {
        loads.show(page);
        pageChanged?.(startOf(page));
      }}
      isHidden={isOutOfReach}
      style={style}
      testID={testID}
    />
  );
};

interface LoadedPageProps {
  loads: PageLoader;
  page: number;
  start: number;
  render: LazyCalendarProps['renderPage'];
}

const LoadedPage = ({ loads, page, start, render }: LoadedPageProps) => {
  const status = useSyncExternalStore(loads.listen, () => loads.statusOf(page));
  return render(start, { status, tryAgain: () => loads.tryAgain() });
};
