const UNKNOWN = 'Unknown';

/** The model of each device family, by its code; 0 stands for no family. */
const FAMILY_MODELS: readonly string[] = [
  UNKNOWN,
  'Orbani A1',
  'Orbani A1 Plus',
  'Orbani A2',
  'Orbani A2',
  'Orbani A2 Plus',
  'Orbani A3',
  'Orbani A3 Plus',
  'Orbani B1',
  'Orbani B1 Plus',
  'Orbani B2',
  'Orbani B2 Plus',
  'Orbani B3',
  'Orbani B3 Plus',
  'Orbani C1',
  'Orbani C1 Plus',
  'Orbani C2',
  'Orbani C2 Plus',
  'Orbani C3',
  'Orbani C3 Plus',
  'Orbani K1',
  'Orbani K1 Plus',
  'Orbani K2',
  'Orbani K2 Plus',
  'Orbani K3',
  'Orbani K3 Plus',
  'Orbani K4',
  'Orbani K4 Plus',
  'Orbani K5',
  'Orbani K5 Plus',
];

/** The second number holds the major version in its low five bits. */
const MAJOR_VERSION_BITS = 31;

const isPair = (value: unknown): value is readonly [number, number] =>
  Array.isArray(value) && value.length === 2 && value.every(Number.isInteger);

/** The version of a device that reports it as two numbers: [12, 35] becomes "3.12". */
export const getFirmware = (firmware: unknown) =>
  isPair(firmware) ? `${firmware[1] & MAJOR_VERSION_BITS}.${firmware[0]}` : '';

/** The model of a device that reports it as two numbers, of which the second is the family's code. */
export const getFamilyDesc = (family: unknown) => (isPair(family) && FAMILY_MODELS[family[1]]) || UNKNOWN;
