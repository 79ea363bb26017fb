/** The part of a pod's Bluetooth name that shows its brand. */
export const RUNVIK_POD_STRING = 'RUNVIK';
export const STRIVON_POD_STRING = 'TAV-POD';

type LocalName = string | null | undefined;

/** An own-brand pod. */
export const isRunvikPodFromLocalName = (localName: LocalName) =>
  localName?.includes(RUNVIK_POD_STRING) ?? false;

/** A pod of the earlier brand; many of those have no name. */
export const isStrivonPodFromLocalName = (localName: LocalName) =>
  !localName || localName.includes(STRIVON_POD_STRING);
