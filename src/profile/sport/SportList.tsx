import { FlatList, StyleSheet, View } from 'react-native';
import { Icon, type IconName, scaleModerate, Touchable } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import { getSports } from '@/core/reference/loadReferenceLists';
import { getSportIcon } from '@/core/reference/sports';

interface SportRow {
  sportId: number;
  name: string;
}

interface SportListProps {
  title: string;
  leftIcon: IconName;
  onLeave: () => void;
  isLeaveHidden?: boolean;
  sports: readonly SportRow[];
  selectedSport: number;
  onSelect: (sportId: number) => void;
  buttonText: string;
  isBusy?: boolean;
  onConfirm: () => void;
}

/** Lets the user select one sport and confirm it with the button. */
export const SportList = ({
  title,
  leftIcon,
  onLeave,
  isLeaveHidden,
  sports,
  selectedSport,
  onSelect,
  buttonText,
  isBusy,
  onConfirm,
}: SportListProps) => {
  // The sports are loaded into the store. The caller reads them there, and passes those to show.
  const load = useLoad(getSports);

  const row = ({ sportId, name }: SportRow) => {
    const isSelected = sportId === selectedSport;
    return (
      <Touchable
        style={styles.row}
        onPress={() => onSelect(sportId)}
        accessibilityRole="radio"
        aria-checked={isSelected}
        accessibilityLabel={name}
      >
        <Icon name={getSportIcon(sportId, 'icon24PxAllSports')} size={ICON} />
        <BodyText style={styles.name}>{name}</BodyText>
        <Icon
          name={isSelected ? 'componentsRadioButtonOn' : 'componentsRadioButtonOff'}
          color={isSelected ? appColors.PRIMARY_HALVORN_ORANGE : appColors.PRIMARY_HALVORN_WHITE}
        />
      </Touchable>
    );
  };

  return (
    <SafeAreaScreen testID="sportSelectionScreen">
      <ScreenHeader
        headerText={title}
        leftIcon={leftIcon}
        leftIconFunc={onLeave}
        isLeftHidden={isLeaveHidden}
        isRightHidden
      />
      <Loaded load={load} hasContent={sports.length > 0}>
        {() => (
          <>
            <FlatList
              data={sports}
              extraData={selectedSport}
              keyExtractor={({ sportId }) => String(sportId)}
              renderItem={({ item }) => row(item)}
              ItemSeparatorComponent={Separator}
              style={sharedStyles.flex1}
            />
            <View style={styles.footer}>
              <ActionButton
                primary
                noFlex
                disabled={isBusy}
                buttonTestID="setDefaultSportButton"
                onPress={onConfirm}
              >
                {buttonText.toUpperCase()}
              </ActionButton>
            </View>
          </>
        )}
      </Loaded>
    </SafeAreaScreen>
  );
};

const Separator = () => <View style={styles.separator} />;

const ICON = scaleModerate(41);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleModerate(12),
    paddingHorizontal: scaleModerate(24),
  },
  name: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flex: 1, marginHorizontal: scaleModerate(16) },
  separator: {
    height: StyleSheet.hairlineWidth,
    marginHorizontal: scaleModerate(24),
    backgroundColor: appColors.GREYS_GREY_4,
  },
  footer: { padding: scaleModerate(24) },
});
