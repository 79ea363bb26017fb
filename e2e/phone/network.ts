import { request } from 'node:http';

export interface PhoneRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: { string?: string };
  responseType: string;
}

type Report = (event: string, values: readonly unknown[]) => void;

/** The phone's network. What the app sends to the local server goes to the test's own at `origin`. */
export const createNetwork = (localServer: string, origin: string, report: Report) => {
  const open = new Map<number, () => void>();

  const end = (id: number, error: string | null) => {
    if (open.delete(id)) report('didCompleteNetworkResponse', [id, error, false]);
  };

  const send = (id: number, { method, url, headers, data, responseType }: PhoneRequest) => {
    const address = url.replace(localServer, origin);
    const sent = request(address, { method, headers }, (answer) => {
      const pieces: Buffer[] = [];
      report('didReceiveNetworkResponse', [id, answer.statusCode, { ...answer.headers }, url]);
      answer.on('data', (piece: Buffer) => pieces.push(piece));
      answer.on('end', () => {
        const body = Buffer.concat(pieces).toString(responseType === 'base64' ? 'base64' : 'utf8');
        report('didReceiveNetworkData', [id, body]);
        end(id, null);
      });
    });
    open.set(id, () => sent.destroy());
    sent.on('error', ({ message }) => end(id, message));
    sent.end(data?.string);
  };

  return {
    send,
    abort: (id: number) => {
      const close = open.get(id);
      open.delete(id);
      close?.();
    },
    isBusy: () => open.size > 0,
  };
};

export type Network = ReturnType<typeof createNetwork>;
