import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { AppEventBus } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { TeamsLoad } from '@/teams/components/TeamsLoad';
import { squadNameOf } from '@/teams/squadsOfTeam';
import type { Squad, Team } from '@/teams/Team';
import { memberSections } from './memberSections';
import { PendingInviteListItem } from './PendingInviteListItem';
import { PendingMemberListItem } from './PendingMemberListItem';
import { SquadPlayerListItem } from './SquadPlayerListItem';

interface SquadPlayerListProps {
  team: Team;
  squad: Squad;
  /** The app event to send when the user begins a search, because the list then needs more room. */
  searchFocusEventId: string;
}

const openAddPlayers = () => router.open('squadPlayerSelectionScreen', { allowBack: true });

const SearchField = ({ onSearch, onFocus }: { onSearch: (text: string) => void; onFocus: () => void }) => {
  const input = useRef<TextInput>(null);
  const name = translate('squadPlayerList.Search');
  return (
    <View style={styles.search}>
      <TextInput
        allowFontScaling={false}
        ref={input}
        placeholder={name.toUpperCase()}
        placeholderTextColor={appColors.GREYS_GREY_6}
        accessibilityLabel={name}
        autoCorrect={false}
        returnKeyType="search"
        onChangeText={onSearch}
        onFocus={onFocus}
        style={styles.searchText}
      />
      <Touchable onPress={() => input.current?.focus()} aria-hidden focusable={false}>
        <Icon name="search" />
      </Touchable>
    </View>
  );
};

interface SectionProps {
  heading: string;
  text?: string;
  count: number;
  /** Whether there is anything above the section. A line then separates the two. */
  hasContentAbove: boolean;
  children: ReactNode;
}

/** A heading with the players below it. Draws nothing if there are none. */
const Section = ({ heading, text, count, hasContentAbove, children }: SectionProps) =>
  count > 0 && (
    <View style={[styles.section, hasContentAbove && styles.divider]}>
      <BodyText style={styles.heading} isHeading>
        {heading}
      </BodyText>
      {text && <BodyText style={styles.note}>{text}</BodyText>}
      {children}
    </View>
  );

/** The players of a squad; its owner also sees who is in no squad, who asks to join, and who was invited. */
export const SquadPlayerList = ({ team, squad, searchFocusEventId }: SquadPlayerListProps) => {
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const [search, setSearch] = useState('');
  const { players, unassigned, requests, invites } = memberSections(team, squad, search);
  const foundCount = players.length + unassigned.length + requests.length + invites.length;

  return (
    <View style={styles.list}>
      <View style={styles.title}>
        <BodyText style={styles.name} numberOfLines={1} isHeading>
          {squadNameOf(team, squad).toUpperCase()}
        </BodyText>
        {team.ownedByUser && !isDemo && (
          <Touchable style={styles.add} onPress={openAddPlayers}>
            <Icon name="icon24PxPlus" size={scaleModerate(18)} color={appColors.PRIMARY_HALVORN_ORANGE} />
            <BodyText style={styles.addText}>{translate('common.Add players').toUpperCase()}</BodyText>
          </Touchable>
        )}
      </View>
      <SearchField onSearch={setSearch} onFocus={() => AppEventBus.emit(searchFocusEventId)} />
      {players.map((player) => (
        <SquadPlayerListItem key={player.playerID} player={player} />
      ))}
      {squad.hasGaps && <TeamsLoad hasGaps />}
      <Section
        heading={translate('squadPlayerList.Unassigned players')}
        text={translate("squadPlayerList.Players who aren't in a squad")}
        count={unassigned.length}
        hasContentAbove={players.length > 0}
      >
        {unassigned.map((player) => (
          <SquadPlayerListItem key={player.playerID} player={player} />
        ))}
      </Section>
      <Section
        heading={translate('squadPlayerList.Pending members')}
        count={requests.length}
        hasContentAbove={players.length + unassigned.length > 0}
      >
        {requests.map((request) => (
          <PendingMemberListItem
            key={request.runvikTeamUserId}
            teamId={team.runvikTeamId}
            request={request}
          />
        ))}
      </Section>
      <Section
        heading={translate('squadPlayerList.Pending invites')}
        count={invites.length}
        hasContentAbove={players.length + unassigned.length + requests.length > 0}
      >
        {invites.map((invite) => (
          <PendingInviteListItem key={invite.runvikTeamUserId} teamId={team.runvikTeamId} invite={invite} />
        ))}
      </Section>
      {search !== '' && foundCount === 0 && (
        <BodyText style={styles.nobody}>{translate('common.No data is available')}</BodyText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { paddingTop: scaleModerate(16), paddingBottom: scaleModerate(24) },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    // Moves the link to the next line when the squad's name leaves no room for it.
    flexWrap: 'wrap',
    columnGap: scaleModerate(16),
    minHeight: scaleModerate(44),
    paddingHorizontal: scaleModerate(24),
  },
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, flexGrow: 1, flexShrink: 1 },
  add: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(4), height: scaleModerate(44) },
  addText: {
    ...appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: scaleModerate(24),
    marginBottom: scaleModerate(8),
    paddingHorizontal: scaleModerate(16),
    borderRadius: 100,
    backgroundColor: appColors.GREYS_GREY_1,
  },
  searchText: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    flex: 1,
    height: scaleModerate(44),
    // A browser's own outline has the style "auto", which ignores the width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  section: {
    marginTop: scaleModerate(16),
    paddingTop: scaleModerate(16),
    borderColor: appColors.GREYS_GREY_3,
  },
  divider: { borderTopWidth: StyleSheet.hairlineWidth },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, marginHorizontal: scaleModerate(24) },
  note: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, marginHorizontal: scaleModerate(24) },
  nobody: { textAlign: 'center', padding: scaleModerate(24) },
});
