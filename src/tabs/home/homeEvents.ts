/** On the event bus: the home screen was left. */
export const HOME_EXIT = 'HOME_EXIT';
