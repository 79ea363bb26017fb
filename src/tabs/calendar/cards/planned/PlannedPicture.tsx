import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import type { PlannedSession } from '@/calendar/DayCards';
import { isGame } from '@/calendar/SessionTypes';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnix, timeOfDay } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { selectDaysUntilMatch } from '@/tabs/calendar/cards/selectDaysUntilMatch';
import { getRandomImage } from './randomImage';

const MatchTitle = ({ opponentName = '', kickOffTime, time }: PlannedSession) => {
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

/** A picture with a match's opponent and kick-off on it, or with the days from a training to the next match. */
export const PlannedPicture = ({ session }: { session: PlannedSession }) => {
  const daysUntilMatch = useAppSelector(selectDaysUntilMatch(session.time));
  const player = useAppSelector(({ profile }) => profile.profileData) ?? {};
  /** Kept in the state, so that drawing the card again does not choose another picture. */
  const [random] = useState(Math.random);
  return (
    <ImageBackground
      source={getRandomImage(session.sessionType, player, random)}
      imageStyle={styles.image}
      style={styles.picture}
    >
      <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />
      {isGame(session) ? (
        <MatchTitle {...session} />
      ) : (
        daysUntilMatch !== undefined && (
          <BodyText style={styles.title}>
            {`${translate('plannedSessionCardImageSection.Match Day -')}${daysUntilMatch}`}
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
