/** The simulated pods that the user of a browser can choose. */
export const podChoices = ['none', 'runvik', 'strivon', 'newer'] as const;
export type PodChoice = (typeof podChoices)[number];

/** Where the pod lies: it charges, waits or records there. */
export const podPlaces = ['dock', 'bag', 'vest'] as const;
export type PodPlace = (typeof podPlaces)[number];
