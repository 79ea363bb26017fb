/** The part of a pod's firmware text that names the version: "X1.23" of "X1.23 build 7". */
export const shortVersion = (firmwareText: string) => firmwareText.slice(0, 5);
