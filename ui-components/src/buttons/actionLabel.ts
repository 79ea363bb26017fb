/** The screen reader's label for a button that occurs several times on a screen, such as "Share: Distance". */
export const actionLabel = (action: string, what?: string) => [action, what].filter(Boolean).join(': ');
