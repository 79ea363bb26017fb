import { sceneTree } from '@/app/sceneTree';
import { mayOpenFromOutside } from '@/core/router/fromOutside';
import { deepLinkRoutes, matchLink } from './deepLinkRoutes';

it.each([
  ['runvik://home', 'homeScreen', {}],
  ['runvik://calendar/?from=mail#top', 'sessionCards', {}],
  ['runvik://clubhouse/article/a%20b', 'contentHubArticle', { encodedUrlId: 'a b' }],
  ['runvik://teaminvite/abc', 'teamInviteScreen', { inviteToken: 'abc' }],
  ['runvik://sso/key', 'magicSigninErrorScreen', { ssoKey: 'key' }],
  [
    'runvik://sso/key/https%3A%2F%2Feu.runvik.example%2Fapp',
    'magicSigninErrorScreen',
    { ssoKey: 'key', regionApiUrl: 'https://eu.runvik.example/app' },
  ],
])('%s opens %s', (link, scene, segments) => {
  const match = matchLink(link);
  expect(match?.route.scene).toBe(scene);
  expect(match?.segments).toMatchObject(segments);
});

it.each([
  'https://runvik.example/home',
  'runvik://',
  'runvik://nowhere',
  'runvik://home/more',
  'runvik://teaminvite',
  'runvik://clubhouse/article/%E0%A4%A',
  'runvik://clubhouse/../settings',
])('%s opens nothing', (link) => {
  expect(matchLink(link)).toBeNull();
});

it('lets links open only scenes that may be opened from outside, except for the sign-in', () => {
  const player = { isDemo: false, isSubAccount: false, isSoccer: true, isEnglish: true };
  const closed = deepLinkRoutes.filter(
    ({ scene, openMode }) => openMode !== 'signIn' && !mayOpenFromOutside(sceneTree, scene, player),
  );
  expect(closed).toEqual([]);
});
