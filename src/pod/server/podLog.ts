import type { Api } from '@/core/api/Api';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { buildApi, type PodLogRequest, PodlogsApi } from '@/core/api/ServerApiClient';
import { logError } from '@/core/log';
import { messageOf } from '@/pod/link/messageOf';
import type { PodRecord } from '@/pod/PodRecord';
import type { RecordedSession } from '@/pod/RecordedSession';

interface PodLog {
  logType: string;
  pod: PodRecord | null | undefined;
  snapshots: readonly RecordedSession[];
  /** A text or an error. */
  message: unknown;
}

/** Resolves to true when the server answered, but did not confirm that it has stored the log. */
const sendAndCheckRefusal = (api: Api, podLogRequest: PodLogRequest) =>
  buildApi(PodlogsApi, api)
    .storePodLog({ podLogRequest })
    .then(
      ({ status }) => status !== 200,
      (error: unknown) => {
        logError(error);
        return failureOf(error).response !== undefined;
      },
    );

/** Sends a log of the communication with a pod to the server. Runs in the background and never rejects. */
export const logPodInformationToServer = async (api: Api, { logType, pod, snapshots, message }: PodLog) => {
  if (!pod) {
    return;
  }
  const request = {
    uuid: pod.uuid,
    // Only the text of an error is sent. Its other fields may hold the request, which contains the session token.
    content: { logType, message: messageOf(message), pod, snapshots },
  };
  // A refused log is sent once more.
  if (await sendAndCheckRefusal(api, request)) {
    sendAndCheckRefusal(api, request);
  }
};
