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

type Report = (event: string, values: readonly unknown[]) => void;

/** The phone's network. Requests for `localServer` go to the test's own server at `origin`. */
export const createNetwork = (
  localServer: string,
  origin: string,
  { files }: PhoneMemory,
  report: Report,
) => {
  const open = new Map<number, AbortController>();

  const bodyOf = ({ string, formData }: NonNullable<PhoneRequest['data']>) => {
    if (!formData) return string;
    const form = new FormData();
    for (const part of formData) {
      if ('string' in part) form.append(part.fieldName, part.string);
      else form.append(part.fieldName, new Blob([files.get(part.uri) ?? '']), part.name);
    }
    return form;
  };

  const ask = async (
    id: number,
    { method, url, headers, data = {}, responseType, timeoutMs }: PhoneRequest,
  ) => {
    if (timeoutMs && timeoutMs < UPLOAD_MS && data.formData?.some(isRecording)) {
      throw new Error('The upload was given up');
    }
    const body = method === 'GET' ? undefined : bodyOf(data);
    const answer = await fetch(url.replace(localServer, origin), {
      method,
      headers,
      body,
      signal: open.get(id)?.signal,
    });
    report('didSendNetworkData', [id, 1, 1]);
    report('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
    const bytes = Buffer.from(await answer.arrayBuffer());
    report('didReceiveNetworkData', [id, bytes.toString(responseType === 'base64' ? 'base64' : 'utf8')]);
  };

  return {
    send: (id: number, request: PhoneRequest) => {
      const end = (error: string | null) =>
        open.delete(id) && report('didCompleteNetworkResponse', [id, error, false]);
      open.set(id, new AbortController());
      ask(id, request).then(
        () => end(null),
        (error) => end(String(error)),
      );
    },
    abort: (id: number) => {
      open.get(id)?.abort();
      open.delete(id);
    },
    isBusy: () => open.size > 0,
  };
};

export type Network = ReturnType<typeof createNetwork>;
