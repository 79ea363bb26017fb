import { StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { HalvornText } from 'ui-components/text/HalvornText';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import appColors from '@/common/styles/appColors';
import { AutoHeightImage } from './AutoHeightImage';
import { contentHubBodyStyle } from './markdownStyles';
import { type Block, parseMarkdown, type Span } from './parseMarkdown';

const Words = ({ tag, spans }: { tag: string; spans: readonly Span[] }) => {
  const style = [contentHubBodyStyle.body, contentHubBodyStyle[tag]];
  return (
    <HalvornText style={style} isHeading={/^h\d/.test(tag)}>
      {spans.map(({ text, tags, link }, index) => (
        <HalvornText
          // biome-ignore lint/suspicious/noArrayIndexKey: the words of an article stay where they are.
          key={index}
          style={[style, tags.map((outer) => contentHubBodyStyle[outer]), link && contentHubBodyStyle.link]}
          onPress={link ? () => openExternalUrl(link) : undefined}
        >
          {text}
        </HalvornText>
      ))}
    </HalvornText>
  );
};

const Picture = ({ link, ...image }: Extract<Block, { source: string }>) =>
  link ? (
    <Touchable
      accessibilityRole="link"
      accessibilityLabel={image.description || link}
      onPress={() => openExternalUrl(link)}
    >
      <AutoHeightImage {...image} />
    </Touchable>
  ) : (
    <AutoHeightImage {...image} />
  );

const BlockView = ({ block }: { block: Block }) => {
  if ('spans' in block) return <Words {...block} />;
  if ('source' in block) return <Picture {...block} />;
  if (block.tag !== 'li') return <Blocks {...block} />;
  return (
    <View style={styles.item}>
      <HalvornText style={[contentHubBodyStyle.body, styles.mark]}>{block.mark}</HalvornText>
      <Blocks {...block} />
    </View>
  );
};

const Blocks = ({ tag, blocks }: { tag?: string; blocks: readonly Block[] }) => (
  <View style={[styles.blocks, tag && LAYOUTS[tag]]}>
    {blocks.map((block, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: an article's parts stay where they are.
      <BlockView key={index} block={block} />
    ))}
  </View>
);

/** Draws an article's Markdown text with its headings, lists, tables, links and pictures. */
export const Markdown = ({ children }: { children: string }) => <Blocks blocks={parseMarkdown(children)} />;

const styles = StyleSheet.create({
  blocks: { gap: scaleModerate(14) },
  item: { flexDirection: 'row' },
  mark: { minWidth: scaleModerate(14), marginHorizontal: 10, textAlign: 'right' },
});

const list = { gap: scaleModerate(8) };
const cell = { flexGrow: 1, flexBasis: scaleModerate(76) };

/** The layout of an article's parts, by their HTML tags. */
const LAYOUTS: Readonly<Record<string, ViewStyle>> = {
  hr: { height: 1, backgroundColor: appColors.GREYS_GREY_4 },
  blockquote: {
    paddingLeft: scaleModerate(14),
    borderLeftWidth: 3,
    borderLeftColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  ul: list,
  ol: list,
  li: { flex: 1 },
  /** The cells of a row that is wider than the phone continue on the next line. */
  tr: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingBottom: scaleModerate(14),
    borderBottomWidth: 1,
    borderBottomColor: appColors.GREYS_GREY_4,
  },
  th: cell,
  td: cell,
};
