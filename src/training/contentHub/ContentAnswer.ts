import * as v from 'valibot';
import { flag, listOf, maybe } from '@/core/data/schemas';

export const contentHubArticleTypes = {
  drill: 'drillArticle',
  blogPost: 'blogArticle',
  config: 'config',
} as const;

type ContentType = (typeof contentHubArticleTypes)[keyof typeof contentHubArticleTypes];

const { drill, blogPost, config } = contentHubArticleTypes;

const text = maybe(v.string());

const link = v.object({ sys: v.object({ id: v.string() }) });

/** The content service sometimes writes a type's name with other capital letters, such as "DrillArticle". */
const knownType = (name: string) =>
  Object.values(contentHubArticleTypes).find((type) => type.toLowerCase() === name.toLowerCase());

const sysOf = <const Type extends ContentType>(types: readonly Type[]) =>
  v.object({
    id: v.string(),
    /** An ISO date. */
    createdAt: v.string(),
    contentType: v.object({
      sys: v.object({ id: v.pipe(v.string(), v.transform(knownType), v.picklist(types)) }),
    }),
  });

const ConfigEntry = v.object({
  sys: sysOf([config]),
  /** Each category's name follows a number and a hyphen, as in "1-Drills". */
  fields: v.object({ categories: maybe(listOf(v.string())) }),
});
export type ConfigEntry = v.InferOutput<typeof ConfigEntry>;

const ArticleEntry = v.object({
  sys: sysOf([drill, blogPost]),
  fields: v.object({
    title: v.pipe(v.string(), v.nonEmpty()),
    category: v.pipe(v.string(), v.nonEmpty()),
    /** Shown on the article's picture. */
    headingTagText: text,
    description: text,
    /** Markdown. */
    body: text,
    featured: flag,
    isHomeFeatured: flag,
    headerImageURL: text,
    drillHeading: text,
    intensity: text,
    duration: text,
    within: text,
    author: maybe(link),
    drillActivities: maybe(listOf(link)),
  }),
});
export type ArticleEntry = v.InferOutput<typeof ArticleEntry>;

/** An author or a part of a drill. */
const LinkedEntry = v.object({
  sys: v.object({ id: v.string() }),
  fields: v.object({
    authorName: text,
    authorRole: text,
    authorImageURL: text,
    title: text,
    body: text,
    imageURL: text,
  }),
});
export type LinkedEntry = v.InferOutput<typeof LinkedEntry>;

/** The content service's answer. Entries without a title or category are dropped, since no screen could show them. */
export const ContentAnswer = v.object({
  items: listOf(v.union([ArticleEntry, ConfigEntry])),
  includes: maybe(v.object({ Entry: maybe(listOf(LinkedEntry)) })),
});
export type ContentAnswer = v.InferOutput<typeof ContentAnswer>;
