import { Image, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useAppSelector } from '@/core/store/hooks';

/** Shows the badges of clubs that use the pod. */
export const ClubBadgesRow = () => {
  const badges = useAppSelector(({ intro }) => intro.badges);
  return (
    <View style={styles.row}>
      {badges.map(({ badgeID, clubIcon }) => (
        <View key={badgeID} style={styles.badgeContainer}>
          {/* The server's addresses may contain spaces, which are not part of the file names. */}
          <Image source={{ uri: clubIcon.replace(/\s/g, '') }} style={styles.badge} resizeMode="contain" />
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginHorizontal: scaleModerate(15),
    marginBottom: scaleModerate(30),
  },
  badgeContainer: {
    flexShrink: 1,
    width: scaleModerate(100),
    height: scaleModerate(50),
    alignItems: 'center',
  },
  badge: { width: scaleModerate(50), height: scaleModerate(50) },
});
