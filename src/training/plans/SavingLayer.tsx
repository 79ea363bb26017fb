import { StyleSheet, View } from 'react-native';
import LogoVideoLoader from '@/common/components/LogoVideoLoader';
import { useAppSelector } from '@/core/store/hooks';

/** Lies over a screen while the server schedules a plan. */
export const SavingLayer = () => {
  const isSaving = useAppSelector(({ trainingPlans }) => trainingPlans.isSavingPlan);
  return (
    isSaving && (
      <View style={styles.layer}>
        <LogoVideoLoader />
      </View>
    )
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#101010cc' },
});
