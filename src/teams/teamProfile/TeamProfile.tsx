import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import BodyText from '@/common/components/BodyText';
import CollapsibleHeaderScrollView from '@/common/paging/CollapsibleHeaderScrollView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { SessionCounts } from '@/profile/panels/SessionCounts';
import { SquadPlayerList } from '@/teams/members/SquadPlayerList';
import type { Squad, Team } from '@/teams/Team';
import { MODE_SELECTOR_HEIGHT, ProfileScreenModeSelector } from './ProfileScreenModeSelector';
import { TeamSelector } from './TeamSelector';

/** The app event that is sent when a search begins, because the list then needs more room. */
const EXPAND_PLAYERS_LIST = 'EXPAND_PLAYERS_LIST';

const TeamBar = ({ team, squad }: { team: Team; squad: Squad }) => {
  const badgeUrl = squad.badgeUrl || team.badgeUrl;
  return (
    <View style={styles.bar}>
      <ProfileImage image={badgeUrl ? { uri: badgeUrl } : null} isSquadBadge imageSize={46} />
      <View style={styles.names}>
        <TeamSelector teamName={team.teamName} />
        {team.ownedByUser && (
          <Touchable style={styles.management} onPress={() => router.open('profileSquadSelectScreen')}>
            <BodyText style={styles.managementText} numberOfLines={1}>
              {translate('profileScreen.Squad management').toUpperCase()}
            </BodyText>
            <Icon
              name="icon24PxChevronRight"
              size={scaleModerate(14)}
              color={appColors.PRIMARY_HALVORN_ORANGE}
            />
          </Touchable>
        )}
      </View>
    </View>
  );
};

/** A squad with its players. The team's name stays in view while the list scrolls. */
export const TeamProfile = ({ team, squad }: { team: Team; squad: Squad }) => {
  const { height: demoHeight } = useDemoOverlaySize();
  return (
    <CollapsibleHeaderScrollView
      key={squad.squadId}
      maxHeaderHeight={MODE_SELECTOR_HEIGHT + BAR_HEIGHT + COUNTS_HEIGHT}
      minHeaderHeight={BAR_HEIGHT}
      headerScrollable
      expandEventId={EXPAND_PLAYERS_LIST}
      expandedHeader={() => (
        <View style={styles.header}>
          <ProfileScreenModeSelector />
          <SessionCounts
            sessionCount={squad.stats?.sessions}
            trainingCount={squad.stats?.trainings}
            gameCount={squad.stats?.games}
            containerStyle={styles.counts}
          />
        </View>
      )}
      minimizedHeader={() => <TeamBar team={team} squad={squad} />}
      minimizedStyle={styles.minimized}
      // The bar starts below the mode selector. It moves up with it, and stays when the selector is out of view.
      provideMinimizeTransform={(offset) => [
        {
          translateY: offset.interpolate({
            inputRange: [0, MODE_SELECTOR_HEIGHT],
            outputRange: [0, -MODE_SELECTOR_HEIGHT],
            extrapolate: 'clamp',
          }),
        },
      ]}
      body={() => (
        <View style={{ paddingBottom: demoHeight }}>
          <SquadPlayerList team={team} squad={squad} searchFocusEventId={EXPAND_PLAYERS_LIST} />
        </View>
      )}
    />
  );
};

// The parts of the header have fixed heights, because these say how far it collapses.
const BAR_HEIGHT = scaleModerate(76);
const COUNTS_HEIGHT = scaleModerate(80);

const styles = StyleSheet.create({
  header: { flex: 1, justifyContent: 'space-between', backgroundColor: appColors.GREYS_GREY_1 },
  counts: { height: COUNTS_HEIGHT, paddingTop: scaleModerate(8) },
  minimized: { marginTop: MODE_SELECTOR_HEIGHT, alignItems: 'stretch' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(16),
    height: BAR_HEIGHT,
    paddingHorizontal: scaleModerate(24),
    backgroundColor: appColors.GREYS_GREY_1,
  },
  names: { flex: 1, gap: scaleModerate(2) },
  management: { flexDirection: 'row', alignItems: 'center', paddingVertical: scaleModerate(4) },
  managementText: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
});
