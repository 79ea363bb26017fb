import { showAlert } from '@/common/alerts/alertUtil';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { shareText } from '@/common/sharing/shareText';
import Analytics from '@/core/analytics/Analytics';
import { encodeSegment } from '@/core/api/endpoint';
import { loadSystemSettings } from '@/core/appSettings/loadAppSettings';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';

/** Lets the user share a link that opens the article in the app. */
export const shareArticle =
  ({ id, title, encodedUrlId }: ContentHubArticleRecord): AppThunk =>
  (dispatch, getState) => {
    const { inviteHostAddress } = getState().util.systemSettings;
    if (!ensureOnline()) {
      return;
    }
    if (!inviteHostAddress) {
      // The link's address did not load when the app started. It is loaded now, for the user's next try.
      dispatch(loadSystemSettings());
      showAlert(
        translate('contentHubArticle.Error sharing article'),
        translate('contentHubArticle.Error sharing this article'),
      );
      return;
    }
    const link = `${inviteHostAddress}/article/${encodeSegment(encodedUrlId)}`;
    const message = `"${title}" ${translate('contentHubArticle.by Halvorn One')}.\r\n${link}`;
    shareText(translate('contentHubArticle.Share via'), message, title, () =>
      Analytics.trackEvent('Sharing article', undefined, undefined, { title, id }),
    );
  };
