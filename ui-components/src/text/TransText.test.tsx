import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { HalvornText } from './HalvornText';
import { TransText } from './TransText';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test('uses the bold font file for the parts that are marked bold', () => {
  render(
    <TransText
      i18nKey="use-default-value"
      defaultValue="Join <bold>{{0}}</bold> or <bold>leave</bold> now"
      values={['Lions']}
      style={{ color: 'red' }}
    />,
  );
  expect(screen.getByText('Join Lions or leave now')).toBeTruthy();
  for (const part of ['Lions', 'leave']) {
    expect(styleOf(part)).toMatchObject({ fontFamily: 'MarkPro-Bold', color: 'red' });
    expect(styleOf(part)).not.toHaveProperty('fontWeight');
  }
  expect(styleOf('Join Lions or leave now')).toMatchObject({ fontFamily: 'MarkPro-Book', color: 'red' });
});

test('a text keeps its size, whatever font size is set on the phone', () => {
  const text = '72 kg';
  render(<HalvornText style={{ marginTop: 4 }}>{text}</HalvornText>);
  expect(screen.getByText(text).props.allowFontScaling).toBe(false);
  expect(styleOf(text)).toMatchObject({ fontFamily: 'MarkPro-Book', color: '#ffffff', marginTop: 4 });
});
