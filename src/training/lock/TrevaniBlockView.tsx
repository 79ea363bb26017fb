import { useLayoutEffect, useRef, useState } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RecoveryTip, RecoveryWorkout } from '@/calendar/AdviceCard';
import { SessionTypes } from '@/calendar/SessionTypes';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { setInert } from '@/platform/controls/paging';
import { type Analysis, AnalysisView } from '@/training/advice/AnalysisView';
import { RecoveryCard } from '@/training/advice/RecoveryCard';
import { RecoveryCard2 } from '@/training/advice/RecoveryCard2';
import { KinetagBlockView } from './KinetagBlockView';
import { lockInterpolation } from './lockInterpolation';

const sampleSession = (): Analysis => ({
  sessionType: SessionTypes.training,
  volume: {
    performance: 'OPTIMAL',
    trevaniMessage: translate('trevaniBlockView.Spot on! That amount of work is perfect for MD-4'),
  },
  intensity: {
    performance: 'LOW',
    trevaniMessage: translate('trevaniBlockView.Push the tempo Your intensity as lower than expected'),
  },
});

const sampleTip = (): RecoveryTip => ({
  cardType: 1,
  title: translate('trevaniBlockView.Keep the weight off between sessions'),
  description: translate(
    'trevaniBlockView.If you wish to get in some additional endurance work within 48 hours of the last session, make sure it is non weight-bearing',
  ),
  tag: translate('trevaniBlockView.Load Management - Gym'),
  playerRating: 0,
  imageUrl: 'CyclingIndoor2.jpg',
});

const sampleWorkout = (): RecoveryWorkout => ({
  cardType: 2,
  activity: translate('trevaniBlockView.High Intensity Intervals (Bike or Row)'),
  subHeading: translate(
    'trevaniBlockView.An intensive non weight-bearing session is perfect for improving endurance',
  ),
  duration: "6'",
  intensity: translate('trevaniBlockView.High'),
  timeframeHeading: translate('common.Within'),
  within: translate('trevaniBlockView.48 hrs'),
  tag: translate('trevaniBlockView.Load Management - Gym'),
  imageUrl: 'Rowing1.jpg',
  exercises: [],
});

interface TrevaniBlockViewProps {
  /** How far the list around the block has scrolled. */
  scrollY: Animated.Value;
  /** The distance from the list's top to the end of the block; 0 until it has been measured. */
  fullDayCardHeight: number;
}

/** Sample advice under a lock, for players without a pod. */
export const TrevaniBlockView = ({ scrollY, fullDayCardHeight }: TrevaniBlockViewProps) => {
  const [height, setHeight] = useState(1);
  const samples = useRef<View>(null);
  // The keyboard focus must not reach the samples. The lock above them only stops taps.
  useLayoutEffect(() => setInert(samples.current, true), []);
  const contentOffset = scrollY.interpolate({
    ...lockInterpolation(height, fullDayCardHeight),
    extrapolate: 'clamp',
  });

  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} testID="coachingTeaser">
      <View ref={samples} aria-hidden style={styles.samples}>
        <BodyText style={styles.heading}>{translate('calendarScreen.Session Analysis')}</BodyText>
        <AnalysisView session={sampleSession()} />
        <BodyText style={styles.heading}>{translate('calendarScreen.Sports science advice')}</BodyText>
        <View style={styles.advice}>
          <RecoveryCard tip={sampleTip()} />
          <RecoveryCard2 workout={sampleWorkout()} />
        </View>
      </View>
      <KinetagBlockView contentOffset={contentOffset} />
    </View>
  );
};

const styles = StyleSheet.create({
  samples: { marginBottom: scaleModerate(20) },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    marginTop: scaleModerate(8),
    marginBottom: scaleModerate(12),
    marginHorizontal: '5%',
  },
  advice: { alignSelf: 'center', width: '90%', gap: scaleModerate(20) },
});
