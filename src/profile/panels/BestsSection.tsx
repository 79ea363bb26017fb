import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { SessionTypeFilterSelector } from '@/common/fields/SessionTypeFilterSelector';
import { Loaded } from '@/common/loading/Loaded';
import type { Load } from '@/common/loading/useLoad';
import appTypography from '@/common/styles/appTypography';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { offeredSessionType } from '@/core/reference/sessionTypes';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getPersonalBestMetrics, hasBests, type PersonalBests } from '@/profile/PersonalBests';
import { ProfilePerformanceCardView } from './ProfilePerformanceCardView';

interface BestsSectionProps {
  playerId: number;
  bests: PersonalBests | undefined;
  load: Load;
  /** Also shows metrics that were never measured. */
  showCardIfZero?: boolean;
  style: StyleProp<ViewStyle>;
}

/** A player's personal bests in the kind of session that the user chooses. */
export const BestsSection = ({ playerId, bests, load, showCardIfZero, style }: BestsSectionProps) => {
  const userType = useAppSelector(({ userData }) => userData.userType);
  const ownSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const [chosenFilter, setChosenFilter] = useState(SessionTypeFilter.ALL_SESSIONS);
  const filter = offeredSessionType(chosenFilter, userType, ownSportId);
  return (
    <View style={style}>
      <BodyText style={styles.heading} isHeading>
        {translate('common.Personal Best')}
      </BodyText>
      <SessionTypeFilterSelector
        userType={userType}
        sportId={ownSportId}
        selectedSessionTypeFilter={filter}
        handleCallback={setChosenFilter}
        style={styles.filter}
      />
      <Loaded load={load} hasContent={bests && hasBests(bests)}>
        {() => (
          <ProfilePerformanceCardView
            bests={bests && getPersonalBestMetrics(bests, filter)}
            showCardIfZero={showCardIfZero}
            playerId={playerId}
            sessionTypeFilter={filter}
          />
        )}
      </Loaded>
    </View>
  );
};

const styles = StyleSheet.create({
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  filter: { paddingVertical: scaleModerate(12) },
});
