import '@/app/restOfApp';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import fastify from 'fastify';
import { Image, Linking } from 'react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { followLink } from '@/app/deepLinks/configureDeepLinks';
import { ATTENTION_ANSWERED, ATTENTION_WANTED, attentionReducer } from '@/attention/attentionSlice';
import { AppNewsItem } from '@/attention/news/AppNewsItem';
import { AppNewsService } from '@/attention/news/AppNewsService';
import { queueRatingQuestion } from '@/attention/rating/ratingQuestion';
import { checkForSurvey } from '@/attention/survey/surveys';
import { logoutUser } from '@/auth/session/sessionEnd';
import { loginNormalUser } from '@/auth/signIn/signIn';
import {
  GET_AMAZON_REVIEW_LINK,
  SEND_RATING,
  SET_APP_NEWS_DISMISSED,
  SUBMIT_SURVEY,
  TEAMS,
  UPDATE_SPORT,
} from '@/core/api/endpoints';
import { EnvConfig } from '@/core/config/EnvConfig';
import { parseData } from '@/core/data/parseData';
import {
  AppEventBus,
  HOME_SCREEN_MOUNT_EVENT,
  SHOW_DELETE_ACCOUNT_CONFIRMATION,
} from '@/core/events/AppEventBus';
import { navigationRef, router } from '@/core/router/router';
import type { AppStore } from '@/core/store/appStore';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { receivePush } from '@/tabs/home/notifications/receivePush';
import { selectIsTeamShown } from '@/teams/teamsSlice';
import { attentionOf } from '../../../../local-server/Attention';
import { credentialsOf, player } from '../../../../local-server/data/accounts';
import { TENNIS } from '../../../../local-server/data/sports';
import { startObservedServer } from '../../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../../scripts/jest/passTime';
import { AttentionHost } from './AttentionHost';

jest.mock('expo-store-review', () => ({ storeUrl: () => 'https://store.example/app' }));

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: AppStore;

const wait = () => act(() => passTime(500));

beforeEach(async () => {
  useTestClock();
  server = await startObservedServer();
  store = createAppStore();
  render(
    <Provider store={store}>
      <AppRouter />
      <AttentionHost />
    </Provider>,
  );
  await act(async () => {
    await store.dispatch(loginNormalUser(credentialsOf(player)));
  });
  // In this time, the home screen loads and its splash closes.
  await act(() => passTime(4000));
});

afterEach(async () => {
  await act(async () => {
    await store.dispatch(logoutUser());
  });
  jest.restoreAllMocks();
  jest.useRealTimers();
  await server.close();
});

const press = async (text: string) => {
  fireEvent.press(screen.queryByText(text) ?? screen.getByText(text, { includeHiddenElements: true }));
  await wait();
};
const checkForPopUps = async () => {
  await act(async () => {
    await store.dispatch(AppNewsService.checkForAppNews());
    await store.dispatch(checkForSurvey());
    await store.dispatch(queueRatingQuestion());
  });
  await wait();
};
/**
 * Types into a field whose text is being sent. The field must ignore it, since nobody would receive the
 * change.
 */
const typeTooLate = (sent: string) => {
  fireEvent.changeText(screen.getByDisplayValue(sent, { includeHiddenElements: true }), 'Corrected');
  expect(screen.queryByDisplayValue('Corrected', { includeHiddenElements: true })).toBeNull();
};
const hasNoPopUp = () => store.getState().attention.queue.length === 0 && !shownDialog();

it('queues each kind of pop-up once behind the open one, the most important first', () => {
  const kinds = ['news', 'sportChoice', 'rating', 'rating', 'pushPermission', 'news'] as const;
  const queue = kinds
    .map((kind) => ATTENTION_WANTED(kind === 'news' ? { kind, items: [] } : { kind }))
    .reduce(attentionReducer, undefined);
  expect(queue?.queue.map(({ kind }) => kind)).toEqual(['news', 'pushPermission', 'rating', 'sportChoice']);
});

it('shows no pop-up over a screen that another pop-up or a link has opened, until the user leaves it', async () => {
  const attention = attentionOf(server.state);
  attention.showToAllUsers('news');
  attention.showToAllUsers('review');
  act(() => router.reset('nav_tabs'));
  await act(() => passTime(4000));
  await checkForPopUps();
  await press('PLAN NOW');
  expect(router.currentScene()).toBe('schedulerScreen');
  expect(screen.queryByTestId('reviewModal')).toBeNull();
  act(() => router.open('settingsScreen'));
  await wait();
  expect(screen.queryByTestId('reviewModal')).toBeNull();
  act(() => router.popTo('homeScreen'));
  await wait();
  expect(screen.getByTestId('reviewModal')).toBeTruthy();

  // A screen that a link has opened is not covered either.
  await press('NOT NOW');
  act(() => followLink('runvik://tracker'));
  attention.showToAllUsers('review');
  await checkForPopUps();
  expect(screen.queryByTestId('reviewModal')).toBeNull();
  act(() => router.open('homeScreen'));
  await wait();
  expect(screen.getByTestId('reviewModal')).toBeTruthy();

  // An open pop-up stays, but the message about a deleted account waits for nothing.
  act(() => router.open('scheduler'));
  await wait();
  expect(screen.getByTestId('reviewModal')).toBeTruthy();
  act(() => AppEventBus.emit(SHOW_DELETE_ACCOUNT_CONFIRMATION));
  expect(screen.getByTestId('deleteAccountConfirmation')).toBeTruthy();
});

it('shows the screen that a link has opened below the first choice of a sport', async () => {
  act(() => router.reset('nav_tabs'));
  await act(() => passTime(4000));
  act(() => {
    store.dispatch(ATTENTION_WANTED({ kind: 'sportChoice' }));
  });
  await wait();
  act(() => followLink('runvik://tracker'));
  await press('SET AS DEFAULT');
  expect(store.getState().attention.queue).toEqual([]);
  expect(router.currentScene()).toBe('tracker');
});

it('asks for the sport on the home screen, even if the app learns only later that the player is new', async () => {
  act(() => router.reset('nav_tabs'));
  await act(() => passTime(4000));
  act(() => router.open('profile'));
  act(() => store.dispatch(SET_USER_DATA({ isProfileComplete: false, initialDefaultSportSet: false })));
  await wait();
  expect(hasNoPopUp()).toBe(true);
  act(() => router.open('homeScreen'));
  await wait();
  const choose = () => {
    fireEvent.press(screen.getByTestId('setDefaultSportButton'));
    return wait();
  };
  server.answerNext(UPDATE_SPORT({ playerId: player.playerId }), 400);
  fireEvent.press(screen.getByRole('radio', { name: 'Tennis' }));
  await choose();
  answerDialog('OK');
  expect(router.currentScene()).toBe('homeScreen');
  await choose();
  expect(router.currentScene()).toBe('changeSportSuccessScreen');
  expect(store.getState().profile.profileData?.sportID).toBe(TENNIS);
});

it('sends one rating for each feature, the last one with the comment', async () => {
  const feature = (id: number) => ({
    appNewsGroupID: id,
    appNewsContentID: id + 100,
    title: `Feature ${id}`,
  });
  const items = [feature(1), feature(2)].map((item) =>
    parseData(AppNewsItem, { ...item, newsContentType: 1 }),
  );
  act(() =>
    store.dispatch(ATTENTION_WANTED({ kind: 'featureRating', items: items.flatMap((i) => i ?? []) })),
  );
  await press('LIKE');
  screen.getByText('Feature 2');
  await press('DISLIKE');
  server.answerNext(SEND_RATING, 500);
  fireEvent.changeText(screen.getByPlaceholderText('Type your answer here'), 'Too slow');
  await press('FINISH');
  answerDialog('OK');
  fireEvent.press(screen.getByText('FINISH'));
  typeTooLate('Too slow');
  await wait();
  expect(hasNoPopUp()).toBe(true);
  expect(attentionOf(server.state).answers).toEqual([
    { featureRatingValue: 1, appNewsContentID: 101 },
    { featureRatingValue: -1, appNewsContentID: 102, featureRatingDescription: 'Too slow' },
  ]);
});

it('shows each piece of news with its own picture, and no button without a text', async () => {
  const piece = (appNewsGroupID: number, imageUrl: string) =>
    parseData(AppNewsItem, {
      appNewsGroupID,
      imageUrl,
      title: `News ${appNewsGroupID}`,
      dismissButtonTitle: '',
    });
  const items = [piece(1, 'https://a.example/gone'), piece(2, 'https://a.example/there')];
  act(() => store.dispatch(ATTENTION_WANTED({ kind: 'news', items: items.flatMap((item) => item ?? []) })));
  const pictures = () => screen.UNSAFE_queryAllByType(Image).map(({ props }) => props.source.uri);
  fireEvent(
    screen
      .UNSAFE_getAllByType(Image)
      .find(({ props }) => props.source.uri === 'https://a.example/gone') as never,
    'error',
  );
  expect(pictures()).not.toContain('https://a.example/gone');
  fireEvent.press(screen.getAllByText('OK')[0] as never);
  await wait();
  expect(pictures()).toContain('https://a.example/there');
});

it('shows one pop-up after the other, and none of them twice, even if the answer never reached the server', async () => {
  const attention = attentionOf(server.state);
  attention.showToAllUsers('news');
  attention.showToAllUsers('review');
  attention.showToAllUsers('survey');
  act(() => store.dispatch(SET_USER_DATA({ userReviewEnable: true })));
  server.answerNext(SET_APP_NEWS_DISMISSED, 500, 500);
  server.answerNext('survey/skip', 500);
  server.answerNext('review', 500);

  await checkForPopUps();
  await press('LATER');
  // The news came first, and the other pop-ups follow in their usual order.
  answerDialog('Never');
  await wait();
  await press('NOT NOW');
  expect(screen.getByText('Happy with your pod?')).toBeTruthy();
  await press('NOT NOW');
  expect(hasNoPopUp()).toBe(true);

  await checkForPopUps();
  expect(hasNoPopUp()).toBe(true);
  expect(attention.unansweredPopUpsOf(player)).toEqual([]);
  expect(server.requestsTo('review').map(({ method }) => method)).toEqual(['DELETE', 'DELETE']);

  // When the server asks again although it has the answer, it wants a new one.
  attention.popUps.forEach(({ answeredBy }) => {
    answeredBy.clear();
  });
  expect(store.getState().userData.userReviewEnable).toBe(false);
  await checkForPopUps();
  expect(screen.getByText('LATER')).toBeTruthy();
});

it.each([
  [true, ['POST']],
  [false, []],
])('a rating counts only if the store page opens (opens: %s)', async (opens, methods) => {
  const openURL = jest.spyOn(Linking, 'openURL');
  openURL.mockImplementation(() => (opens ? Promise.resolve() : Promise.reject(new Error('No browser'))));
  act(() => store.dispatch(SET_USER_DATA({ userReviewEnable: true })));
  await checkForPopUps();
  answerDialog('Rate Now');
  await wait();
  expect(openURL).toHaveBeenCalledWith('https://store.example/app');
  expect(server.requestsTo('review').map(({ method }) => method)).toEqual(methods);
});

it('keeps the answers to a survey until the server has them, and sends its questions back unchanged', async () => {
  attentionOf(server.state).showToAllUsers('survey');
  server.editAnswers('survey', ({ surveyData = [] }: { surveyData?: object[] }) => ({
    surveyData: surveyData.map((question) => ({ ...question, description: null })),
  }));
  server.answerNext(SUBMIT_SURVEY, 500);
  await checkForPopUps();
  fireEvent.press(screen.getByLabelText('3'));
  fireEvent.press(screen.getByLabelText('7'));
  const text = screen.getByLabelText('Your answer', { includeHiddenElements: true });
  expect(text.props.value).toBe('');
  fireEvent.changeText(text, 'x'.repeat(201));
  await press('FINISH');
  expect(server.requestsTo(SUBMIT_SURVEY)).toHaveLength(0);
  fireEvent.changeText(text, 'More colours');
  await press('FINISH');
  expect(shownDialog()?.title).toBe('Error');
  answerDialog('OK');
  fireEvent.press(screen.getByText('FINISH', { includeHiddenElements: true }));
  typeTooLate('More colours');
  await wait();
  expect(attentionOf(server.state).answers).toMatchObject([
    {
      surveyData: [
        { response: 7, description: null },
        { response: 'More colours', description: null },
      ],
    },
  ]);
  await press('CONTINUE');
  expect(hasNoPopUp()).toBe(true);
});

it('sends an answer only once, even if the user closes the pop-up meanwhile', async () => {
  const attention = attentionOf(server.state);
  attention.showToAllUsers('featureRating');
  attention.showToAllUsers('survey');
  await checkForPopUps();
  await press('LIKE');
  fireEvent.press(screen.getByText('FINISH'));
  await press('NOT NOW');
  fireEvent.press(screen.getByLabelText('3'));
  const text = screen.getByLabelText('Your answer', { includeHiddenElements: true });
  fireEvent.changeText(text, 'More colours');
  fireEvent.press(screen.getByText('FINISH', { includeHiddenElements: true }));
  await press('NOT NOW');
  expect(hasNoPopUp()).toBe(true);
  expect(attention.answers).toHaveLength(2);
});

it('shortens a rating scale that is far too long, and closes a pop-up that cannot be drawn', () => {
  const ask = (title: unknown) => {
    const control = { type: 1 as const, minValue: -5e9, maxValue: 5e9 };
    const questions = [{ questionNum: 1, title: title as string, control }];
    act(() => store.dispatch(ATTENTION_WANTED({ kind: 'survey', questions })));
  };
  ask('How did it feel?');
  expect(screen.getAllByRole('radio')).toHaveLength(101);
  act(() => store.dispatch(ATTENTION_ANSWERED('survey')));
  jest.spyOn(console, 'error').mockImplementation(() => {});
  ask({ text: 'How did it feel?' });
  expect(hasNoPopUp()).toBe(true);
});

it('lets news and pushes open only the scenes that may be opened from outside', async () => {
  AppEventBus.emit(HOME_SCREEN_MOUNT_EVENT);
  const open = async (screenKey: string, props?: object) => {
    const push = { additionalData: { notificationType: 2, screen: screenKey, props } };
    await act(async () => store.dispatch(receivePush(push, true)));
    return router.currentScene();
  };
  const home = router.currentScene();
  for (const closed of [
    'settingsDebugScreen',
    'deleteAccountScreen',
    'loginScreen',
    'nowhere',
    'loadingLightbox',
    'sessionSetupMeta',
    'createSquadSuccessScreen',
    'sessionDetails',
  ]) {
    expect(await open(closed)).toBe(home);
  }
  expect(router.isOccupied()).toBe(false);
  expect(await open('sessionDetails', { sessionId: 'seven', playerId: 3 })).toBe(home);
  expect(await open('sessionDetails', { sessionId: 7 })).toBe('sessionDetailsMetrics');
  const damaged = { sessionId: null, selectedDay: '2026-12-22', category: {}, onBack: 1 };
  await open('sessionCards', { ...damaged, selectedSessionId: '7' });
  expect(navigationRef.getCurrentRoute()).toHaveProperty('params', { selectedSessionId: 7 });
  expect(await open('settingsScreen')).toBe('settingsScreen');
  expect(await open('leaderboards')).toBe('leaderboardsScreen');
  expect(await open('scheduler')).toBe('schedulerScreen');
  store.dispatch(SET_USER_DATA({ isDemo: true }));
  expect(await open('profile')).toBe('profileScreen');
  expect(await open('scheduler')).toBe('profileScreen');
  act(() => router.open('changeSportSuccessScreen', { modSportId: 1 }));
  expect(router.isOccupied()).toBe(true);

  const teamPush = { additionalData: { notificationType: 3 } };
  await act(async () => store.dispatch(receivePush(teamPush, true)));
  expect(router.currentScene()).toBe('profileScreen');
  expect(selectIsTeamShown(store.getState())).toBe(true);
  await wait();
  expect(server.requestsTo(TEAMS).length).toBeGreaterThan(1);
});

it.each([
  ['IE', 'https://shop.example/ie', true],
  ['../x', 'javascript:alert(1)', false],
])(
  'finds the review page for "%s" without sending our headers to the geolocation service, and opens only web pages',
  async (country, link, isOpened) => {
    const seen: unknown[] = [];
    const outside = fastify({ forceCloseConnections: true });
    outside.get('/where', ({ headers }) => {
      seen.push(headers['x-xsrf-token'], headers.appversion);
      return { country };
    });
    jest.replaceProperty(
      EnvConfig,
      'GEOLOCATION_ENDPOINT',
      `${await outside.listen({ port: 0, host: '127.0.0.1' })}/where`,
    );
    const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
    jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
    attentionOf(server.state).reviewPage = link;

    attentionOf(server.state).showToAllUsers('review');
    await checkForPopUps();
    await press('REVIEW US ON AMAZON');
    await wait();
    await outside.close();
    const countryCode = isOpened ? country : 'null';
    expect(server.requestsTo(GET_AMAZON_REVIEW_LINK({ countryCode }))).toHaveLength(1);
    expect(seen).toEqual([undefined, undefined]);
    expect(openURL.mock.calls).toEqual(isOpened ? [[link]] : []);
    if (!isOpened) {
      answerDialog('OK');
    }
    // Without a page to open, the pop-up stays unanswered.
    expect(attentionOf(server.state).unansweredPopUpsOf(player)).toHaveLength(isOpened ? 0 : 1);
  },
);

it('does not show news again that the user answered while its pictures were loading', async () => {
  const attention = attentionOf(server.state);
  attention.showToAllUsers('news');
  attention.showToAllUsers('review');
  const pictureTakes = (ms: number) =>
    jest
      .spyOn(Image, 'prefetch')
      .mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve(true), ms)));
  const check = () => act(() => void store.dispatch(AppNewsService.checkForAppNews()));
  pictureTakes(3000);
  check();
  await act(() => passTime(2000));
  // The player is back on the home screen.
  check();
  await act(() => passTime(1500));
  await press('LATER');
  await press('NOT NOW');
  await act(() => passTime(8000));
  expect(hasNoPopUp()).toBe(true);
});

it('shows news at once when its picture is part of the app', async () => {
  attentionOf(server.state).showToAllUsers('news');
  server.editAnswers('news/', ([news]: object[]) => [{ ...news, imageUrl: 'https://x.example/FAQs.png' }]);
  jest.spyOn(Image, 'prefetch').mockReturnValue(new Promise(() => {}));
  act(() => void store.dispatch(AppNewsService.checkForAppNews()));
  await wait();
  expect(hasNoPopUp()).toBe(false);
});

it('signs the user out and empties the queue when they close the message about a deleted account', async () => {
  attentionOf(server.state).showToAllUsers('news');
  act(() => AppEventBus.emit(SHOW_DELETE_ACCOUNT_CONFIRMATION));
  await checkForPopUps();
  expect(store.getState().attention.queue).toHaveLength(2);
  await press('DONE');
  await wait();
  expect(store.getState().userData.userId).toBeNull();
  expect(hasNoPopUp()).toBe(true);
});
