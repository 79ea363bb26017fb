import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { Field } from '@/common/forms/Field';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm } from '@/common/forms/useForm';
import type { Validator } from '@/common/forms/Validator';
import { TeamPage } from './TeamPage';

/** Forms that ask for nothing but a name. */
export type NameForm = 'createTeamForm' | 'editTeamForm' | 'createSquadForm' | 'editSquadForm';

declare module '@/common/forms/Forms' {
  interface Forms extends Record<NameForm, { name: string }> {}
}

interface NamePageProps {
  scene: SceneKey;
  title: string;
  formName: NameForm;
  /** Of what is there already; a new one starts from what was typed last, unless the form ends with the screen. */
  initialName?: string;
  endsWithScreen?: boolean;
  rules: readonly Validator[];
  label: string;
  placeholder: string;
  isReadOnly?: boolean;
  button: string;
  isSaving: boolean;
  onSubmit: (name: string) => unknown;
  /** Above the name. */
  picture: ReactNode;
  /** Between the name and the button. */
  children?: ReactNode;
  /** Below the button. */
  secondButton?: ReactNode;
}

/** Gives a team or a squad its name. */
export const NamePage = ({
  scene,
  title,
  formName,
  initialName,
  endsWithScreen = false,
  rules,
  label,
  placeholder,
  isReadOnly = false,
  button,
  isSaving,
  onSubmit,
  picture,
  children,
  secondButton,
}: NamePageProps) => {
  const form = useForm(formName, {
    initialValues: initialName === undefined ? undefined : { name: initialName },
    endsWithScreen,
    onSubmit: ({ name = '' }) => onSubmit(name),
  });
  return (
    <TeamPage scene={scene} title={title} isSaving={isSaving}>
      <View style={styles.page}>
        <KeyboardAwareContainer scrollEnabled contentContainerStyle={styles.content}>
          {picture}
          <Field form={form} name="name" validate={rules}>
            {(field) => (
              <LabelledInputField
                {...field}
                label={label.toUpperCase()}
                labelRenderWhenValid
                placeholder={placeholder}
                editable={!isReadOnly}
                selectTextOnFocus={initialName !== undefined}
                autoCapitalize="words"
                returnKeyType="done"
                showCheck={!isReadOnly}
                onSubmitEditing={form.submit}
                testID={`${scene}Name`}
              />
            )}
          </Field>
          {children}
          <View style={styles.buttons}>
            <SubmitButton form={form}>{button}</SubmitButton>
            {secondButton}
          </View>
        </KeyboardAwareContainer>
      </View>
    </TeamPage>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, gap: scaleModerate(24), padding: scaleModerate(24) },
  buttons: { marginTop: 'auto', gap: scaleModerate(12) },
});
