import { isDeepStrictEqual } from 'node:util';
import { type Profile, profileOf } from '../Profiles';
import { perServer, type ServerState } from '../ServerState';
import { type SyncedSession, syncedSessionsOf } from '../SyncedSessions';
import { hasSeason } from './athletes';
import { DAY_MS, wallClock } from './clock';
import { extentOf, type Placement } from './recording/placement';
import { recordingOf, type Session, type SetUp } from './Session';
import { GROUNDS, HOME_PITCH, likelySetUp, playerOfSeason, seasonOf } from './season';

/** Far enough back to compare this year with the last one. */
const SEASON_DAYS = 730;

const BYTES_PER_MINUTE = 35_000;
const BYTES_PER_MINUTE_OF_NEWER_PODS = 36_660;
const MAX_TRAINING_MINUTES = 85;

/** Newer pods number their sessions by their start. */
const isOfNewerPod = ({ sessionNumber, startedAt }: SyncedSession) => sessionNumber * 1000 === startedAt;

/** Makes up the recording of a simulated pod's session. Its length follows from the size of the pod's file. */
const sessionOfUpload = (
  playerId: number,
  { subPositionID = 0, sportID }: Partial<Profile>,
  synced: SyncedSession,
): Session => {
  const size = isOfNewerPod(synced) ? BYTES_PER_MINUTE_OF_NEWER_PODS : BYTES_PER_MINUTE;
  const minutes = Math.max(1, Math.round(synced.size / size));
  const recorded = {
    playerId,
    occasion: minutes > MAX_TRAINING_MINUTES ? ('match' as const) : ('training' as const),
    startedAt: wallClock(synced.startedAt),
    minutes,
  };
  const { sessionId } = synced;
  const setUp = likelySetUp(recorded, { subPositionId: subPositionID, sportId: sportID });
  return { ...recorded, sessionId, ground: HOME_PITCH, setUp, isSetUp: false };
};

/**
 * All sessions and pitches: those of the made-up season, those from pods, and what players have entered about them.
 */
export class Sessions {
  /** By session id: the sessions that were set up since the server started, and all uploads. */
  private readonly stored = new Map<number, Session>();
  private readonly deleted = new Set<number>();
  private readonly pitches = new Map(Object.entries(GROUNDS).map(([id, pitch]) => [Number(id), pitch]));

  constructor(private readonly state: ServerState) {}

  /** The player's sessions, oldest first. */
  ofPlayer(playerId: number) {
    const now = wallClock();
    const season = hasSeason(playerId) ? seasonOf(playerId, now - SEASON_DAYS * DAY_MS, now) : [];
    return [...season, ...this.uploadsOf(playerId)]
      .filter(({ sessionId }) => !this.deleted.has(sessionId))
      .map((session) => this.stored.get(session.sessionId) ?? session)
      .sort((a, b) => a.startedAt - b.startedAt);
  }

  /** The sessions that the player has set up. */
  setUpBy(playerId: number) {
    return this.ofPlayer(playerId).filter(({ isSetUp }) => isSetUp);
  }

  find(sessionId: number) {
    const upload = syncedSessionsOf(this.state).all.find((synced) => synced.sessionId === sessionId);
    const owner = upload && this.state.accountOfUser(upload.userId);
    const playerId = owner?.playerId ?? playerOfSeason(sessionId);
    return this.ofPlayer(playerId).find((session) => session.sessionId === sessionId);
  }

  setUp(session: Session, setUp: SetUp) {
    this.stored.set(session.sessionId, { ...session, setUp, isSetUp: true });
  }

  delete({ sessionId }: Session) {
    this.stored.delete(sessionId);
    const synced = syncedSessionsOf(this.state).all.find((upload) => upload.sessionId === sessionId);
    if (synced) {
      // The session appears again if the pod uploads it once more.
      synced.isDeleted = true;
    } else {
      this.deleted.add(sessionId);
    }
  }

  pitch(pitchId: number) {
    return this.pitches.get(pitchId);
  }

  /** Several sessions may share a pitch, so a pitch that was moved gets a new id. */
  savePitch(pitchId: number, pitch: Placement) {
    const known = this.pitches.get(pitchId);
    if (known && isDeepStrictEqual(known, pitch)) {
      return pitchId;
    }
    const newId = Math.max(...this.pitches.keys()) + 1;
    this.pitches.set(newId, pitch);
    return newId;
  }

  /** The pitch as the player has placed it, or until then the area of the whole recording. */
  pitchOf(session: Session) {
    return this.pitches.get(session.setUp.pitchId) ?? extentOf(recordingOf(session).track);
  }

  private uploadsOf(playerId: number) {
    const account = this.state.accountOfPlayer(playerId);
    const profile = account ? profileOf(this.state, account) : {};
    return syncedSessionsOf(this.state)
      .ofUser(account?.userId ?? 0)
      .map((synced) => {
        const session = this.stored.get(synced.sessionId) ?? sessionOfUpload(playerId, profile, synced);
        this.stored.set(synced.sessionId, session);
        return session;
      });
  }
}

export const sessionsOf = perServer((state) => new Sessions(state));
