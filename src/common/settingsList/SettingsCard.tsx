import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import SettingsListItem from './SettingsListItem';
import SettingsPicker from './SettingsPicker';

interface SettingsCardProps {
  heading: string;
  /** Shown next to the heading. */
  icon?: IconName;
  children: ReactNode;
}

/** A titled card with rows of settings. */
export const SettingsCard = ({ heading, icon, children }: SettingsCardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      {icon && <Icon name={icon} size={ICON_SIZE} color={appColors.PRIMARY_HALVORN_ORANGE} />}
      <BodyText style={styles.heading} isHeading>
        {heading}
      </BodyText>
    </View>
    {children}
  </View>
);

/** Separates a row from the row above it. */
const SettingsLine = () => <View style={styles.line} />;

type SettingsRowProps = Omit<ComponentProps<typeof SettingsListItem>, 'containerStyle'>;

/** One row of a settings card. */
export const SettingsRow = (props: SettingsRowProps) => (
  <>
    <SettingsLine />
    <SettingsListItem {...props} containerStyle={[styles.row, props.textOnly && styles.textRow]} />
  </>
);

/** One row of a settings card, with a value that the user chooses from a list. */
export const SettingsPickerRow = (
  props: Omit<ComponentProps<typeof SettingsPicker>, 'containerStyle' | 'settings'>,
) => (
  <>
    <SettingsLine />
    <SettingsPicker {...props} settings containerStyle={styles.row} />
  </>
);

type CommandRowProps = Pick<SettingsRowProps, 'additionalText' | 'testID'> & {
  text: string;
  onPress: () => void;
};

/** A row that opens a screen or performs an action. */
export const CommandRow = ({ text, additionalText, testID, onPress }: CommandRowProps) => (
  <SettingsRow
    {...(additionalText ? { text, additionalText, maxNumberOfLines: 3 } : { settingText: text })}
    rightButtonName="angle-right"
    iconSize={24}
    testID={testID}
    onPress={onPress}
  />
);

const ICON_SIZE = scaleModerate(20);

const styles = StyleSheet.create({
  card: {
    ...sharedStyles.defaultCardStyle,
    marginHorizontal: scaleModerate(16),
    marginBottom: scaleModerate(16),
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(8), padding: scaleModerate(16) },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, flex: 1 },
  /** The row is tall enough to hit with cold fingers. */
  row: { minHeight: scaleModerate(56), paddingHorizontal: scaleModerate(16) },
  textRow: { alignItems: 'center', gap: scaleModerate(16) },
  line: { height: 1, marginHorizontal: scaleModerate(16), backgroundColor: appColors.GREYS_GREY_2 },
});
