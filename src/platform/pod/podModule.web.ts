import './podSimulator';

export { hasPodModule, listenToSnapshotErrors, openPodModule } from '@/platform/memory/podModule';
