import type { RootState } from '@/app/rootReducer';
import { AppNewsService } from '@/attention/news/AppNewsService';
import { RenderBatchQueue } from '@/calendar/loading/RenderBatchQueue';
import { parseData } from '@/core/data/parseData';
import { isRecord } from '@/core/isRecord';
import { type Destination, mayOpen } from '@/core/router/Destination';
import { routeToScreenIfLoggedIn } from '@/core/router/routeToScreenIfLoggedIn';
import type { AppThunk } from '@/core/store/AppThunk';
import { appStore } from '@/core/store/appStore';
import { teamChangedRefreshAllData } from '@/teams/teamChanged';
import { showTeamPage } from '@/teams/teamProfile/showTeamPage';
import type { AppNotification } from './AppNotification';
import { PushedProps } from './PushedProps';

/** The types of push notifications. */
const NotificationTypes = { APP_NEWS: 1, OPEN_SCREEN: 2, REFRESH_TEAM_DATA: 3 } as const;

type AdditionalData = NonNullable<AppNotification['additionalData']>;

const checkForNews = (): AppThunk => (dispatch) => {
  dispatch(AppNewsService.checkForAppNews());
};

const destinationOf = ({ screen, props }: AdditionalData): Destination => ({
  scene: String(screen),
  props: isRecord(props) ? parseData(PushedProps, props) : undefined,
});

const openScreen =
  (data: AdditionalData): AppThunk =>
  () =>
    routeToScreenIfLoggedIn(destinationOf(data));

/** When several players change teams, a push comes for each. All within this time cause one refresh. */
const TEAM_CHANGES_MS = 10_000;
/** Serves only to wait for further pushes. The refresh needs nothing from them, so the queue's items are empty. */
const teamChanges = new RenderBatchQueue<null>(TEAM_CHANGES_MS);

const refreshTeamData =
  (): AppThunk =>
  (dispatch, _getState, { api }) => {
    const emptyItem = null;
    teamChanges.push(api.signal, emptyItem, () => dispatch(teamChangedRefreshAllData()));
  };

const showTeam = (): AppThunk => () => {
  routeToScreenIfLoggedIn({
    scene: 'profileScreen',
    // `appStore`, because the thunk's own `dispatch` may do nothing by now: if the push has started the app,
    // the thunk began before the sign-in.
    onSuccess: () => {
      appStore.dispatch(showTeamPage());
      appStore.dispatch(teamChangedRefreshAllData());
    },
  });
};

interface Handlers {
  /** The push arrived while the app was open. */
  received?: (data: AdditionalData) => AppThunk;
  /** The user tapped the notification, in the system's list or in the app's own. */
  opened?: (data: AdditionalData) => AppThunk;
}

/** Handlers by type. A push may carry anything as its type. */
const notificationHandlers = new Map<unknown, Handlers>([
  [NotificationTypes.APP_NEWS, { received: checkForNews, opened: checkForNews }],
  [NotificationTypes.OPEN_SCREEN, { opened: openScreen }],
  [NotificationTypes.REFRESH_TEAM_DATA, { received: refreshTeamData, opened: showTeam }],
]);

/** Whether a tap on the notification does anything, for this user. */
export const hasDestination = (data: AppNotification['additionalData'], state: RootState) =>
  data?.notificationType === NotificationTypes.OPEN_SCREEN
    ? mayOpen(destinationOf(data), state)
    : notificationHandlers.get(data?.notificationType)?.opened !== undefined;

/** Runs the action of a notification's type, if it has one. */
export const callNotificationHandler =
  (data: AppNotification['additionalData'], event: keyof Handlers): AppThunk =>
  (dispatch) => {
    const handler = notificationHandlers.get(data?.notificationType)?.[event];
    if (data && handler) {
      dispatch(handler(data));
    }
  };
