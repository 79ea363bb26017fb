import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import { podNote } from '@/pod/podNote';

/*
 * A pod whose firmware update (flash) was interrupted may not answer until it is flashed again. The phone keeps a
 * note of that, so that the app still knows it after a restart.
 */

const note = podNote('brokenFlash', v.boolean(), false);

export const noteFlashStarted = (api: Api, uuid: string) => note.write(api, uuid, true).catch(logError);

/** Call it once the pod has reported its firmware version, which proves that it works. */
export const clearFlashNote = (api: Api, uuid: string) => note.remove(api, uuid).catch(logError);

export const isFlashBroken = (api: Api, uuid: string) => note.read(api, uuid);
