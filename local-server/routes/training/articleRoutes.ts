import { createReadStream, existsSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { CONTENTHUB_ARTICLE_FEEDBACK } from '@/training/contentHub/contentHubEndpoints';
import { type Article, articles, categories, type Drill } from '../../data/articles';
import { PICTURES } from '../../data/photos';
import { WEEK_MS } from '../../season/clock';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';

/** Sent in place of a picture that does not exist. */
const FALLBACK_PICTURE = join(PICTURES, 'HomeSmart2.webp');

const LATEST_ARTICLE_AT = Date.UTC(2026, 10, 30, 9);

/** The part of an entry that the hosted service adds to the fields. */
const sysOf = (id: string, type: string, createdAt = LATEST_ARTICLE_AT) => ({
  id,
  createdAt: new Date(createdAt).toISOString(),
  contentType: { sys: { id: type } },
});

const linkTo = (id: string) => ({ sys: { type: 'Link', linkType: 'Entry', id } });

const isDrill = (article: Article): article is Drill => 'activities' in article;

const idOf = ({ title }: Article) => title.toLowerCase().replace(/[^a-z]+/g, '-');

const authorId = ({ author }: Article) => `author-${author.name}`;

const activityId = (article: Article, index: number) => `${idOf(article)}-${index + 1}`;

/** The articles in the form in which the hosted service sends them, with addresses on this server. */
const entriesFor = (origin: string) => {
  const pictureUrl = (name: string) => `${origin}/content/pictures/${name}.webp`;
  const items = articles.map((article, index) => ({
    sys: sysOf(
      idOf(article),
      isDrill(article) ? 'drillArticle' : 'blogArticle',
      LATEST_ARTICLE_AT - index * WEEK_MS,
    ),
    fields: {
      title: article.title,
      category: article.category,
      headingTagText: article.tag,
      description: article.description,
      body: article.body
        .replaceAll('{pictures}', `${origin}/content/pictures`)
        .replaceAll('{pages}', `${origin}/pages`),
      featured: article.isFeatured,
      isHomeFeatured: article.isForHome,
      headerImageURL: article.picture && pictureUrl(article.picture),
      author: linkTo(authorId(article)),
      ...(isDrill(article) && {
        drillHeading: article.drillHeading,
        duration: article.duration,
        intensity: article.intensity,
        within: article.within,
        drillActivities: article.activities.map((_activity, step) => linkTo(activityId(article, step))),
      }),
    },
  }));
  const authors = articles.map((article) => ({
    sys: sysOf(authorId(article), 'author'),
    fields: { authorName: article.author.name, authorRole: article.author.role },
  }));
  const activities = articles.filter(isDrill).flatMap((drill) =>
    drill.activities.map(({ title, body, picture }, step) => ({
      sys: sysOf(activityId(drill, step), 'drillActivity'),
      fields: { title, body, imageURL: pictureUrl(picture) },
    })),
  );
  return {
    items: [{ sys: sysOf('config', 'config'), fields: { categories } }, ...items],
    includes: { Entry: [...authors, ...activities] },
  };
};

/** Stands in for the hosted service from which the app gets the academy's articles and their pictures. */
export const articleService = (server: FastifyInstance) => {
  server.get(
    '/content/spaces/:space/environments/master/entries',
    async ({ query, protocol, host }, reply) =>
      textOf(query, 'access_token')
        ? entriesFor(`${protocol}://${host}`)
        : reply.status(401).send({ message: 'The access token is missing' }),
  );
  server.get('/content/pictures/:name', async ({ params }, reply) => {
    const name = textOf(params, 'name');
    const file = join(PICTURES, name);
    const isKnown = /^\w+\.webp$/.test(name) && existsSync(file);
    return reply.type('image/webp').send(createReadStream(isKnown ? file : FALLBACK_PICTURE));
  });
};

const ArticleRating = v.object({ liked: v.boolean(), title: v.string() });

/** The users' ratings of articles. */
export const articleRatingRoutes: RouteModule = (server, state) => {
  const ratings = new Map<string, boolean>();
  const keyOf = (userId: number, params: unknown) => `${userId} ${textOf(params, 'articleId')}`;

  server.get(
    route(CONTENTHUB_ARTICLE_FEEDBACK),
    withAccount(state, ({ userId }, { params }) => {
      const liked = ratings.get(keyOf(userId, params));
      return liked === undefined ? {} : { liked };
    }),
  );
  server.put(
    route(CONTENTHUB_ARTICLE_FEEDBACK),
    withAccount(state, ({ userId }, { params, body }, reply) => {
      if (!v.is(ArticleRating, body)) {
        return reply.status(400).send({ message: 'The rating is missing' });
      }
      ratings.set(keyOf(userId, params), body.liked);
      return {};
    }),
  );
};
