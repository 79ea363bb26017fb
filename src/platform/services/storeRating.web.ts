export const canRateInStore = () => true;

/** The browser's version is in no store. It counts as rated, so that the user is not asked again and again. */
export const rateInStore = async () => true;

export const requestInAppReview = async () => false;
