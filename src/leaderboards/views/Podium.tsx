import { StyleSheet, View } from 'react-native';
import { Avatar, HalvornText, scaleModerate } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { formatNumber } from '@/i18n/format';
import { translateUnit } from '@/i18n/translate';
import type { RankEntry } from '@/leaderboards/LeaderboardRecord';
import { Laureate, wreathColorOf } from './Laureate';
import { rankName } from './ranks';

/** From left to right. The second and the third place stand a step lower than the first. */
const PLACES = [2, 1, 3];

export const Podium = ({ topThree }: { topThree: readonly RankEntry[] }) => (
  <View style={styles.row}>
    {PLACES.map((place) => {
      const rank = topThree[place - 1];
      return (
        <View
          key={place}
          accessible={rank !== undefined}
          role="listitem"
          accessibilityLabel={rank && rankName(rank)}
          style={[styles.place, place !== 1 && styles.lower]}
        >
          <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD}>
            {rank ? `${formatNumber(rank.value)} ${translateUnit(rank.unit)}` : ' '}
          </HalvornText>
          <Laureate
            // Two players may share a place, so the colour depends on their position and not on the column.
            color={wreathColorOf(rank?.position ?? place) ?? ''}
            height={scaleModerate(64)}
            style={styles.wreath}
          >
            <Avatar profileImage={rank?.profileImage ? { uri: rank.profileImage } : null} imageSize={47} />
          </Laureate>
          <HalvornText style={styles.name} numberOfLines={1}>
            {rank?.displayName ?? ' '}
          </HalvornText>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingHorizontal: scaleModerate(8),
    paddingVertical: scaleModerate(12),
  },
  place: { flex: 1, alignItems: 'center' },
  lower: { marginTop: scaleModerate(36) },
  wreath: { marginVertical: scaleModerate(4) },
  name: { ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, maxWidth: scaleModerate(104) },
});
