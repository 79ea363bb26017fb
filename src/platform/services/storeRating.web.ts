export const canRateInStore = () => true;

/** No store sells the browser's version. It counts as rated, so that the user is not asked for ever. */
export const rateInStore = async () => true;

export const requestInAppReview = async () => false;
