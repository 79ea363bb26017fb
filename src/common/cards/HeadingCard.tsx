import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import { IconButton } from 'ui-components/buttons/IconButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

type HeadingCardProps = {
  headingText?: string;
  /** Adds a button that leaves the screen. The card then has no close button. */
  hasBackButton?: boolean;
  hasCloseButton?: boolean;
  closeCallback?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const HeadingCard = ({
  headingText = '',
  hasBackButton = false,
  hasCloseButton = false,
  closeCallback,
  style,
  children,
}: HeadingCardProps) => {
  const showsClose = hasCloseButton && !hasBackButton;
  return (
    <View style={[sharedStyles.defaultCardStyle, style]}>
      <View style={styles.headingRow}>
        {hasBackButton && (
          <IconButton
            name="icon24PxArrowLeftBack"
            style={styles.button}
            onPress={() => router.pop()}
            accessibilityLabel={translate('common.Back')}
          />
        )}
        <BodyText
          style={[
            styles.heading,
            hasBackButton && styles.headingAfterBack,
            showsClose && styles.headingBeforeClose,
          ]}
        >
          {headingText}
        </BodyText>
        {showsClose && (
          <IconButton
            name="icon24PxCross"
            style={styles.button}
            onPress={closeCallback}
            accessibilityLabel={translate('teamInvitationResponseScreen.Dismiss')}
          />
        )}
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  headingRow: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: scaleModerate(22),
    paddingLeft: scaleModerate(16),
    paddingBottom: scaleModerate(16),
  },
  button: {
    padding: scaleModerate(5),
  },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    flex: 1,
  },
  headingAfterBack: {
    textAlign: 'center',
    marginRight: scaleModerate(20),
  },
  headingBeforeClose: {
    textAlign: 'center',
    marginLeft: scaleModerate(20),
  },
  content: {
    flex: 1,
  },
});

export default HeadingCard;
