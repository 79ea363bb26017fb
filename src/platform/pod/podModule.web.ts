import '@/platform/pod/simulator/podSimulator';

export { hasPodModule, listenToSnapshotErrors, openPodModule } from '@/platform/memory/podModule';
