import type { ArticleProps } from '@/training/contentHub/articleScene';
import { ALL, type Content } from '@/training/contentHub/readContent';

type Wanted = Pick<ArticleProps, 'id' | 'category' | 'encodedUrlId'>;

/** Finds an article and the others of its category. A link contains only the article's `encodedUrlId`. */
export const findArticle = (content: Content['content'], { id, category = '', encodedUrlId }: Wanted) => {
  const linked =
    id === undefined ? content[ALL]?.find((other) => other.encodedUrlId === encodedUrlId) : undefined;
  const wanted = linked ?? { id, category };
  const list = content[wanted.category.toLowerCase()] ?? [];
  const article = list.find((other) => other.id === wanted.id);
  return article && { article, related: list.filter((other) => other !== article) };
};
