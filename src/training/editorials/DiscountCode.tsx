import { StyleSheet } from 'react-native';
import { Touchable } from 'ui-components';
import TagInfo from '@/common/cards/TagInfo';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { showToast } from '@/core/events/showToast';
import { logError } from '@/core/log';
import { translate } from '@/i18n/translate';
import { copyText } from '@/platform/device/clipboard';

const copy = (code: string) => {
  Analytics.trackEvent('Strivon Session Card', 'Copied discount code');
  copyText(code)
    .then(() => showToast(translate('editorialCard.Discount code copied!')))
    .catch(logError);
};

/** A discount code for the shop. A tap copies it. */
export const DiscountPill = ({ code }: { code: string }) => (
  <Touchable onPress={() => copy(code)} style={styles.pill}>
    <TagInfo ignoreUppercase text={`${translate('editorialCard.Code')}: ${code}`} />
  </Touchable>
);

export const CopyDiscountLine = ({ code }: { code: string }) => (
  <Touchable onPress={() => copy(code)} style={styles.line}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD}>
      {translate('common.Tap to copy discount code').toUpperCase()}
    </BodyText>
  </Touchable>
);

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', marginBottom: 'auto' },
  line: { alignItems: 'center', paddingVertical: 8 },
});
