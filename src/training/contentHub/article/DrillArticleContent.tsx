import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { ArticlePicture } from '@/training/contentHub/ArticlePicture';
import { Markdown } from '@/training/contentHub/markdown/Markdown';
import type { ContentHubArticleRecord, DrillActivity } from '@/training/contentHub/readContent';

const DrillMetadata = ({ duration, intensity, within }: ContentHubArticleRecord) => {
  const cells = [
    { title: translate('common.Duration'), value: duration },
    { title: translate('common.Intensity'), value: intensity },
    { title: translate('common.Within'), value: within },
  ].filter(({ value }) => value);
  return (
    cells.length > 0 && (
      <View style={styles.metadata}>
        {cells.map(({ title, value }) => (
          <View key={title} style={styles.cell}>
            <BodyText style={styles.cellTitle}>{title.toUpperCase()}</BodyText>
            <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}>{value}</BodyText>
          </View>
        ))}
      </View>
    )
  );
};

const DrillActivityRow = ({ image, title, body }: DrillActivity) => (
  <View style={styles.activity}>
    <ArticlePicture url={image} style={styles.activityPicture} />
    <View style={styles.activityTexts}>
      {title && <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{title}</BodyText>}
      {body && <BodyText style={styles.activityBody}>{body}</BodyText>}
    </View>
  </View>
);

/** A drill's aim, duration and steps. */
export const DrillArticleContent = ({ article }: { article: ContentHubArticleRecord }) => (
  <View style={styles.panel}>
    <Markdown>{article.body ?? ''}</Markdown>
    {article.drillHeading && (
      <BodyText style={styles.heading} isHeading>
        {article.drillHeading.toUpperCase()}
      </BodyText>
    )}
    <DrillMetadata {...article} />
    <View style={styles.divider} />
    <View style={styles.activities}>
      {article.drillActivities?.map((activity, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an article's steps stay where they are.
        <DrillActivityRow key={index} {...activity} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: { padding: 20 },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, marginTop: scaleModerate(28) },
  metadata: { flexDirection: 'row', gap: scaleModerate(12), marginTop: scaleModerate(12) },
  cell: { flex: 1 },
  cellTitle: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: `${appColors.PRIMARY_HALVORN_WHITE}99`,
  },
  divider: { height: 1, marginVertical: 20, backgroundColor: appColors.GREYS_GREY_4 },
  activities: { gap: scaleModerate(16) },
  activity: { flexDirection: 'row', gap: scaleModerate(14) },
  activityPicture: {
    width: scaleModerate(126),
    height: scaleModerate(82),
    borderRadius: scaleByHeight(6),
  },
  activityTexts: { flex: 1, gap: scaleModerate(4) },
  activityBody: { color: appColors.GREYS_GREY_5 },
});
