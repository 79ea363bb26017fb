import { parseData } from '@/core/data/parseData';
import { ContentAnswer } from './ContentAnswer';
import { readContent } from './readContent';

const sys = (id: string, type: string, day: number) => ({
  id,
  createdAt: `2026-03-${String(day).padStart(2, '0')}T10:00:00.000Z`,
  contentType: { sys: { id: type } },
});

const article = (title: string, category: string, day: number, fields: object = {}) => ({
  sys: sys(title, 'blogArticle', day),
  fields: { title, category, ...fields },
});

const config = (day: number, ...categories: string[]) => ({
  sys: sys(`config ${day}`, 'config', day),
  fields: { categories },
});

const linkTo = (id: string) => ({ sys: { type: 'Link', id } });

const read = (
  items: object[],
  { Entry = [], randomNumber = 0 }: { Entry?: object[]; randomNumber?: number } = {},
) => {
  const answer = parseData(ContentAnswer, { total: items.length, items, includes: { Entry } });
  if (!answer) {
    throw new Error('The answer was refused');
  }
  return readContent(answer, randomNumber);
};

const titles = (articles: readonly { title: string }[] | undefined) => articles?.map(({ title }) => title);

it.each([
  [
    'in the order of the config, whose numbers are sorted as text',
    [config(1, '2-Drills', '10-Nutrition', '1-Mindset', '3-Empty')],
    ['all', 'mindset', 'nutrition', 'drills', 'speed'],
  ],
  [
    'in the order of their newest articles without a config',
    [],
    ['all', 'nutrition', 'drills', 'mindset', 'speed'],
  ],
  [
    'by the newest config',
    [config(1, '1-Drills'), config(2, 'Speed', '1-Mindset-Old')],
    ['all', 'mindset', 'speed', 'nutrition', 'drills'],
  ],
])('has tabs %s', (_what, configs, expected) => {
  const articles = [
    article('a', 'Mindset', 3),
    article('b', 'Drills', 4),
    article('c', 'Nutrition', 5),
    article('d', 'Speed', 2),
    article('e', 'drills', 1),
  ];
  const { tabsList, content } = read([...configs, ...articles]);
  expect(tabsList).toEqual(expected);
  expect(titles(content.all)).toEqual(['c', 'b', 'a', 'd', 'e']);
  expect(titles(content.drills)).toEqual(['b', 'e']);
});

it('picks the articles for the home screen, the featured posts and the benchmark test', () => {
  const items = [
    article('Benchmark Test', 'Fitness', 1),
    article('benchmark test', 'Fitness', 2),
    article('x', 'Fitness', 3, { isHomeFeatured: true, featured: true }),
    article('y', 'Fitness', 4, { isHomeFeatured: true }),
  ];
  const { benchmarkContent, featuredContent, homeScreenContent } = read(items, { randomNumber: 0.9 });
  expect([benchmarkContent, featuredContent, homeScreenContent].map(titles)).toEqual([
    ['Benchmark Test'],
    ['x'],
    ['x'],
  ]);
  expect(titles(read(items, { randomNumber: 0.4 }).homeScreenContent)).toEqual(['y']);
});

it('adds the author and the drill steps to which an article links, and leaves out missing ones', () => {
  const Entry = [
    { sys: { id: 'elin' }, fields: { authorName: 'Elin', authorImageURL: 'https://x.example/elin.jpg' } },
    { sys: { id: 'step' }, fields: { title: 'Run', imageURL: 'https://x.example/run.jpg' } },
  ];
  const drill = {
    sys: sys('d', 'DrillArticle', 2),
    fields: {
      title: 'Up and down',
      category: 'Drills',
      author: linkTo('elin'),
      drillActivities: [linkTo('gone'), linkTo('step')],
    },
  };
  const blog = article('b', 'Drills', 1, { author: linkTo('gone'), drillActivities: [linkTo('step')] });
  const nameless = { sys: sys('n', 'blogArticle', 3), fields: { category: 'Drills' } };
  const { content } = read([blog, nameless, { sys: 'damaged' }, drill], { Entry });
  expect(content.all).toMatchObject([
    {
      encodedUrlId: 'Up-and-down',
      author: { authorName: 'Elin', authorImage: 'https://x.example/elin.jpg' },
      drillActivities: [{ title: 'Run', image: 'https://x.example/run.jpg' }],
    },
    { title: 'b', author: undefined, drillActivities: null },
  ]);
});

it('has a single, empty tab if there are no articles', () => {
  expect(read([])).toMatchObject({ content: { all: [] }, tabsList: ['all'], homeScreenContent: [] });
});
