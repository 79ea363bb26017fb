import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import ProfileImage from '@/profile/avatar/ProfileImage';

interface SquadHeadingProps {
  badgeUrl?: string;
  teamName?: string;
  squadName?: string;
  /** Shown below the names. */
  children?: ReactNode;
}

/** The team and the squad whose session is shown. */
export const SquadHeading = ({ badgeUrl, teamName, squadName, children }: SquadHeadingProps) => (
  <View style={styles.row}>
    <ProfileImage isSquadBadge imageSize={50} image={badgeUrl ? { uri: badgeUrl } : null} />
    <View style={styles.names}>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4} numberOfLines={1}>
        {teamName}
      </BodyText>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4} numberOfLines={1}>
        {squadName}
      </BodyText>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(16) },
  names: { flex: 1 },
});
