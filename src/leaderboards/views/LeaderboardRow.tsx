import { StyleSheet, View } from 'react-native';
import { Avatar, HalvornText, Icon, scaleModerate } from 'ui-components';
import { ArrowDirection, getArrowDirectionColor } from 'ui-components/cards/ArrowDirection';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { formatNumber } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';
import type { RankEntry } from '@/leaderboards/LeaderboardRecord';
import { Laureate, wreathColorOf } from './Laureate';
import { rankName } from './ranks';

export const ROW_HEIGHT = scaleModerate(56);

const movementOf = (delta = 0) =>
  delta === 0 ? undefined : delta > 0 ? ArrowDirection.Up : ArrowDirection.Down;

const movementName = (movement: ArrowDirection) =>
  translate(movement === ArrowDirection.Up ? 'leaderboardsScreen.moved up' : 'leaderboardsScreen.moved down');

/** One place of a ranking. The player's own is highlighted and shows whether they moved up or down. */
export const LeaderboardRow = ({ rank }: { rank: RankEntry }) => {
  const { position, displayName, value, unit, isCurrentPlayer, profileImage, delta } = rank;
  const color = isCurrentPlayer ? uiKitColors.ORANGE_TINT_ORANGE_TINT_5 : uiKitColors.PRIMARY_HALVORN_WHITE;
  const wreathColor = wreathColorOf(position);
  const movement = isCurrentPlayer ? movementOf(delta) : undefined;

  const place = (
    <HalvornText style={[styles.place, { color: position <= 3 && wreathColor ? wreathColor : color }]}>
      {position}
    </HalvornText>
  );
  return (
    <View
      accessible
      role="listitem"
      accessibilityLabel={[rankName(rank), movement && movementName(movement)].filter(Boolean).join(', ')}
      style={[styles.row, isCurrentPlayer && styles.ownRow]}
    >
      <View style={styles.rank}>
        {wreathColor ? (
          <Laureate color={wreathColor} height={scaleModerate(28)}>
            {place}
          </Laureate>
        ) : (
          place
        )}
      </View>
      <Avatar profileImage={profileImage ? { uri: profileImage } : null} imageSize={28} />
      <HalvornText style={[styles.name, { color }]} numberOfLines={1}>
        {displayName}
      </HalvornText>
      <HalvornText style={[styles.value, { color }]}>{formatNumber(value)}</HalvornText>
      <HalvornText style={[styles.unit, { color }]}>{translateUnit(unit)}</HalvornText>
      <View style={styles.movement}>
        {movement && (
          <Icon name={movement} size={scaleModerate(18)} color={getArrowDirectionColor(movement)} />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingHorizontal: scaleModerate(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: uiKitColors.GREYS_GREY_3,
  },
  ownRow: { backgroundColor: `${uiKitColors.PRIMARY_HALVORN_ORANGE}1f` },
  rank: { width: scaleModerate(56), alignItems: 'center' },
  place: uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
  name: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    flex: 1,
    marginHorizontal: scaleModerate(10),
  },
  value: uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
  unit: { ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, marginLeft: scaleModerate(4) },
  movement: { width: scaleModerate(24), alignItems: 'flex-end' },
});
