import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import type { FormValues } from '@/common/forms/Forms';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import { getSubPositionName } from '@/core/reference/positions';
import { useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnixSeconds, formatNumber } from '@/i18n/format';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { birthDateSeconds } from '@/profile/birthDate';
import { MALE } from '@/profile/fields/GenderForm';
import { type PROFILE_EDIT_FORM, weightNumber, weightUnit } from './profileForm';

interface BuildSummaryProps {
  /** The answers from the completed pages. */
  answers: FormValues<typeof PROFILE_EDIT_FORM>;
  isInPounds: boolean;
}

const dateTextOf = (dob = '') => {
  const seconds = birthDateSeconds(dob);
  return seconds === undefined ? '' : formatDateFromUnixSeconds(seconds, 'DD MMM YYYY').toUpperCase();
};

const weightTextOf = (weight = '', isInPounds: boolean) => {
  const number = weightNumber(weight);
  return number >= 1 ? `${formatNumber(number)}${weightUnit(isInPounds).toUpperCase()}` : '';
};

/** Keeps the height of a line that has no text yet. */
const BLANK = ' ';

/** Lists the answers that the player has given so far. */
export const BuildSummary = ({ answers, isInPounds }: BuildSummaryProps) => {
  const avatar = useAppSelector(({ profile }) => profile.avatar);
  const subPositions = useAppSelector(({ position }) => position.subPositions);
  const { displayName, dob, weight, genderID, subPositionId } = answers;
  const figures = [dateTextOf(dob), weightTextOf(weight, isInPounds)].filter(Boolean).join('  ');
  const position = getSubPositionName(subPositions, subPositionId);
  return (
    <View style={[sharedStyles.defaultCardStyle, styles.card]}>
      <ProfileImage image={avatar} allowEdit showAddText={avatar === null} />
      <View style={styles.texts}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3} numberOfLines={1}>
          {displayName || BLANK}
        </BodyText>
        <View style={styles.row}>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{figures || BLANK}</BodyText>
          {genderID && <Icon name={genderID === MALE ? 'imgMaleSymbol' : 'imgFemaleSymbol'} size={20} />}
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{position}</BodyText>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: scaleModerate(16),
    padding: scaleModerate(16),
  },
  texts: { flex: 1, marginLeft: scaleModerate(16) },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: scaleModerate(6),
    marginTop: scaleModerate(4),
  },
});
