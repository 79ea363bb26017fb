import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import ProfileImage from '@/profile/avatar/ProfileImage';

interface PictureHeadingProps {
  pictureUrl?: string;
  /** True for a player's picture, false for a badge. */
  isPlayer?: boolean;
  name?: string;
  /** A squad of the team. */
  squadName?: string;
  /** A question or message about the player, team or squad. */
  text?: string;
  note?: string;
}

/** The player, team or squad that a screen is about. */
export const PictureHeading = ({
  pictureUrl,
  isPlayer = false,
  name,
  squadName,
  text,
  note,
}: PictureHeadingProps) => (
  <View style={styles.heading}>
    <ProfileImage
      image={pictureUrl ? { uri: pictureUrl } : null}
      isSquadBadge={!isPlayer}
      backgroundColor={appColors.PRIMARY_HALVORN_WHITE}
    />
    {name && (
      <BodyText style={styles.name} numberOfLines={2}>
        {name}
      </BodyText>
    )}
    {squadName && (
      <BodyText style={styles.text} numberOfLines={2}>
        {squadName}
      </BodyText>
    )}
    {text && (
      <BodyText style={styles.text} numberOfLines={MAX_TEXT_LINES}>
        {text}
      </BodyText>
    )}
    {note && <BodyText style={styles.text}>{note}</BodyText>}
  </View>
);

/** The text may contain a team's name, which can be very long. */
const MAX_TEXT_LINES = 5;

const styles = StyleSheet.create({
  heading: {
    alignItems: 'center',
    gap: scaleModerate(12),
    paddingHorizontal: scaleModerate(24),
    paddingVertical: scaleModerate(16),
  },
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
});
