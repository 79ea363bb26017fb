const NAMES = [
  'Soccer',
  'Rugby Union',
  'Gaelic Football',
  'Hurling',
  'Rugby League',
  'Hockey',
  'Tennis',
  'Lacrosse',
  'American Football',
  'Australian Rules',
  'Basketball',
  'Baseball',
  'Volleyball',
  'Cricket',
];

export const SOCCER = 1;
export const RUGBY_UNION = 2;
export const RUGBY_LEAGUE = 5;
export const TENNIS = 7;

export const sports = NAMES.map((name, index) => ({ sportId: index + 1, name }));

/** The formats in which soccer is played. */
export const gameFormats = [
  { gameFormatId: 1, name: '11-a-side', shortName: '11s' },
  { gameFormatId: 2, name: '7-a-side', shortName: '7s' },
  { gameFormatId: 3, name: '5-a-side', shortName: '5s' },
];

/** Every other sport has a single format, without which no match could be set up. */
export const onlyGameFormat = [{ gameFormatId: 1, name: 'Full game', shortName: 'Full' }];
