import type { Caption } from 'ui-components';
import { webAddress } from '@/common/pictures/webAddress';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';

/** A time such as "00:01:02.500" or "01:02.500". Older files have a comma instead of the point. */
const TIME = /(?:(\d+):)?(\d\d):(\d\d)[.,](\d{3})/g;

const secondsOf = ([, hours = '0', minutes, seconds, millis]: RegExpMatchArray) =>
  Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds) + Number(millis) / 1000;

const toCaption = (block: string): Caption[] => {
  const lines = block.split('\n');
  const timing = lines.findIndex((line) => line.includes('-->'));
  const [from, to] = [...(lines[timing]?.matchAll(TIME) ?? [])].map(secondsOf);
  const text = lines
    .slice(timing + 1)
    .join('\n')
    .replace(/<[^>]*>/g, '')
    .trim();
  return from === undefined || to === undefined || !text ? [] : [{ from, to, text }];
};

/** Reads a video's file of captions: blocks of a time span and a text, with an empty line between them. */
export const parseCaptions = (file: string) =>
  file
    .replaceAll('\r\n', '\n')
    .split(/\n{2,}/)
    .flatMap(toCaption);

/** Resolves to an empty list when the captions can't be loaded. */
export const loadCaptions =
  (uri: string): AppThunk<Promise<readonly Caption[]>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(webAddress(uri) ?? uri, { responseType: 'text' });
      return parseCaptions(String(data));
    } catch (error) {
      logError(error);
      return [];
    }
  };
