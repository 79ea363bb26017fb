import {
  type ArticleEntry,
  type ConfigEntry,
  type ContentAnswer,
  contentHubArticleTypes,
  type LinkedEntry,
} from './ContentAnswer';

export interface ArticleAuthor {
  authorName?: string;
  authorRole?: string;
  authorImage?: string;
}

export interface DrillActivity {
  title?: string;
  body?: string;
  image?: string;
}

type ArticleFields = Omit<ArticleEntry['fields'], 'author' | 'drillActivities' | 'headerImageURL'>;

export interface ContentHubArticleRecord extends ArticleFields {
  id: string;
  contentType: ArticleEntry['sys']['contentType']['sys']['id'];
  /** An ISO date. */
  createdDate: string;
  /** Identifies the article in links. */
  encodedUrlId: string;
  headerImage?: string;
  author?: ArticleAuthor;
  /** Null for an article that is not a drill with activities. */
  drillActivities: DrillActivity[] | null;
}

export interface Content {
  /** The articles of each category and of "all", newest first. The keys are in lower case. */
  content: Record<string, ContentHubArticleRecord[]>;
  featuredContent: ContentHubArticleRecord[];
  /** Contains at most one article. */
  homeScreenContent: ContentHubArticleRecord[];
  /** Contains the article that explains how to take the benchmark test. */
  benchmarkContent: ContentHubArticleRecord[];
  /** Keys of `content` in the order of the tabs. */
  tabsList: string[];
}

export const ALL = 'all';
const BENCHMARK_TITLE = 'Benchmark Test';

const isConfig = (entry: ContentAnswer['items'][number]): entry is ConfigEntry =>
  entry.sys.contentType.sys.id === contentHubArticleTypes.config;

const createdAtSeconds = ({ sys }: ContentAnswer['items'][number]) =>
  Math.floor((Date.parse(sys.createdAt) || 0) / 1000);

const articleFrom = (
  { sys, fields: { author, drillActivities, headerImageURL, ...fields } }: ArticleEntry,
  linked: ReadonlyMap<string, LinkedEntry['fields']>,
): ContentHubArticleRecord => {
  const contentType = sys.contentType.sys.id;
  const writer = author && linked.get(author.sys.id);
  const activities =
    contentType === contentHubArticleTypes.drill
      ? drillActivities?.flatMap((activity) => linked.get(activity.sys.id) ?? [])
      : undefined;
  return {
    ...fields,
    id: sys.id,
    contentType,
    createdDate: sys.createdAt,
    encodedUrlId: fields.title.replaceAll(' ', '-'),
    headerImage: headerImageURL,
    author: writer && {
      authorName: writer.authorName,
      authorRole: writer.authorRole,
      authorImage: writer.authorImageURL,
    },
    drillActivities: activities?.length
      ? activities.map(({ title, body, imageURL }) => ({ title, body, image: imageURL }))
      : null,
  };
};

/** Turns "1-Drills" into "Drills". The categories are sorted as text, so "10-…" comes before "2-…". */
const categoryNames = ({ fields }: ConfigEntry) =>
  [...(fields.categories ?? [])].sort().map((category) => category.split('-')[1] || category);

/** `randomNumber` is from 0 to below 1, and chooses the home screen's article. */
export const readContent = ({ items, includes }: ContentAnswer, randomNumber: number): Content => {
  const newestFirst = [...items].sort((a, b) => createdAtSeconds(b) - createdAtSeconds(a));
  const config = newestFirst.find(isConfig);
  const linked = new Map<string, LinkedEntry['fields']>();
  for (const { sys, fields } of includes?.Entry ?? []) {
    if (!linked.has(sys.id)) {
      linked.set(sys.id, fields);
    }
  }

  const articles = newestFirst.flatMap((entry) => (isConfig(entry) ? [] : articleFrom(entry, linked)));
  const lists = new Map([[ALL, articles]]);
  for (const article of articles) {
    const key = article.category.toLowerCase();
    if (key !== ALL) {
      lists.set(key, [...(lists.get(key) ?? []), article]);
    }
  }

  const configured = config ? categoryNames(config).map((name) => name.toLowerCase()) : [];
  const forHome = articles.filter(({ isHomeFeatured }) => isHomeFeatured);
  const chosen = forHome[Math.floor(randomNumber * forHome.length)];
  return {
    content: Object.fromEntries(lists),
    featuredContent: articles.filter(({ featured }) => featured),
    homeScreenContent: chosen ? [chosen] : [],
    benchmarkContent: articles.filter(({ title }) => title === BENCHMARK_TITLE),
    tabsList: [...new Set([ALL, ...configured.filter((key) => lists.has(key)), ...lists.keys()])],
  };
};
