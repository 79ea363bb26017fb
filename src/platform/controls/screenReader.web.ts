export const fieldErrorProps = (error: string | undefined, errorId?: string) => ({
  'aria-invalid': error !== undefined,
  'aria-describedby': error && errorId,
});

/** A browser announces what changes in a live region. */
export const useAnnouncement = () => undefined;
