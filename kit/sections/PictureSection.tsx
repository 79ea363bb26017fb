import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import {
  Avatar,
  emojiAmazing,
  emojiAmazingGrey,
  emojiGood,
  emojiGoodGrey,
  emojiMeh,
  emojiMehGrey,
  emojiSad,
  emojiSadGrey,
  HalvornText,
  Icon,
  type IconName,
  VerticalLogo,
} from 'ui-components';
import logo from 'ui-components/images/halvorn-one-logo.png';
import { iconShapes } from 'ui-components/images/iconShapes';
import badge from '@/common/img/imgProfileBadge.png';
import intro1 from '@/common/img/intro1.webp';
import intro2 from '@/common/img/intro2.webp';
import intro3 from '@/common/img/intro3.webp';
import pod from '@/common/img/ownBrandPod.png';
import runvikLogo from '@/common/img/runvik_text_logo.png';
import { renderModImage, soccerPictures } from '@/common/styles/halvornOne/sportVisuals';
import { Example, Row } from '../Example';

const iconNames = Object.keys(iconShapes) as IconName[];

const emojis = [
  emojiAmazing,
  emojiGood,
  emojiMeh,
  emojiSad,
  emojiAmazingGrey,
  emojiGoodGrey,
  emojiMehGrey,
  emojiSadGrey,
];

const sportPictures = new Set([
  ...soccerPictures,
  ...Array.from({ length: 14 }, (_, sport) => renderModImage(sport + 1)),
]);

type PicturesProps = { sources: Iterable<ImageSourcePropType>; width: number; height: number };

const Pictures = ({ sources, width, height }: PicturesProps) => (
  <Row>
    {Array.from(sources, (source, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <Image key={index} source={source} resizeMode="contain" style={{ width, height }} />
    ))}
  </Row>
);

export const PictureSection = () => (
  <>
    <Example name="Icon">
      <Row>
        {iconNames.map((name) => (
          <View key={name} style={styles.icon}>
            <Icon name={name} />
            <HalvornText style={styles.iconName}>
              {name.replace('icon24Px', '').replace(/(?<=[a-z])(?=[A-Z_-])/g, ' ')}
            </HalvornText>
          </View>
        ))}
      </Row>
    </Example>
    <Example name="Icon: sizes and colours">
      <Row>
        <Icon name="icon24PxSoccer" size={16} color="#ff5500" />
        <Icon name="icon24PxSoccer" size={24} color="#5eb886" />
        <Icon name="icon24PxSoccer" size={44} />
      </Row>
    </Example>
    <Example name="Avatar: with a picture, without one">
      <Row>
        <Avatar profileImage={intro1} />
        <Avatar profileImage={{ uri: '' }} />
        <Avatar imageSize={32} />
        <Avatar imageSize={96} />
      </Row>
    </Example>
    <Example name="Logos">
      <Image source={logo} style={{ width: 132, height: 22 }} />
      <Image source={runvikLogo} style={{ width: 120, height: 15 }} />
      <View style={styles.logo}>
        <VerticalLogo />
      </View>
    </Example>
    <Example name="Emoji">
      <Pictures sources={emojis} width={64} height={64} />
    </Example>
    <Example name="Badge and pod">
      <Pictures sources={[badge, pod]} width={86} height={138} />
    </Example>
    <Example name="Sports">
      <Pictures sources={sportPictures} width={104} height={180} />
    </Example>
    <Example name="Introduction">
      <Pictures sources={[intro1, intro2, intro3]} width={104} height={180} />
    </Example>
  </>
);

const styles = StyleSheet.create({
  icon: { width: 56, alignItems: 'center' },
  iconName: { fontSize: 8, lineHeight: 10, marginTop: 4, textAlign: 'center' },
  logo: { width: 140 },
});
