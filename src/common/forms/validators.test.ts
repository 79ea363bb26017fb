import { HEADING_KEY } from '@/core/reference/pickerItems';
import { firstError, type Validator } from './Validator';
import {
  dateOfBirth,
  emailFormat,
  matchingPasswords,
  minMaxValue,
  nameFormat,
  nameSurname,
  notOnlyWhitespace,
  numeric,
  numericAppendCustomError,
  password,
  pickerHeader,
  required,
} from './validators';

const minutes = numericAppendCustomError('How long?', "'");
const born = dateOfBirth('Do MMMM YYYY', '25th December 2010', 16);

test.each<[string, Validator, unknown[], unknown[]]>([
  ['required', required, ['0', 5, true], [0, '', undefined, false]],
  ['emailFormat', emailFormat, ['', 'a.b+c@d-e.football', 'A@B.IE'], ['a@b', 'a b@c.ie', 'a@b.c', 'a@b.ie ']],
  ['numeric', numeric, ['', '0', '45', 45], ['045', '4.5', '-1', '4a']],
  ['minutes', minutes, ['', '0', "45'", '12.50'], ['045', '0.50', '12.5', '12,50', '12a50']],
  [
    'nameFormat',
    nameFormat,
    ['', 'a'.repeat(45), 'Łukasz', "O'Neill", 'Zoë Mary Ann', 'van der Berg', 'علی\u200cرضا'],
    ['a'.repeat(46), `a ${'b'.repeat(44)}`, 'De  Bruyne', 'a!'],
  ],
  ['nameSurname', nameSurname, ['Ann Lee', 'Ann Lee-Ray Jr'], ['Ann', ' Ann Lee', 'Ann  Lee']],
  ['password', password, ['secret'], ['', undefined, ' secre ']],
  ['pickerHeader', pickerHeader, [0, '', 3], [HEADING_KEY]],
  ['notOnlyWhitespace', notOnlyWhitespace, [' a ', '', undefined], ['  ']],
  ['minMaxValue', minMaxValue('Weight', 30, 150, 'kg'), ['30', 150], ['29', 151, '72kg', '']],
  ['dateOfBirth', born, ['25th December 2010', '1st May 2001'], ['26th December 2010', '']],
])('%s accepts valid values and rejects others', (_name, validate, passing, failing) => {
  expect(passing.filter((value) => validate(value, {}))).toEqual([]);
  expect(failing.filter((value) => !validate(value, {}))).toEqual([]);
});

test('passwords are compared as typed', () => {
  expect(matchingPasswords('secret', { password: 'secret' })).toBeUndefined();
  expect(matchingPasswords('secret ', { password: 'secret' })).toBe('Passwords must match');
  expect(matchingPasswords('', { password: '' })).toBe('Passwords must match');
});

test('a name of only spaces gets a different message than a missing name', () => {
  const messageOf = (name: string) => firstError([notOnlyWhitespace, required], 'name', { name });
  expect(['  ', '', ' Lions '].map(messageOf)).toEqual([
    'Field cannot be whitespace',
    'This field is required',
    undefined,
  ]);
});

test("a message contains the field's name, the limits and the unit", () => {
  expect(minMaxValue('Weight', 30, 150, 'kg')('20', {})).toBe('WEIGHT Must be between 30 and 150 KG');
});
