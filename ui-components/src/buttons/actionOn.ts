/** A button's name for those who hear several of its kind on one screen, such as "Share: Distance". */
export const actionOn = (action: string, what?: string) => [action, what].filter(Boolean).join(': ');
