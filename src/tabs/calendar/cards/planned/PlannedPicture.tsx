import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import type { PlannedSession } from '@/calendar/DayCards';
import { calcDaysUntilMatch } from '@/calendar/daysUntilMatch';
import { selectMatchDays } from '@/calendar/plannedDays';
import { isGame } from '@/calendar/SessionTypes';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnix, timeOfDay } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { getRandomImage } from './randomImage';

const MatchLines = ({ opponentName = '', kickOffTime, time }: PlannedSession) => {
  const kickOff = kickOffTime ?? time;
  return (
    <>
      <BodyText style={styles.title} numberOfLines={1}>{`VS ${opponentName}`}</BodyText>
      <BodyText>
        {`${translate('plannedSessionCardImageSection.Kick Off').toUpperCase()} ${timeOfDay(kickOff)}`}
        <BodyText style={styles.bar}>{'  |  '}</BodyText>
        {formatDateFromUnix(kickOff, 'dddd, MMMM DD').toUpperCase()}
      </BodyText>
    </>
  );
};

/** A planned session's title over a picture, which stays the same while the card is mounted. */
export const PlannedPicture = ({ session }: { session: PlannedSession }) => {
  const days = useAppSelector((state) => calcDaysUntilMatch(session.time, selectMatchDays(state), true));
  const player = useAppSelector(({ profile }) => profile.profileData) ?? {};
  const [random] = useState(Math.random);
  return (
    <ImageBackground
      source={getRandomImage(session.sessionType, player, random)}
      imageStyle={styles.image}
      style={styles.picture}
    >
      <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />
      {isGame(session) ? (
        <MatchLines {...session} />
      ) : (
        days !== undefined && (
          <BodyText style={styles.title}>
            {`${translate('plannedSessionCardImageSection.Match Day -')}${days}`}
          </BodyText>
        )
      )}
    </ImageBackground>
  );
};

const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, appColors.PRIMARY_HALVORN_BLACK] as const;

const styles = StyleSheet.create({
  picture: {
    minHeight: scaleByHeight(198),
    justifyContent: 'flex-end',
    padding: scaleModerate(16),
    overflow: 'hidden',
  },
  // Without a set size, the image would be as tall as its file.
  image: { width: '100%', height: '100%' },
  title: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
  bar: { color: appColors.PRIMARY_HALVORN_ORANGE },
});
