import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonPrimary, HalvornButton, HalvornText, OutlineButton, PickerButtoniOS } from 'ui-components';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import { ShareButton } from 'ui-components/buttons/ShareButton';
import ActionButton from '@/common/buttons/ActionButton';
import AppleSignInButton from '@/common/buttons/AppleSignInButton';
import { LOOK_ORDER } from '@/common/buttons/actionButtonLooks';
import { translate } from '@/i18n/translate';
import { Example, Row } from '../Example';
import { reportPress } from '../reports';

type PairProps = ComponentProps<typeof HalvornButton> & { Button: typeof HalvornButton; label: string };

const kinds = [
  { primary: true, label: 'START SESSION' },
  { primary: true, icon: 'icon24PxShare', label: 'WITH AN ICON' },
  { secondary: true, label: 'MAYBE LATER' },
  { secondary: true, orangeOutline: true, label: 'SIGN IN' },
  { whiteTextOnlyButton: true, label: 'SKIP' },
  { textOnlyButton: true, label: 'Resend the code' },
  { textOnlyButton: true, textUnderline: true, label: 'Terms and Conditions' },
] satisfies Omit<PairProps, 'Button'>[];

const press = reportPress('button');

/** The longest labels of the app's buttons, in the page's language. */
const longLabels = () => [
  translate('forgotPasswordScreen.Reset password'),
  translate('leaderboardFilterScreen.Reset Filters'),
  translate('leaderboardsScreen.Sync a session'),
];

/** Shows a button twice: enabled, and disabled next to it. */
const Pair = ({ Button, label, ...props }: PairProps) => (
  <View style={styles.pair}>
    {[false, true].map((disabled) => (
      <View key={String(disabled)} style={styles.half}>
        <Button {...props} disabled={disabled} onPress={press}>
          {label}
        </Button>
      </View>
    ))}
  </View>
);

export const ButtonSection = () => (
  <>
    <Example name="HalvornButton, and disabled">
      {kinds.map((props) => (
        <Pair key={props.label} Button={HalvornButton} {...props} />
      ))}
    </Example>
    <Example name="ActionButton, and disabled">
      {kinds.map((props) => (
        <Pair key={props.label} Button={ActionButton} {...props} />
      ))}
    </Example>
    <Example name="ActionButton: former designs, for white screens" isOnWhite>
      {LOOK_ORDER.map((look) => (
        <Row key={look}>
          <ActionButton {...{ [look]: true }} onPress={press}>
            {look}
          </ActionButton>
          <ActionButton {...{ [look]: true }} disabled>
            disabled
          </ActionButton>
        </Row>
      ))}
    </Example>
    <Example name="Long labels">
      {longLabels().map((label) => (
        <ActionButton key={label} primary noFlex onPress={press}>
          {label.toUpperCase()}
        </ActionButton>
      ))}
      {longLabels().map((label) => (
        <Pair key={label} Button={HalvornButton} secondary label={label.toUpperCase()} />
      ))}
    </Example>
    <Example name="OutlineButton, and disabled">
      <Pair Button={OutlineButton} label="LEAVE TEAM" />
    </Example>
    <Example name="ButtonPrimary">
      <ButtonPrimary onPress={press}>
        <HalvornText>Any content</HalvornText>
      </ButtonPrimary>
    </Example>
    <Example name="PickerButtoniOS">
      <PickerButtoniOS displayText="Left wing" onPress={press} />
      <PickerButtoniOS displayText="Without an arrow" hideChevron onPress={press} />
    </Example>
    <Example name="ShareButton, MoreOptionsButton">
      <Row>
        <ShareButton onSharePress={press} />
        <MoreOptionsButton onPress={press} />
      </Row>
    </Example>
    <Example name="AppleSignInButton: on iOS only">
      <AppleSignInButton onPress={press} buttonStyle={styles.signIn} />
    </Example>
  </>
);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  half: { flex: 1 },
  signIn: { height: 44, borderRadius: 4, justifyContent: 'center' },
});
