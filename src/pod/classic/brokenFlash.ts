import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import { podNote } from '@/pod/podNote';

/*
 * A pod whose flash broke off may answer nothing any more, and only another flash can mend it. The app may have been
 * started anew since.
 */

const note = podNote('brokenFlash', v.boolean(), false);

export const noteFlash = (api: Api, uuid: string) => note.write(api, uuid, true).catch(logError);

/** Call it once the pod has told its firmware. */
export const forgetFlash = (api: Api, uuid: string) => note.remove(api, uuid).catch(logError);

export const isFlashBroken = (api: Api, uuid: string) => note.read(api, uuid);
