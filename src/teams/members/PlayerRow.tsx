import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import ProfileImage from '@/profile/avatar/ProfileImage';

interface PlayerRowProps {
  pictureUrl?: string;
  isCoach?: boolean;
  name: string;
  /** The second line, such as the position and the age. */
  details?: string;
  /** Shown at the right end of the row. */
  children?: ReactNode;
}

/** A member of a team, or somebody who was invited or asks to join. */
export const PlayerRow = ({ pictureUrl, isCoach, name, details, children }: PlayerRowProps) => (
  <View style={styles.row}>
    <ProfileImage image={pictureUrl ? { uri: pictureUrl } : null} imageSize={46} isCoach={isCoach} />
    <View style={styles.texts}>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2} numberOfLines={1}>
        {name}
      </BodyText>
      {Boolean(details) && (
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1} numberOfLines={2}>
          {details}
        </BodyText>
      )}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(16),
    paddingHorizontal: scaleModerate(24),
    paddingVertical: scaleModerate(10),
  },
  texts: { flex: 1, gap: scaleModerate(2) },
});
