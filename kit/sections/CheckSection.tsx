import { CheckboxListItem, LabelledCheckBox, PillButton, RadioButton, Switch } from 'ui-components';
import CheckBox from 'ui-components/checks/CheckBox';
import { Example, Row } from '../Example';
import { report } from '../reports';
import { WithState } from '../WithState';

const consent = 'I am at least 13 years old and accept the terms, the privacy policy and the licence.';

const feet = ['Left foot', 'Right foot'];

export const CheckSection = () => (
  <>
    <Example name="CheckBox">
      <Row>
        <CheckBox accessibilityLabel="Warm-up" onChange={(value) => report('CheckBox', value)} />
        <CheckBox accessibilityLabel="Match" checked onChange={(value) => report('CheckBox', value)} />
      </Row>
    </Example>
    <Example name="LabelledCheckBox">
      <LabelledCheckBox
        accessibilityLabel="Accept the terms"
        onPress={(value) => report('LabelledCheckBox', value)}
      >
        {consent}
      </LabelledCheckBox>
    </Example>
    <Example name="CheckboxListItem: live, disabled">
      <WithState name="CheckboxListItem" initialValue={false}>
        {(value, change) => (
          <CheckboxListItem itemText="Goalkeepers" isSelected={value} onPress={() => change(!value)} />
        )}
      </WithState>
      <CheckboxListItem itemText="Defenders" isSelected isDisabled />
      <CheckboxListItem itemText="Strikers" isDisabled />
    </Example>
    <Example name="RadioButton" isWide>
      <WithState name="RadioButton" initialValue="Left foot">
        {(value, change) =>
          feet.map((foot) => (
            <RadioButton
              key={foot}
              displayText={foot}
              isSelected={foot === value}
              onPress={() => change(foot)}
            />
          ))
        }
      </WithState>
    </Example>
    <Example name="PillButton">
      <WithState name="PillButton" initialValue="Left foot">
        {(value, change) => (
          <Row>
            {feet.map((foot) => (
              <PillButton
                key={foot}
                displayText={foot}
                isSelected={foot === value}
                onPress={() => change(foot)}
              />
            ))}
          </Row>
        )}
      </WithState>
    </Example>
    <Example name="Switch: live, change refused, disabled">
      <Row>
        <WithState name="Switch" initialValue={false}>
          {(value, change) => <Switch accessibilityLabel="Live" value={value} onValueChange={change} />}
        </WithState>
        <Switch accessibilityLabel="Refused" onValueChange={(value) => report('Refused switch', value)} />
        <Switch accessibilityLabel="Disabled" disabled />
        <Switch accessibilityLabel="Disabled, on" disabled value />
      </Row>
    </Example>
  </>
);
