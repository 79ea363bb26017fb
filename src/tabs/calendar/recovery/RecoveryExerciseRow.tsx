import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RecoveryExercise } from '@/calendar/AdviceCard';
import BodyText from '@/common/components/BodyText';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

/** An exercise with its picture, description, duration and repetitions. */
export const RecoveryExerciseRow = ({ exerciseData }: { exerciseData: RecoveryExercise }) => {
  const { activity, title, duration, rep, imageUrl } = exerciseData;
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        {isLoading && <BusyIndicator containerStyle={styles.cover} />}
        <CachedImageBackground source={imageUrl} onLoadEnd={() => setIsLoading(false)} style={styles.cover} />
      </View>
      <View style={styles.texts}>
        {title && <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{title}</BodyText>}
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}>{activity}</BodyText>
        {(duration || rep) && (
          <View style={styles.details}>
            {duration && (
              <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{duration}</BodyText>
            )}
            {rep && <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{rep}</BodyText>}
          </View>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: appColors.HALVORN_GREY_1_292_F_33 },
  picture: { width: scaleModerate(157.5), minHeight: scaleModerate(97.5) },
  cover: StyleSheet.absoluteFill,
  texts: {
    flex: 1,
    justifyContent: 'center',
    gap: scaleModerate(2),
    paddingHorizontal: scaleModerate(16),
    paddingVertical: scaleModerate(10),
    borderBottomWidth: 1,
    borderColor: appColors.GREYS_GREY_3,
  },
  details: { flexDirection: 'row', justifyContent: 'space-between' },
});
