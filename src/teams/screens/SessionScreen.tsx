import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import { useAppSelector } from '@/core/store/hooks';
import { podSimulator } from '@/platform/pod/simulator/podSimulator';
import { LiveSessionScreen } from '@/teams/live/LiveSessionScreen';
import { selectHasLiveSessionStarted } from '@/teams/live/liveSessionSelectors';
import { StartLiveSessionScreen } from '@/teams/live/StartLiveSessionScreen';

/** In a browser, the squad's simulated pods are in range as long as this screen is mounted. */
const bringSimulatedSquad = () => {
  podSimulator?.setSquadInRange(true);
  return () => podSimulator?.setSquadInRange(false);
};

/** The first tab of live coaching. */
export const SessionScreen = () => {
  const hasStarted = useAppSelector(selectHasLiveSessionStarted);
  useOnMount(bringSimulatedSquad);
  return (
    <SafeAreaScreen testID="liveSessionScreen">
      {hasStarted ? <LiveSessionScreen /> : <StartLiveSessionScreen />}
    </SafeAreaScreen>
  );
};
