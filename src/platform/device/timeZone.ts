/** Resolves to the time zone's name, such as "Europe/Dublin". */
export const getTimeZone = async () => Intl.DateTimeFormat().resolvedOptions().timeZone || 'UTC';
