import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import { MainButton } from '@/common/buttons/MainButton';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { Field } from '@/common/forms/Field';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm } from '@/common/forms/useForm';
import type { Validator } from '@/common/forms/Validator';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { TeamPage } from './TeamPage';

/** The forms that ask only for a name. */
export type NameForm = 'createTeamForm' | 'editTeamForm' | 'createSquadForm' | 'editSquadForm';

declare module '@/common/forms/Forms' {
  interface Forms extends Record<NameForm, { name: string }> {}
}

interface NamePageProps {
  scene: SceneKey;
  title: string;
  formName: NameForm;
  /** The current name of an existing team or squad. Undefined for a new one. */
  initialName?: string;
  /** True to forget the typed name when the screen closes. */
  destroyOnUnmount?: boolean;
  rules: readonly Validator[];
  label: string;
  placeholder: string;
  isReadOnly?: boolean;
  isSaving: boolean;
  onSubmit: (name: string) => unknown;
  /** Shown above the name. */
  picture: ReactNode;
  /** Shown between the name and the button. */
  children?: ReactNode;
}

/** A screen on which the user names a team or a squad. */
export const NamePage = ({
  scene,
  title,
  formName,
  initialName,
  destroyOnUnmount = false,
  rules,
  label,
  placeholder,
  isReadOnly = false,
  isSaving,
  onSubmit,
  picture,
  children,
}: NamePageProps) => {
  const isEdit = initialName !== undefined;
  const form = useForm(formName, {
    initialValues: isEdit ? { name: initialName } : undefined,
    destroyOnUnmount,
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
                selectTextOnFocus={isEdit}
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
            <SubmitButton form={form}>
              {translate(isEdit ? 'common.Save Changes' : 'common.Continue')}
            </SubmitButton>
            {isEdit && (
              <MainButton secondary disabled={isSaving} onPress={router.pop}>
                {translate('common.Cancel')}
              </MainButton>
            )}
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
