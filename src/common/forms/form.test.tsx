import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { UPDATE_FORCE_RENDER_LANG, userDataReducer } from '@/core/user/userDataSlice';
import { Field } from './Field';
import type { Form } from './Form';
import { change, initialize, reset } from './formActions';
import { formReducer } from './formSlice';
import { useForm, useFormStatus } from './useForm';
import { trimUnlessPassword } from './Validator';
import { required } from './validators';

declare module './Forms' {
  interface Forms {
    testForm: { first: string; second: string };
  }
}

const setUp = () => {
  const store = configureStore({ reducer: { form: formReducer, userData: userDataReducer } });
  const inApp = (screens: ReactNode) => <Provider store={store}>{screens}</Provider>;
  const show = (screens: ReactNode) => {
    const { rerender, unmount } = render(inApp(screens));
    return { unmount, showInstead: (others: ReactNode) => rerender(inApp(others)) };
  };
  return { store, show, values: () => store.getState().form.testForm?.values };
};

const renderedFields: string[] = [];

const TestField = ({ form, name }: { form: Form<'testForm'>; name: 'first' | 'second' }) => (
  <Field form={form} name={name} validate={[required]}>
    {({ input, meta }) => {
      renderedFields.push(name);
      return (
        <>
          <TextInput
            testID={name}
            value={input.value}
            onChangeText={input.onChange}
            onFocus={input.onFocus}
            onBlur={input.onBlur}
          />
          {meta.touched && meta.error && <Text>{`${name} fails`}</Text>}
        </>
      );
    }}
  </Field>
);

const Status = ({ form }: { form: Form<'testForm'> }) => {
  const { isValid, isSubmitting } = useFormStatus(form);
  return <Text>{`${isValid ? 'valid' : 'invalid'}${isSubmitting ? ', submitting' : ''}`}</Text>;
};

type ScreenProps = {
  fields: ('first' | 'second')[];
  title: string;
  onSubmit: (values: object) => unknown;
  destroyOnUnmount?: boolean;
};

const Screen = ({ fields, title, onSubmit, destroyOnUnmount }: ScreenProps) => {
  const form = useForm('testForm', { initialValues: { first: '' }, destroyOnUnmount, onSubmit });
  return (
    <>
      {fields.map((name) => (
        <TestField key={name} form={form} name={name} />
      ))}
      <Text onPress={form.submit}>{title}</Text>
      <Status form={form} />
    </>
  );
};

const press = (text: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(text));
  });

test('two screens of one form share its values, but each validates only its own fields', async () => {
  const onFirst = jest.fn();
  const onSecond = jest.fn();
  const { show } = setUp();
  show(
    <>
      <Screen fields={['first']} title="Send first" onSubmit={onFirst} />
      <Screen fields={['second']} title="Send second" onSubmit={onSecond} />
    </>,
  );

  await press('Send second');
  expect(onSecond).not.toHaveBeenCalled();
  expect(screen.getByText('second fails')).toBeTruthy();
  expect(screen.queryByText('first fails')).toBeNull();

  fireEvent.changeText(screen.getByTestId('second'), 'here');
  await press('Send second');
  expect(onSecond).toHaveBeenCalledWith({ first: '', second: 'here' });
  await press('Send first');
  expect(onFirst).not.toHaveBeenCalled();
});

test('a field that is no longer shown no longer makes the form invalid', async () => {
  const onSubmit = jest.fn();
  const { showInstead } = setUp().show(
    <Screen fields={['first', 'second']} title="Send" onSubmit={onSubmit} />,
  );
  fireEvent.changeText(screen.getByTestId('first'), 'here');
  expect(screen.getByText('invalid')).toBeTruthy();

  showInstead(<Screen fields={['first']} title="Send" onSubmit={onSubmit} />);
  expect(screen.getByText('valid')).toBeTruthy();
  await press('Send');
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

test('a field shows its error once it was edited and left, and ignores spaces around its value', async () => {
  const onSubmit = jest.fn();
  setUp().show(<Screen fields={['first', 'second']} title="Send" onSubmit={onSubmit} />);
  fireEvent(screen.getByTestId('first'), 'focus');
  fireEvent(screen.getByTestId('first'), 'blur');
  expect(screen.queryByText('first fails')).toBeNull();

  fireEvent.changeText(screen.getByTestId('first'), '  ');
  fireEvent(screen.getByTestId('first'), 'blur');
  expect(screen.getByText('first fails')).toBeTruthy();

  fireEvent.changeText(screen.getByTestId('first'), ' Mary Ann ');
  fireEvent.changeText(screen.getByTestId('second'), 'Lee');
  await press('Send');
  expect(onSubmit).toHaveBeenCalledWith({ first: 'Mary Ann', second: 'Lee' });
});

test('a password keeps the spaces around it', () => {
  expect(trimUnlessPassword('passwordConfirm', ' secret ')).toBe(' secret ');
  expect(trimUnlessPassword('email', ' a@b.ie ')).toBe('a@b.ie');
});

test('thunks can change and reset a form that no screen shows, and a screen fills only missing values', () => {
  const { store, show, values } = setUp();
  store.dispatch(change('testForm', 'first', 'from a thunk'));
  const { unmount } = show(<Screen fields={['first']} title="Send" onSubmit={jest.fn()} />);
  expect(screen.getByTestId('first').props.value).toBe('from a thunk');
  unmount();

  store.dispatch(reset('testForm'));
  expect(values()).toEqual({ first: '' });
  store.dispatch(change('testForm', 'first', 'edited'));
  store.dispatch(initialize('testForm', { first: 'new', second: 'new' }));
  expect(values()).toEqual({ first: 'edited', second: 'new' });
});

test('a form keeps its values while any screen shows it, and the next screen starts with an empty form', () => {
  const { store, show, values } = setUp();
  const copy = (key: string) => (
    <Screen key={key} fields={['first']} title={key} onSubmit={jest.fn()} destroyOnUnmount />
  );
  const { showInstead, unmount } = show([copy('old')]);
  fireEvent.changeText(screen.getByTestId('first'), 'typed');
  showInstead([copy('old'), copy('new')]);
  showInstead([copy('new')]);
  expect(values()).toEqual({ first: 'typed' });
  showInstead([copy('newest')]);
  expect(values()).toEqual({ first: '' });

  fireEvent.changeText(screen.getByTestId('first'), 'typed');
  act(() => {
    store.dispatch(UPDATE_FORCE_RENDER_LANG('de'));
  });
  showInstead([copy('in German')]);
  expect(values()).toEqual({ first: 'typed' });
  unmount();
  expect(values()).toBeUndefined();
});

test('a keystroke re-renders only one field', () => {
  setUp().show(<Screen fields={['first', 'second']} title="Send" onSubmit={jest.fn()} />);
  fireEvent.changeText(screen.getByTestId('second'), 'there');
  renderedFields.length = 0;
  fireEvent.changeText(screen.getByTestId('first'), 'here');
  expect(renderedFields).toEqual(['first']);
});

test('a form that is being sent can neither be sent again nor changed, on any screen that shows it', async () => {
  let finish = () => {};
  const onSubmit = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  const { show, values } = setUp();
  show(
    <>
      <Screen fields={['first']} title="Send" onSubmit={onSubmit} />
      <Screen fields={['second']} title="Elsewhere" onSubmit={onSubmit} />
    </>,
  );
  fireEvent.changeText(screen.getByTestId('first'), 'here');
  fireEvent.changeText(screen.getByTestId('second'), 'there');
  await press('Send');
  await press('Elsewhere');
  fireEvent.changeText(screen.getByTestId('first'), 'late');
  fireEvent.changeText(screen.getByTestId('second'), 'late');
  expect(values()).toEqual({ first: 'here', second: 'there' });
  expect(screen.getAllByText('valid, submitting')).toHaveLength(2);
  expect(onSubmit).toHaveBeenCalledTimes(1);
  await act(async () => finish());
  fireEvent.changeText(screen.getByTestId('first'), 'corrected');
  expect(values()).toEqual({ first: 'corrected', second: 'there' });
});

test('a form whose screen closed while it was being sent can be edited again', async () => {
  const form = <Screen fields={['first']} title="Send" onSubmit={() => new Promise(() => {})} />;
  const { show } = setUp();
  const { unmount } = show(form);
  fireEvent.changeText(screen.getByTestId('first'), 'here');
  await press('Send');
  unmount();
  show(form);
  screen.getByText('valid');
});
