import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  HalvornText,
  ListSwitchItem,
  type SheetHandle,
  SlideUpModalWithHeader,
  scaleModerate,
  Touchable,
} from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { type PodSimulator, podSimulator } from '@/platform/pod/simulator/podSimulator';
import type { PodFault } from '@/platform/pod/simulator/SimulatedPods';
import { type PodChoice, podChoices, podPlaces } from '@/platform/pod/simulator/simulatorChoices';
import { useInsets } from '@/platform/screen/insets';
import { LOW_BATTERY } from '@/pod/lowBattery';

const PODS: Record<PodChoice, string> = {
  none: 'None',
  runvik: 'Halvorn One',
  strivon: 'Earlier brand',
  newer: 'Newer model',
};

const PLACES = { dock: 'On its dock', bag: 'In the bag', vest: 'In the vest' } as const;

const BATTERIES = {
  low: { percent: 12, text: 'Low' },
  good: { percent: 84, text: 'Good' },
  full: { percent: 100, text: 'Full' },
} as const;

const batteryChoice = (percent: number) => {
  if (percent <= LOW_BATTERY) return 'low';
  return percent < 100 ? 'good' : 'full';
};

const READ_FAULTS: readonly (readonly [PodFault, string])[] = [
  ['interruptedRead', 'Loses the connection in the middle'],
  ['silentRead', 'Falls silent in the middle'],
];

const CLASSIC_FAULTS: typeof READ_FAULTS = [
  ['outOfRange', 'Out of range'],
  ['taken', 'Paired to somebody else'],
  ...READ_FAULTS,
  ['refusedFlash', 'Refuses new firmware'],
];

interface ChoiceProps<Value> {
  title: string;
  values: readonly Value[];
  chosen: Value;
  textOf: (value: Value) => string;
  onChoose: (value: Value) => void;
}

const Choice = <Value extends string | number>({
  title,
  values,
  chosen,
  textOf,
  onChoose,
}: ChoiceProps<Value>) => (
  <View style={styles.choice}>
    <HalvornText style={styles.title}>{title}</HalvornText>
    <View style={styles.values} role="radiogroup" aria-label={title}>
      {values.map((value) => (
        <Touchable
          key={value}
          accessibilityRole="radio"
          aria-checked={value === chosen}
          style={[styles.value, value === chosen && styles.chosen]}
          onPress={() => onChoose(value)}
        >
          <HalvornText>{textOf(value)}</HalvornText>
        </Touchable>
      ))}
    </View>
  </View>
);

const SimulatorSettings = ({ simulator }: { simulator: PodSimulator }) => {
  const isBluetoothOn = useAppSelector(({ bleStatus }) => bleStatus.bluetoothAdapterEnabled);
  const [state, setState] = useState(simulator.getState);
  const change = (move: () => void) => {
    move();
    setState(simulator.getState());
  };
  const isClassic = state.pod === 'runvik' || state.pod === 'strivon';
  const faults = isClassic ? CLASSIC_FAULTS : READ_FAULTS;
  return (
    <>
      <Choice
        title="Pod beside you"
        values={podChoices}
        chosen={state.pod}
        textOf={(pod) => PODS[pod]}
        onChoose={(pod) => change(() => simulator.choosePod(pod))}
      />
      {state.pod !== 'none' && !state.isOn && (
        <HalvornText style={styles.note}>It has switched itself off. Tap it to switch it on.</HalvornText>
      )}
      {isClassic && (
        <Choice
          title="Where it is"
          values={podPlaces}
          chosen={state.place}
          textOf={(place) => PLACES[place]}
          onChoose={(place) => change(() => simulator.moveTo(place))}
        />
      )}
      {state.pod !== 'none' && (
        <>
          <Choice
            title="Battery"
            values={['low', 'good', 'full'] as const}
            chosen={batteryChoice(state.battery)}
            textOf={(choice) => BATTERIES[choice].text}
            onChoose={(choice) => change(() => simulator.setBattery(BATTERIES[choice].percent))}
          />
          {faults.map(([fault, text]) => (
            <ListSwitchItem
              key={fault}
              style={styles.row}
              toggleText={text}
              isSelected={state.faults.includes(fault)}
              onToggleChange={(isOn) => change(() => simulator.setFault(fault, isOn))}
            />
          ))}
        </>
      )}
      <ListSwitchItem
        style={styles.row}
        toggleText="The phone's Bluetooth"
        isSelected={isBluetoothOn}
        onToggleChange={simulator.switchBluetooth}
      />
      {isClassic && (
        <Touchable style={styles.play} onPress={() => change(() => simulator.addSession(60))}>
          <HalvornText style={styles.playText}>Play for an hour with it</HalvornText>
          <HalvornText style={styles.sessions}>{`${state.sessions} sessions on the pod`}</HalvornText>
        </Touchable>
      )}
    </>
  );
};

/** Chooses the simulated pod that the tracker finds in a browser. */
export const PodSimulatorControl = () => {
  const sheet = useRef<SheetHandle>(null);
  const { top } = useInsets();
  return (
    podSimulator && (
      <>
        <Touchable
          style={[styles.opener, { top: top + scaleModerate(4) }]}
          onPress={() => sheet.current?.open()}
          accessibilityLabel="Simulated pod"
        >
          <HalvornText style={styles.openerText}>SIMULATED POD</HalvornText>
        </Touchable>
        <SlideUpModalWithHeader
          modalRef={sheet}
          header="Simulated pod"
          icon="icon24PxCross"
          adjustToContentHeight
          style={styles.sheet}
        >
          <SimulatorSettings simulator={podSimulator} />
        </SlideUpModalWithHeader>
      </>
    )
  );
};

const styles = StyleSheet.create({
  opener: {
    position: 'absolute',
    left: scaleModerate(12),
    minHeight: scaleModerate(28),
    justifyContent: 'center',
    paddingHorizontal: scaleModerate(8),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: appColors.GREYS_GREY_4,
    borderRadius: scaleModerate(4),
  },
  openerText: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_2, color: appColors.GREYS_GREY_5 },
  sheet: { padding: scaleModerate(16), paddingTop: 0 },
  choice: { marginBottom: scaleModerate(12) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, marginBottom: scaleModerate(6) },
  values: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleModerate(8) },
  value: {
    minHeight: scaleModerate(40),
    justifyContent: 'center',
    paddingHorizontal: scaleModerate(12),
    borderWidth: 1,
    borderColor: appColors.GREYS_GREY_3,
    borderRadius: scaleModerate(4),
  },
  chosen: { borderColor: appColors.PRIMARY_HALVORN_ORANGE },
  note: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, marginBottom: scaleModerate(12) },
  row: { minHeight: scaleModerate(44), justifyContent: 'center' },
  play: { minHeight: scaleModerate(52), justifyContent: 'center', alignItems: 'center' },
  sessions: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  playText: { ...appTypography.MARK_PRO_DARK_THEME_LINK_PRIMARY_LINK },
});
