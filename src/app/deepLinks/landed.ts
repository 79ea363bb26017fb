let finishLanding: () => void;

/** Fulfilled once the start has put up the scenes that the user then sees. */
export const landed = new Promise<void>((resolve) => {
  finishLanding = resolve;
});

export const markLanded = () => finishLanding();
