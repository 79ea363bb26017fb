import { formatDate } from '@/common/forms/dateText';
import { BIRTH_DATE_FORMAT } from '@/profile/birthDate';
import { birthDateRules } from './profileForm';

it('a child may keep the birth date that its owner agreed to, but not choose another', () => {
  const bornAgo = (years: number) => {
    const today = new Date();
    return formatDate(new Date(today.getFullYear() - years, today.getMonth(), 1), BIRTH_DATE_FORMAT);
  };
  const isAccepted = (date: string) =>
    birthDateRules(16, bornAgo(12)).every((rule) => rule(date, {}) === undefined);
  expect([12, 13, 17].map((years) => isAccepted(bornAgo(years)))).toEqual([true, false, true]);
});
