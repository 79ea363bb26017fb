import type { PhoneMemory } from './startPhone';

/** What a field of a form holds: the app names a file, and the phone reads it. */
interface FormPart {
  fieldName: string;
  uri: string;
  name: string;
}

export interface PhoneRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: { string?: string; formData?: readonly FormPart[] };
  responseType: string;
}

type Report = (event: string, values: readonly unknown[]) => void;

/** The phone's network. What the app sends to the local server goes to the test's own at `origin`. */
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
    for (const { fieldName, uri, name } of formData) {
      form.append(fieldName, new Blob([files.get(uri) ?? '']), name);
    }
    return form;
  };

  const ask = async (id: number, { method, url, headers, data = {}, responseType }: PhoneRequest) => {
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
