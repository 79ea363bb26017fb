/*
 * The places where something worth knowing happens. Nothing is written anywhere: messages may hold names,
 * addresses or tokens.
 */
export const logDebugInfo = (_message: unknown) => {};
export const logDebugInfoWithObject = (_message: unknown, _object: unknown) => {};
export const logError = async (_message: unknown) => {};
