import defaultPicture from '@/common/img/trevani/HomeSmart2.webp';
import { findPicture } from './findPicture';

test.each([
  ['nothing', undefined, defaultPicture],
  ['a packaged name, whatever its ending', 'HomeSmart2.png', defaultPicture],
  ['an address that ends in one', 'https://cards.example/v2.1/HomeSmart2.jpg', defaultPicture],
  ['a name in other letters', 'https://cards.example/homesmart2.jpg', 'https://cards.example/homesmart2.jpg'],
  ["a word of the language's own", 'https://cards.example/constructor', 'https://cards.example/constructor'],
  ['a name that the app does not carry', 'Unheard1.jpg', defaultPicture],
  ['what is no web address', 'file:///etc/Unheard1.jpg', defaultPicture],
])('a picture for %s', (_name, source, expected) => {
  expect(findPicture(source)).toEqual(expected);
});
