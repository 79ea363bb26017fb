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

const NEWEST_CREATED_AT = Date.UTC(2026, 10, 30, 9);

const sysOf = (id: string, type: string, createdAt = NEWEST_CREATED_AT) => ({
  id,
  createdAt: new Date(createdAt).toISOString(),
  contentType: { sys: { id: type } },
});

const linkTo = (id: string) => ({ sys: { type: 'Link', linkType: 'Entry', id } });

const isDrill = (article: Article): article is Drill => 'activities' in article;

const idOf = ({ title }: Article) => title.toLowerCase().replace(/[^a-z]+/g, '-');

const authorId = ({ author }: Article) => `author-${author.name}`;

const activityId = (article: Article, index: number) => `${idOf(article)}-${index + 1}`;

/** All articles as the content service answers them, with addresses on this server. */
const contentFor = (origin: string) => {
  const pictureUrl = (name: string) => `${origin}/content/pictures/${name}.webp`;
  const items = articles.map((article, index) => ({
    sys: sysOf(
      idOf(article),
      isDrill(article) ? 'drillArticle' : 'blogArticle',
      NEWEST_CREATED_AT - index * WEEK_MS,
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

/** The hosted service with the academy's articles, and their pictures. */
export const contentService = (server: FastifyInstance) => {
  server.get(
    '/content/spaces/:space/environments/master/entries',
    async ({ query, protocol, host }, reply) =>
      textOf(query, 'access_token')
        ? contentFor(`${protocol}://${host}`)
        : reply.status(401).send({ message: 'The access token is missing' }),
  );
  server.get('/content/pictures/:name', async ({ params }, reply) => {
    const name = textOf(params, 'name');
    const file = join(PICTURES, name);
    const isKnown = /^\w+\.webp$/.test(name) && existsSync(file);
    return reply.type('image/webp').send(createReadStream(isKnown ? file : FALLBACK_PICTURE));
  });
};

const Opinion = v.object({ liked: v.boolean(), title: v.string() });

/** The users' ratings of articles. */
export const contentRoutes: RouteModule = (server, state) => {
  const opinions = new Map<string, boolean>();
  const keyOf = (userId: number, params: unknown) => `${userId} ${textOf(params, 'articleId')}`;

  server.get(
    route(CONTENTHUB_ARTICLE_FEEDBACK),
    withAccount(state, ({ userId }, { params }) => {
      const liked = opinions.get(keyOf(userId, params));
      return liked === undefined ? {} : { liked };
    }),
  );
  server.put(
    route(CONTENTHUB_ARTICLE_FEEDBACK),
    withAccount(state, ({ userId }, { params, body }, reply) => {
      if (!v.is(Opinion, body)) {
        return reply.status(400).send({ message: 'An opinion is missing' });
      }
      opinions.set(keyOf(userId, params), body.liked);
      return {};
    }),
  );
};
