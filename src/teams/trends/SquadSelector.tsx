import { StyleSheet } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import type { TeamTrendSquadSelectProps } from './teamTrendScene';

type SquadSelectorProps = TeamTrendSquadSelectProps & { squadName: string };

/** The name of the shown squad. A tap lets the user choose another one. */
export const SquadSelector = ({ squadName, ...selection }: SquadSelectorProps) => (
  <Touchable
    style={styles.row}
    onPress={() => {
      Analytics.trackEvent('SquadSelector', 'Squad Select pressed');
      router.open('teamTrendSquadSelectScreen', selection);
    }}
  >
    <BodyText style={styles.name} numberOfLines={1}>
      {squadName}
    </BodyText>
    <Icon name="icon24PxChevronDown" size={scaleModerate(20)} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    maxWidth: '90%',
    minHeight: scaleModerate(44),
    gap: scaleModerate(8),
  },
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, flexShrink: 1 },
});
