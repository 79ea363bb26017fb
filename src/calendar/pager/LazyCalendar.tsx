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
import { PageLoader } from './PageLoader';

export interface LazyCalendarHandle {
  /** Turns to the page that contains `timestamp`, without calling `pageChanged`. */
  changeToPage: (timestamp: number, options?: { withoutAnimation?: boolean }) => void;
}

interface LazyCalendarProps {
  ref?: Ref<LazyCalendarHandle>;
  calendarFormat: keyof typeof calendarFormats;
  /** How many pages on each side of the current page are loaded too. */
  directionPreloadAmount?: number;
  initialDate: number;
  /** Loads the days from `fromMs` up to, but not including, `toMs`. */
  loadPage: (playerId: number, fromMs: number, toMs: number) => AppThunk<Promise<boolean>>;
  renderPage: (pageStart: number, load: Load) => ReactNode;
  /** Called when the user has turned the page. */
  pageChanged?: (pageStart: number) => void;
  /** A page is loaded again when a change in one of these subjects affects one of its days. */
  subjects?: readonly Subject[];
  /** True while the user can't see the calendar although its screen is open. It then renders only the current page. */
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
  isHidden,
  style,
  testID,
}: LazyCalendarProps) => {
  const { daysPerPage, pageOf, startOf } = calendarFormats[calendarFormat];
  const endOf = (page: number) => startOf(page) + daysPerPage * MILLIS_IN_DAY;
  const { width } = useScreenSize();
  const dispatch = useAppDispatch();
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const pager = useRef<EndlessPagerHandle>(null);
  const [initialPage] = useState(() => pageOf(initialDate));
  const [loader] = useState(
    () =>
      new PageLoader(
        initialPage,
        directionPreloadAmount,
        async (page) => playerId !== null && dispatch(loadPage(playerId, startOf(page), endOf(page))),
      ),
  );

  const isVisible = use(VisibilityContext);
  useEffect(() => loader.loadAround(initialPage), [loader, initialPage]);
  // Pages that failed to load while the calendar was not visible are loaded again when the user returns to it.
  useEffect(() => {
    if (isVisible) {
      loader.tryAgain();
    }
  }, [loader, isVisible]);
  useAppEvent(REFRESH_LAZY_CALENDARS, () => loader.reload());
  useNetworkChange(() => loader.tryAgain());
  useAppEvent(SERVER_CHANGED, (change) => {
    if (subjects?.includes(change.subject)) {
      loader.reload((page) => affects(change, startOf(page), endOf(page)));
    }
  });

  useImperativeHandle(ref, () => ({
    changeToPage: (timestamp, { withoutAnimation = false } = {}) => {
      // A calendar that is not visible loads only its current page. At midnight, all calendars turn to the new day,
      // which would otherwise cause many requests at once.
      loader.loadAround(pageOf(timestamp), isVisible ? directionPreloadAmount : 0);
      pager.current?.goTo(pageOf(timestamp), !withoutAnimation);
    },
  }));

  return (
    <EndlessPager
      ref={pager}
      width={width}
      initialPage={initialPage}
      renderPage={(page) => (
        <LoadedPage loader={loader} page={page} start={startOf(page)} render={renderPage} />
      )}
      onTurn={(page) => {
        loader.loadAround(page);
        pageChanged?.(startOf(page));
      }}
      isHidden={isHidden}
      style={style}
      testID={testID}
    />
  );
};

interface LoadedPageProps {
  loader: PageLoader;
  page: number;
  start: number;
  render: LazyCalendarProps['renderPage'];
}

const LoadedPage = ({ loader, page, start, render }: LoadedPageProps) => {
  const status = useSyncExternalStore(loader.listen, () => loader.statusOf(page));
  return render(start, { status, tryAgain: () => loader.tryAgain() });
};
