import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { LoadRating } from '@/calendar/DayCards';
import { SessionTypes } from '@/calendar/SessionTypes';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';

/** The server's ratings of a session's load and intensity. */
export interface Analysis {
  sessionType?: number;
  volume: LoadRating;
  intensity: LoadRating;
}

const LEVELS: Readonly<Record<string, { match: TranslationKey; training: TranslationKey } | undefined>> = {
  OPTIMAL: { match: 'analysisView.Good', training: 'analysisView.Optimal' },
  HIGH: { match: 'analysisView.Pro', training: 'analysisView.High' },
};

const levelText = (performance = '', sessionType?: number) => {
  const level = LEVELS[performance.toUpperCase()];
  return translate(level?.[sessionType === SessionTypes.game ? 'match' : 'training'] ?? 'analysisView.Low');
};

interface RatingProps {
  heading: string;
  message: string | undefined;
}

const Rating = ({ heading, message }: RatingProps) => (
  <>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1} isHeading>
      {heading}
    </BodyText>
    <BodyText style={styles.message}>{message}</BodyText>
  </>
);

/** Shows how a session's load and intensity were rated, with a message on each. */
export const AnalysisView = ({ session: { sessionType, volume, intensity } }: { session: Analysis }) => (
  <CardContainer title={translate('analysisView.Load & Intensity')} shareable testID="analysisView">
    <Rating
      heading={`${levelText(volume.performance, sessionType)} ${translate('common.Load')}`}
      message={volume.trevaniMessage}
    />
    <View style={styles.divider} />
    <Rating
      heading={`${levelText(intensity.performance, sessionType)} ${translate('common.Intensity')}`}
      message={intensity.trevaniMessage}
    />
  </CardContainer>
);

const styles = StyleSheet.create({
  message: { marginTop: scaleModerate(8) },
  divider: { height: 2, marginVertical: scaleModerate(24), backgroundColor: appColors.GREYS_GREY_3 },
});
