import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, scaleByHeight } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { getSessionTypes } from '@/core/reference/sessionTypes';
import { translate } from '@/i18n/translate';
import ModalPicker from './ModalPicker';

interface SessionTypeFilterSelectorProps {
  userType: number;
  sportId: number | undefined;
  selectedSessionTypeFilter: SessionTypeFilter;
  handleCallback: (filter: SessionTypeFilter) => void;
  color?: string;
  /** Also offers the sessions that were never set up. */
  includeUncategorized?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Lets the user choose which type of session the figures are for. */
export const SessionTypeFilterSelector = ({
  userType,
  sportId,
  selectedSessionTypeFilter,
  handleCallback,
  color = appColors.PRIMARY_HALVORN_WHITE,
  includeUncategorized = false,
  style,
}: SessionTypeFilterSelectorProps) => {
  const items = getSessionTypes(userType, sportId).map(({ key: label, value }) => ({ label, value }));
  if (includeUncategorized) {
    items.push({ label: translate('common.Uncategorized'), value: SessionTypeFilter.UNCATEGORIZED });
  }
  const chosen = items.find(({ value }) => value === selectedSessionTypeFilter)?.label;

  return (
    <ModalPicker
      viewComponent={
        <View style={[styles.row, style]}>
          <BodyText style={[styles.text, { color }]}>{chosen}</BodyText>
          <Icon name="icon24PxChevronDown" size={scaleByHeight(16)} color={color} style={styles.chevron} />
        </View>
      }
      selectedValue={selectedSessionTypeFilter}
      onValueChange={handleCallback}
      accessibilityLabel={translate('squadSessionSetupScreen.Session Type')}
      testID="sessionTypeFilterSelector"
    >
      {items.map((item) => ({ ...item, key: item.value }))}
    </ModalPicker>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
  chevron: { marginLeft: scaleByHeight(10) },
});
