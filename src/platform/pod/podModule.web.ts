import './podRoom';

export { listenToSnapshotErrors, openPodModule } from '../memory/podModule';
