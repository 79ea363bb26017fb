/** The simulated pods that the user of a browser can choose. */
export const podChoices = ['none', 'runvik', 'strivon', 'newer'] as const;
export type PodChoice = (typeof podChoices)[number];

/** Where the pod is. It charges in the dock, waits in the bag and records in the vest. */
export const podPlaces = ['dock', 'bag', 'vest'] as const;
export type PodPlace = (typeof podPlaces)[number];
