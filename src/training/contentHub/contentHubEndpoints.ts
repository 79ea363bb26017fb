import { encodeSegment, endpoint } from '@/core/api/endpoint';
import { EnvConfig } from '@/core/config/EnvConfig';

const { CONTENTFUL_ENDPOINT, CONTENTFUL_SPACE_ID, CONTENTFUL_TOKEN_ID } = EnvConfig;

/** All articles and the order of their categories; undefined in a build without the content service. */
export const CONTENTFUL_GET_ALL_CONTENT =
  CONTENTFUL_ENDPOINT && CONTENTFUL_SPACE_ID && CONTENTFUL_TOKEN_ID
    ? `${CONTENTFUL_ENDPOINT}/spaces/${encodeSegment(CONTENTFUL_SPACE_ID)}/environments/master/entries` +
      `?access_token=${encodeURIComponent(CONTENTFUL_TOKEN_ID)}` +
      '&sys.contentType.sys.id[in]=config,drillArticle,blogArticle'
    : undefined;

/** Ratings of articles are stored on the app server, not in the content service. */
export const CONTENTHUB_ARTICLE_FEEDBACK = endpoint('contenthub/:articleId/feedback');
