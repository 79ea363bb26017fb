import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { useScreenSize } from '@/platform/screen/screenSize';
import { PitchMap } from '@/sessions/details/pitch/PitchMap';
import { PitchMapTypes } from '@/sessions/details/pitch/PitchMapTypes';
import type { HeatPoint } from '@/sessions/details/SessionSplits';

interface Side {
  name: string;
  heat?: readonly HeatPoint[];
}

interface ComparisonPictureProps {
  ref?: Ref<View>;
  player: Side;
  professional: Side;
  text?: string;
}

const PADDING = scaleModerate(10);

/** The heatmaps of a player and a professional, side by side. This view is also shared as a picture. */
export const ComparisonPicture = ({ ref, player, professional, text }: ComparisonPictureProps) => {
  const width = useScreenSize().width / 2 - 2 * PADDING;
  return (
    // Otherwise Android may remove this view from its tree, and then no picture of it can be made.
    <View ref={ref} collapsable={false} style={styles.picture}>
      <BodyText style={styles.heading} isHeading>
        {translate('common.You matched with a pro!')}
      </BodyText>
      <View style={styles.sides}>
        {[player, professional].map(({ name, heat }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the two players may have the same name.
          <View key={index} style={styles.side}>
            <PitchMap content={{ type: PitchMapTypes.heatmap, heat }} width={width} />
            <BodyText style={styles.name} numberOfLines={3}>
              {name}
            </BodyText>
          </View>
        ))}
      </View>
      <BodyText style={styles.text}>{text}</BodyText>
    </View>
  );
};

const centred = { textAlign: 'center' } as const;

const styles = StyleSheet.create({
  picture: {
    paddingHorizontal: PADDING,
    paddingVertical: scaleModerate(20),
    backgroundColor: appColors.PRIMARY_HALVORN_BLACK,
  },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    ...centred,
    marginBottom: scaleModerate(20),
  },
  sides: { flexDirection: 'row', justifyContent: 'space-between' },
  side: { flex: 1, alignItems: 'center' },
  name: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    ...centred,
    marginTop: scaleModerate(12),
    paddingHorizontal: scaleModerate(4),
  },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_3,
    ...centred,
    marginTop: scaleModerate(16),
    paddingHorizontal: scaleModerate(12),
  },
});
