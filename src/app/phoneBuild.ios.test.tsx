import { Linking } from 'react-native';
import { availableLocale } from '@/i18n/availableLocale';
import permissionTexts from '@/i18n/permissionTexts.json';
import { openEmailApp } from '@/platform/links/emailApp';
import { readPhoneBuild } from '../../scripts/jest/phoneBuild';
import { isOwnLink } from './deepLinks/deepLinkRoutes';

const { infoPlist } = readPhoneBuild();

// iOS closes an app that asks for a permission without such a text.
test.each([
  ['finding a pod', 'NSBluetoothAlwaysUsageDescription'],
  ['taking a picture', 'NSCameraUsageDescription'],
  ['choosing a picture', 'NSPhotoLibraryUsageDescription'],
  ['saving a shared picture', 'NSPhotoLibraryAddUsageDescription'],
])('the permission for %s has an explanation', (_what, key) => {
  expect(infoPlist[key]).toMatch(/\w+ \w+/);
});

test('every permission is explained in every language of the app', () => {
  const questions = Object.keys(infoPlist).filter((key) => key.endsWith('UsageDescription'));
  for (const { localeISO } of availableLocale) {
    expect(Object.keys(permissionTexts[localeISO]).sort()).toEqual(questions.sort());
  }
});

test("an iPhone lets the app look for mail apps, and opens the app's own links in the app", async () => {
  const asked = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  await openEmailApp({ title: '', message: '', cancelLabel: '' });
  const schemes = asked.mock.calls.map(([url]) => url.split(':', 1)[0]);
  expect(schemes).toContain('message');
  expect(infoPlist.LSApplicationQueriesSchemes).toEqual(expect.arrayContaining([...schemes, 'mailto']));

  const own = infoPlist.CFBundleURLTypes?.flatMap((type) => type.CFBundleURLSchemes);
  expect(own?.some((scheme) => isOwnLink(`${scheme}://calendar`))).toBe(true);
});

test("the iPhone's settings offer the app's languages", () => {
  expect(infoPlist.CFBundleLocalizations).toEqual(availableLocale.map(({ localeISO }) => localeISO));
});
