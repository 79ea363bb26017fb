/** The pods that the user of a browser can have beside him. */
export const podsForRoom = ['none', 'runvik', 'strivon', 'newer'] as const;
export type PodForRoom = (typeof podsForRoom)[number];

/** Where the pod lies: it charges, waits or records there. */
export const podPlaces = ['dock', 'bag', 'vest'] as const;
export type PodPlace = (typeof podPlaces)[number];
