import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';

/** Offers a coach the list of players who have not synced. */
export const MissingPlayersPrompt = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.prompt}>
    <BodyText style={styles.heading} isHeading>
      {translate('squadSessionDetailsMetricsScreen.Missing Players?')}
    </BodyText>
    <BodyText style={styles.text}>
      {translate(
        'squadSessionDetailsMetricsScreen.Find out which players have not synced their session data',
      )}
    </BodyText>
    <MainButton primary onPress={onPress}>
      {translate('squadSessionDetailsMetricsScreen.View unsynced players')}
    </MainButton>
  </View>
);

const styles = StyleSheet.create({
  prompt: { padding: scaleModerate(24), gap: scaleModerate(12) },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
});
