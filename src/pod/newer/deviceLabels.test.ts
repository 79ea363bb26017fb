import { k5NameRemoveLeadingZeros } from './device';
import { getFamilyDesc, getFirmware } from './deviceLabels';

test.each([
  ['major version in the low bits', getFirmware([12, 35]), '3.12'],
  ['firmware of one number', getFirmware([5]), ''],
  ['two codes of one family', getFamilyDesc([0, 4]), getFamilyDesc([9, 3])],
  ['last family', getFamilyDesc([0, 29]), 'Orbani K5 Plus'],
  ['family after the last', getFamilyDesc([0, 30]), 'Unknown'],
  ['family of one number', getFamilyDesc([0]), 'Unknown'],
  ['serial with zeros after its dash', k5NameRemoveLeadingZeros('ORB-00731-007'), 'ORB-731-007'],
])('%s', (_about, text, expected) => {
  expect(text).toBe(expected);
});
