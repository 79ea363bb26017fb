import { StyleSheet } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import { getSportIcon } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';

/** The icon of the player's sport, above a planned match. */
export const MatchMark = () => {
  const sportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  return (
    <Icon
      name={getSportIcon(sportId)}
      size={scaleModerate(30)}
      color={appColors.PRIMARY_HALVORN_ORANGE}
      style={styles.mark}
    />
  );
};

const styles = StyleSheet.create({ mark: { marginBottom: scaleModerate(12) } });
