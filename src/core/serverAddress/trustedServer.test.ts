import { URL as PhoneUrl } from 'whatwg-url-minimum';
import { EnvConfig } from '@/core/config/EnvConfig';
import { trustedServer } from './trustedServer';

beforeEach(() => {
  jest.spyOn(globalThis, 'URL', 'get').mockReturnValue(PhoneUrl as typeof URL);
  jest.replaceProperty(EnvConfig, 'TRUSTED_SERVER_HOSTS', ['.runvik.example', 'runvik.co.uk']);
});

afterEach(() => jest.restoreAllMocks());

it.each([
  ['http://127.0.0.1:9/other/', 'http://127.0.0.1:9/other'],
  ['https://eu.runvik.example/app', 'https://eu.runvik.example/app'],
  ['https://runvik.co.uk', 'https://runvik.co.uk'],
  // Some parsers treat the text before the at sign as a user name.
  ['https://api.runvik.example\\@evil.example', 'https://api.runvik.example/@evil.example'],
  ['https://api.runvik.example@evil.example/', null],
  ['https://evil.example／.runvik.example', null],
  ['https://user@eu.runvik.example/', null],
  ['http://eu.runvik.example/app', null],
  ['https://runvik.example', null],
  ['https://evil-runvik.example', null],
  ['https://evil.co.uk', null],
  ['https://eu.runvik.co.uk', null],
  ['https://127.0.0.1/', null],
  ['http://127.0.0.1:10/', null],
  ['eu.runvik.example/app', null],
  ['javascript:alert(1)', null],
  ['/api', null],
  [null, null],
])('%s', (address, server) => {
  expect(trustedServer(address)).toBe(server);
});
