import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { numeric, required } from '@/common/forms/validators';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import LabelledInputField from './LabelledInputField';
import type { TextFieldProps } from './TextInputCore';

export const SCORE_VALIDATORS = [required, numeric];
const MAX_SCORE_LENGTH = 3;

interface ScoreFieldProps extends TextFieldProps {
  isOpponent?: boolean;
}

/** The number of goals of one team, below the team's name. */
export const ScoreField = ({ isOpponent = false, ...field }: ScoreFieldProps) => {
  const side = translate(isOpponent ? 'common.Opposition' : 'common.Your score');
  return (
    <LabelledInputField
      {...field}
      label={side.toUpperCase()}
      labelAsError
      placeholder={side}
      accessibilityLabel={side}
      inputMode="numeric"
      maxLength={MAX_SCORE_LENGTH}
      returnKeyType="done"
      showCheck
      containerStyle={styles.side}
    />
  );
};

/** The final score of a match: one field for each team, the user's own team first. */
export const ScoreFields = ({ children }: { children: ReactNode }) => (
  <View>
    <BodyText style={styles.heading}>{translate('common.Final score?').toUpperCase()}</BodyText>
    <View style={styles.sides}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, marginBottom: scaleModerate(12) },
  sides: { flexDirection: 'row', gap: scaleModerate(24) },
  side: { flex: 1 },
});
