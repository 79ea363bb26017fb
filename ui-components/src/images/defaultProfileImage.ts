import defaultProfileImage from './componentProfileAvaterEmpty.png';

export { defaultProfileImage };
