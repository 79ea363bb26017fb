import './podRoom';

export { hasPodModule, listenToSnapshotErrors, openPodModule } from '../memory/podModule';
