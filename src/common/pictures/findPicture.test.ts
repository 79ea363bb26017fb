import defaultPicture from '@/common/img/trevani/HomeSmart2.webp';
import { findPicture } from './findPicture';

test.each([
  ['a missing name', undefined, defaultPicture],
  ['a packaged name, whatever its ending', 'HomeSmart2.png', defaultPicture],
  ['an address that ends in a packaged name', 'https://cards.example/v2.1/HomeSmart2.jpg', defaultPicture],
  ['a name in lower case', 'https://cards.example/homesmart2.jpg', 'https://cards.example/homesmart2.jpg'],
  ['a name that all objects have', 'https://cards.example/constructor', 'https://cards.example/constructor'],
  ['a name that is not packaged', 'Unknown1.jpg', defaultPicture],
  ['an address that is not on the web', 'file:///etc/Unknown1.jpg', defaultPicture],
])('finds the right picture for %s', (_name, source, expected) => {
  expect(findPicture(source)).toEqual(expected);
});
