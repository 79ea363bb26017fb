import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { NO_TOUCH_SLOP } from 'ui-components/buttons/touchSlop';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';

interface QuestionLinkProps {
  question: string;
  link: string;
  testID?: string;
  onPress: () => void;
}

/** A question that ends with a link, such as "No account? Sign up here". */
export const QuestionLink = ({ question, link, testID, onPress }: QuestionLinkProps) => (
  <View style={styles.line}>
    <BodyText style={styles.question}>{question}</BodyText>
    <ActionButton
      textOnlyButton
      textUnderline
      buttonStyle={styles.link}
      hitSlop={NO_TOUCH_SLOP}
      accessibilityLabel={`${question} ${link}`}
      buttonTestID={testID}
      onPress={onPress}
    >
      {link}
    </ActionButton>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  question: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, marginRight: scaleModerate(4) },
  link: { justifyContent: 'center', minHeight: scaleModerate(44) },
});
