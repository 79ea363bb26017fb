import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import ProfileImage from '@/profile/avatar/ProfileImage';
import type { SessionDetailsProps } from './sessionDetailsScene';

type SessionTitleProps = Pick<SessionDetailsProps, 'playerName' | 'playerImage' | 'playerPosition'> & {
  title: string;
};

const PICTURE_SIZE = 55;

/** The heading of a session's figures: a team mate's name and picture, or the session's title. */
export const SessionTitle = ({ playerName, playerImage, playerPosition, title }: SessionTitleProps) =>
  playerName ? (
    <View style={styles.player}>
      <ProfileImage image={playerImage} imageSize={PICTURE_SIZE} />
      <BodyText style={styles.name} numberOfLines={2}>
        {playerName}
      </BodyText>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{playerPosition}</BodyText>
    </View>
  ) : (
    <View style={styles.title}>
      <BodyText style={styles.titleText} numberOfLines={1} isHeading>
        {title}
      </BodyText>
    </View>
  );

const styles = StyleSheet.create({
  player: { minHeight: scaleModerate(140), alignItems: 'center', justifyContent: 'center' },
  name: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    marginTop: scaleModerate(8),
    textAlign: 'center',
  },
  title: { height: scaleModerate(50), justifyContent: 'center', paddingHorizontal: scaleModerate(20) },
  titleText: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
});
