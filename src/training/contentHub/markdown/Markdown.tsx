import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { HalvornText } from 'ui-components/text/HalvornText';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import appColors from '@/common/styles/appColors';
import { AutoHeightImage } from './AutoHeightImage';
import { contentHubBodyStyle } from './markdownStyles';
import { type Block, parseMarkdown, type Span } from './parseMarkdown';

interface WordsProps {
  spans: readonly Span[];
  style: StyleProp<TextStyle>;
  isHeading?: boolean;
}

const Words = ({ spans, style, isHeading }: WordsProps) => (
  <HalvornText style={style} isHeading={isHeading}>
    {spans.map(({ text, isBold, isItalic, link }, index) => (
      <HalvornText
        // biome-ignore lint/suspicious/noArrayIndexKey: the words of an article stay where they are.
        key={index}
        style={[style, isBold && styles.bold, isItalic && styles.italic, link && contentHubBodyStyle.link]}
        onPress={link ? () => openExternalUrl(link) : undefined}
      >
        {text}
      </HalvornText>
    ))}
  </HalvornText>
);

const BlockView = ({ block }: { block: Block }) => {
  switch (block.kind) {
    case 'heading':
      return (
        <Words
          isHeading
          spans={block.spans}
          style={[contentHubBodyStyle.headings[block.level - 1], styles.heading]}
        />
      );
    case 'image':
      return <AutoHeightImage {...block} />;
    case 'rule':
      return <View style={styles.rule} />;
    case 'quote':
      return (
        <View style={styles.quote}>
          <Blocks blocks={block.blocks} />
        </View>
      );
    case 'list':
      return (
        <View style={styles.list}>
          {block.items.map((item, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above.
            <View key={index} style={styles.item}>
              <HalvornText style={[contentHubBodyStyle.body, styles.mark]}>{block.marks[index]}</HalvornText>
              <View style={styles.itemContent}>
                <Blocks blocks={item} />
              </View>
            </View>
          ))}
        </View>
      );
    default:
      return <Words spans={block.spans} style={contentHubBodyStyle.body} />;
  }
};

const Blocks = ({ blocks }: { blocks: readonly Block[] }) => (
  <View style={styles.blocks}>
    {blocks.map((block, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: as above.
      <BlockView key={index} block={block} />
    ))}
  </View>
);

/** An editor's text with its headings, lists, links and pictures. */
export const Markdown = ({ children }: { children: string }) => <Blocks blocks={parseMarkdown(children)} />;

const styles = StyleSheet.create({
  blocks: { gap: scaleModerate(14) },
  heading: { marginTop: scaleModerate(8) },
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  rule: { height: 1, backgroundColor: appColors.GREYS_GREY_4 },
  quote: {
    paddingLeft: scaleModerate(14),
    borderLeftWidth: 3,
    borderLeftColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  list: { gap: scaleModerate(8) },
  item: { flexDirection: 'row' },
  mark: { minWidth: scaleModerate(14), marginHorizontal: 10, textAlign: 'right' },
  itemContent: { flex: 1 },
});
