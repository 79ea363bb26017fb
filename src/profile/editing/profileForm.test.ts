import { formatDate } from '@/common/forms/dateText';
import { BIRTH_DATE_FORMAT } from '@/profile/birthDate';
import { birthDateRules, convertedWeight, typedKilograms, weightRules } from './profileForm';

it('a child may keep the birth date that the owner of the account agreed to, but not choose another', () => {
  const bornAgo = (years: number) => {
    const today = new Date();
    return formatDate(new Date(today.getFullYear() - years, today.getMonth(), 1), BIRTH_DATE_FORMAT);
  };
  const isAccepted = (date: string) =>
    birthDateRules(16, bornAgo(12)).every((rule) => rule(date, {}) === undefined);
  expect([12, 13, 17].map((years) => isAccepted(bornAgo(years)))).toEqual([true, false, true]);
});

it('a weight may have decimals after a comma or a point, and is sent with a point', () => {
  const errorOf = (typed: string) =>
    weightRules(false)
      .map((rule) => rule(typed, {}))
      .find(Boolean);
  expect(['64,5', '64.5', '72.50', '20', '200'].filter(errorOf)).toEqual([]);
  expect(['64,', '6a', '1e2', '-70'].map(errorOf)).toEqual(
    Array(4).fill('Weight should be a number between 20 and 200'),
  );
  expect(['19,9', '200.5'].map(errorOf)).toEqual(Array(2).fill('WEIGHT Must be between 20 and 200 KG'));
  expect(typedKilograms('64,5', false)).toBe('64.5');
  expect(typedKilograms('163,5', true)).toBe(74);
});

test.each([
  ['75', 'pounds', '165.3'],
  ['165,3', 'kilograms', '75'],
  ['', 'pounds', ''],
  ['7o', 'pounds', '7o'],
])('a typed weight of %j becomes, in %s, %j', (typed, unit, converted) => {
  expect(convertedWeight(typed, unit === 'pounds')).toBe(converted);
});
