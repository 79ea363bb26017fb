import { type TranslationValues, translateMarkup } from '@/i18n/translate';
import { HalvornText, type HalvornTextProps } from './HalvornText';

type TransTextProps = {
  i18nKey: Parameters<typeof translateMarkup>[0];
  defaultValue?: string;
  values?: TranslationValues;
  style?: HalvornTextProps['style'];
};

/** A translated text. Its parts between `<bold>` and `</bold>` are shown in bold. */
export const TransText = ({ i18nKey, defaultValue = '', values, style }: TransTextProps) => (
  <HalvornText style={style}>
    {translateMarkup(i18nKey, defaultValue, values).map(({ text, isBold }, index) =>
      isBold ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text never change places
        <HalvornText key={index} style={[style, { fontWeight: 'bold' }]}>
          {text}
        </HalvornText>
      ) : (
        text
      ),
    )}
  </HalvornText>
);
