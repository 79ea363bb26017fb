import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import { useAppSelector } from '@/core/store/hooks';
import { podSimulator } from '@/platform/pod/simulator/podSimulator';
import { LiveSessionScreen } from '@/teams/live/LiveSessionScreen';
import { selectHasLiveSessionStarted } from '@/teams/live/liveSessionSelectors';
import { StartLiveSessionScreen } from '@/teams/live/StartLiveSessionScreen';

/** In the browser, the squad's simulated pods are in range while this screen is open. */
const simulateSquadInRange = () => {
  podSimulator?.setSquadInRange(true);
  return () => podSimulator?.setSquadInRange(false);
};

/** The first tab of live coaching. */
export const SessionScreen = () => {
  const hasStarted = useAppSelector(selectHasLiveSessionStarted);
  useOnMount(simulateSquadInRange);
  return (
    <SafeAreaScreen testID="liveSessionScreen">
      {hasStarted ? <LiveSessionScreen /> : <StartLiveSessionScreen />}
    </SafeAreaScreen>
  );
};
