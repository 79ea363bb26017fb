import type { PhoneMemory } from './startPhone';

/** What a field of a form holds: a text, or a file that the app names and the phone reads. */
type FormPart = { fieldName: string } & ({ string: string } | { uri: string; name: string; type: string });

export interface PhoneRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: { string?: string; formData?: readonly FormPart[] };
  responseType: string;
  /** 0 for no limit. */
  timeoutMs?: number;
}

/** How long the upload of a match takes on a slow network. */
const UPLOAD_MS = 180_000;

/** Whether the part is a pod's file, and not a picture or a text. */
const isRecording = (part: FormPart) => 'type' in part && part.type === 'application/octet-stream';

type SendEvent = (event: string, values: readonly unknown[]) => void;

/** The phone's network. Requests for `localServer` go to the test's own server at `origin`. */
export const createNetwork = (
  localServer: string,
  origin: string,
  { files }: PhoneMemory,
  sendEvent: SendEvent,
) => {
  const openRequests = new Map<number, AbortController>();

  const bodyOf = ({ string, formData }: NonNullable<PhoneRequest['data']>) => {
    if (!formData) return string;
    const form = new FormData();
    for (const part of formData) {
      if ('string' in part) form.append(part.fieldName, part.string);
      else form.append(part.fieldName, new Blob([files.get(part.uri) ?? '']), part.name);
    }
    return form;
  };

  const fetchAnswer = async (
    id: number,
    { method, url, headers, data = {}, responseType, timeoutMs }: PhoneRequest,
  ) => {
    // A slow upload would exceed this timeout, so it fails at once.
    if (timeoutMs && timeoutMs < UPLOAD_MS && data.formData?.some(isRecording)) {
      throw new Error('The upload timed out');
    }
    const body = method === 'GET' ? undefined : bodyOf(data);
    const answer = await fetch(url.replace(localServer, origin), {
      method,
      headers,
      body,
      signal: openRequests.get(id)?.signal,
    });
    sendEvent('didSendNetworkData', [id, 1, 1]);
    sendEvent('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
    const bytes = Buffer.from(await answer.arrayBuffer());
    sendEvent('didReceiveNetworkData', [id, bytes.toString(responseType === 'base64' ? 'base64' : 'utf8')]);
  };

  return {
    send: (id: number, request: PhoneRequest) => {
      const end = (error: string | null) => {
        // An aborted request sends no further events.
        if (openRequests.delete(id)) sendEvent('didCompleteNetworkResponse', [id, error, false]);
      };
      openRequests.set(id, new AbortController());
      fetchAnswer(id, request).then(
        () => end(null),
        (error) => end(String(error)),
      );
    },
    abort: (id: number) => {
      openRequests.get(id)?.abort();
      openRequests.delete(id);
    },
    isBusy: () => openRequests.size > 0,
  };
};

export type Network = ReturnType<typeof createNetwork>;
