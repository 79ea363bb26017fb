import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';

const selectTeam = () => {
  Analytics.trackEvent('TeamSelector', 'Team Select pressed');
  router.open('teamSelectScreen');
};

/** The name of the team that is shown. A tap lets the user choose another one. */
export const TeamSelector = ({ teamName, style }: { teamName: string; style?: StyleProp<ViewStyle> }) => (
  <Touchable style={[styles.row, style]} onPress={selectTeam}>
    <BodyText style={styles.name} numberOfLines={1}>
      {teamName.toUpperCase()}
    </BodyText>
    <Icon name="icon24PxChevronRight" size={scaleModerate(20)} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, flexShrink: 1 },
});
