import { createAppStore } from '@/app/createAppStore';
import { sleep } from '@/core/time/waiting';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { piecesOfFile, rawFile } from '@/platform/memory/rawFile';
import { newerPod, recordedBytes } from '@/platform/pod/simulator/SimulatedNewerPods';
import { downloadK5Session } from './download';

const CALIBRATION =
  '$DAcc+0=2066,$DAcc+1=-2066,$DAcc+2=2066,$DAcc-0=-2066,$DAcc-1=2066,$DAcc-2=-2066,$DGyrZ0=0,$DGyrG0=0.061,' +
  '$DGyrZ1=0,$DGyrG1=0.061,$DGyrZ2=0,$DGyrG2=0.061,$DMag+0=0,$DMag+1=0,$DMag+2=0,$DMag-0=0,$DMag-1=0,$DMag-2=0,';

const START = 1_778_349_600;
const CLOCK = new Date(START * 1000).toTimeString().slice(0, 8);

const block = (record: string) => Buffer.from(record.padEnd(1024, '\0'), 'latin1');

const sessionOf = (duration: number) => ({ index: 7, createTime: START, duration, startTime: 0 });

const download = async (duration: number) => {
  const session = sessionOf(duration);
  const pod = newerPod({ sessions: [session], isInDownloadMode: true });
  orbaniApi.pods = [pod];
  const percentages: number[] = [];
  const answer = await createAppStore().dispatch(
    downloadK5Session({
      deviceInfo: { firmware: '3.12', family: 'Orbani K5', name: 'ORB-73142', deviceId: pod.id },
      session,
      progressCallback: (percent) => percentages.push(percent),
    }),
  );
  const file = 'filePath' in answer ? Buffer.concat(piecesOfFile(answer.filePath) ?? []) : null;
  return { session, answer, percentages, file };
};

afterEach(() => {
  jest.restoreAllMocks();
  orbaniApi.transferFault = null;
});

test.each([
  { about: 'a length between two blocks', duration: 301 },
  { about: 'whole blocks', duration: 1024 },
])('the file holds the session byte for byte when the phone writes slowly: $about', async ({ duration }) => {
  const append = rawFile.append;
  let pause = 20;
  jest.spyOn(rawFile, 'append').mockImplementation(async (path, bytes) => {
    pause = Math.max(pause - 3, 0);
    await sleep(pause);
    return append(path, bytes);
  });

  const { session, answer, percentages, file } = await download(duration);

  const data = Buffer.from(recordedBytes(session));
  const device = `$Time:${START},$Source=HalvornOneApp,$Version=2.1.11D,$Firmware:3.12,$DeviceID:`;
  const expected = Buffer.concat([
    block(`$Start:${CLOCK},${device}73142,$Family:Orbani K5,$DownloadDevice="Bluetooth",${CALIBRATION}`),
    data,
    Buffer.alloc((1024 - (data.length % 1024)) % 1024),
    block(
      `$Stop:${CLOCK},${device}3142,$Family:Orbani K5,$DownloadDevice="Bluetooth",$DownloadErrorCount=0,${CALIBRATION}`,
    ),
  ]);
  expect(answer).toEqual({ filePath: `file:///documents/${START}_${duration}.raw` });
  expect(file?.equals(expected)).toBe(true);
  expect(percentages.at(-1)).toBe(99);
  expect(percentages).toEqual([...percentages].sort((a, b) => a - b));
});

test('a transfer that lacks its last chunk is an error, however many came before', async () => {
  orbaniApi.transferFault = 'lastChunkMissing';
  const { answer, percentages } = await download(5400);

  expect(percentages.at(-1)).toBe(99);
  expect(answer).toEqual({ error: 'Download Error' });
});

test('a first chunk that claims to be the whole session is an error', async () => {
  jest.spyOn(orbaniApi, 'downloadSession').mockImplementation(async (_id, _index, onChunk) => {
    onChunk(Array(299).fill(7), 0, 1);
  });
  expect((await download(300)).answer).toEqual({ error: 'Download Error' });
});

test('an interrupted transfer reports its cause', async () => {
  orbaniApi.transferFault = 'interrupted';
  const { answer } = await download(600);

  expect(answer).toMatchObject({
    error: expect.stringMatching(/^Download Error: Device not connected TimeSpent: 0/),
  });
});
