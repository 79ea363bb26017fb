import { perServer } from './ServerState';

/** A pod that somebody has registered. */
export interface RegisteredPod {
  uuid: string;
  userId: number;
  bleAddress: string;
  localName: string;
  deviceType: number | null;
  isFlightMode: boolean;
  installedFirmware: string;
  forcePodUpdate: boolean;
  /** The numbers of the sessions that the phone has to upload again. */
  sessionsToForceUpload: number[];
}

export class Pods {
  readonly all: RegisteredPod[] = [];
  /** The logs that phones sent about their pods. */
  readonly logs: unknown[] = [];

  ofUser(userId: number) {
    return this.all.filter((pod) => pod.userId === userId);
  }

  /** The pod with this id, or null if it does not belong to the user. */
  owned(userId: number, uuid: string) {
    return this.all.find((pod) => pod.uuid === uuid && pod.userId === userId) ?? null;
  }

  /** Registers the pod to the user. Returns false if it belongs to somebody else. */
  register(pod: Pick<RegisteredPod, 'uuid' | 'userId' | 'bleAddress' | 'localName' | 'deviceType'>) {
    const known = this.all.find(({ uuid }) => uuid === pod.uuid);
    if (!known) {
      const fresh = {
        isFlightMode: false,
        installedFirmware: '',
        forcePodUpdate: false,
        sessionsToForceUpload: [],
      };
      this.all.push({ ...fresh, ...pod });
    }
    return !known || known.userId === pod.userId;
  }

  remove(pod: RegisteredPod) {
    this.all.splice(this.all.indexOf(pod), 1);
  }
}

export const podsOf = perServer(() => new Pods());
