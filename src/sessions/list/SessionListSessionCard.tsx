import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { SessionTypes } from '@/calendar/SessionTypes';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import { MetricView } from '@/common/components/MetricView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { getMetricDisplayNameLocalised } from '@/core/reference/metrics';
import { shortScoreOf } from '@/core/reference/score';
import { getSportIcon } from '@/core/reference/sports';
import { formatDateFromUnix, formatNumber } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';
import type { SessionListEntry } from './SessionListEntry';

interface SessionListSessionCardProps {
  session: SessionListEntry;
  onOpen: (session: SessionListEntry) => void;
}

/** A session with its result and its figures. */
export const SessionListSessionCard = ({ session, onOpen }: SessionListSessionCardProps) => {
  const { title, sessionType, sportID, timestampStart, minsPlayed, metrics } = session;
  const minutes = translate(minsPlayed === 0 ? 'common.Min' : 'common.Mins').toUpperCase();
  return (
    <Touchable onPress={() => onOpen(session)}>
      <CardContainer
        title={title}
        headerNoOfLines={1}
        cardTitleStyle={styles.title}
        testID="sessionListSessionCard"
        cardBodyStyle={styles.body}
        icon={
          <View style={styles.row}>
            <BodyText style={styles.score}>
              {sessionType === SessionTypes.game && shortScoreOf(session)}
            </BodyText>
            <Icon name="icon24PxChevronRight" size={scaleModerate(20)} />
          </View>
        }
      >
        <View style={styles.row}>
          <Icon name={getSportIcon(sportID)} size={scaleModerate(16)} />
          <BodyText style={styles.date}>
            {formatDateFromUnix(timestampStart, 'ddd DD MMMM').toUpperCase()}
            <BodyText style={styles.separator}>{'  |  '}</BodyText>
            {`${formatNumber(minsPlayed)} ${minutes}`}
          </BodyText>
        </View>
        <View style={styles.metrics}>
          {metrics.map(({ metricName, displayName, value, unit }) => (
            <MetricView
              key={metricName}
              name={getMetricDisplayNameLocalised(displayName)}
              value={value}
              unit={translateUnit(unit)}
              testID={displayName}
            />
          ))}
        </View>
      </CardContainer>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  title: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  body: { paddingTop: 0, paddingHorizontal: scaleModerate(20), paddingBottom: scaleModerate(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(8) },
  score: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  date: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  separator: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
  metrics: { flexDirection: 'row', marginTop: scaleModerate(14) },
});
