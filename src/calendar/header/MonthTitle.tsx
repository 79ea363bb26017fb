import { StyleSheet } from 'react-native';
import { HalvornText, Icon, scaleModerate } from 'ui-components';
import { Touchable } from 'ui-components/buttons/Touchable';
import appTypography from '@/common/styles/appTypography';
import { usePageTitleRef } from './useTitleFocus';

interface MonthTitleProps {
  title: string;
  /** The direction in which a tap moves the calendar. Without it, the title can't be tapped. */
  direction?: 'up' | 'down';
  onPress?: () => void;
  testID: string;
}

/** The month's name above its weeks. A tap on it opens or closes the month grid. */
export const MonthTitle = ({ title, direction, onPress, testID }: MonthTitleProps) => (
  <Touchable
    ref={usePageTitleRef()}
    disabled={!direction}
    accessibilityRole={direction ? 'button' : 'header'}
    aria-expanded={direction ? direction === 'up' : undefined}
    onPress={onPress}
    accessibilityLabel={title}
    testID={testID}
    style={styles.header}
  >
    <HalvornText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}>
      {title.toUpperCase()}
    </HalvornText>
    {direction && (
      <Icon name="icon24PxChevronDown" size={scaleModerate(16)} style={direction === 'up' && styles.up} />
    )}
  </Touchable>
);

export const MONTH_TITLE_HEIGHT = scaleModerate(44);

const styles = StyleSheet.create({
  header: {
    height: MONTH_TITLE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleModerate(4),
  },
  up: { transform: [{ rotate: '180deg' }] },
});
