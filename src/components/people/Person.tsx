/*
 * Draws one person of a team: a round face with the team's icon, then a column with the name, the
 * job and whatever the caller passes as children. It returns a fragment and not a box of its own,
 * so the caller has to supply the row that lays face and column side by side, as both lists and
 * detail pages here do.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_TURQUOISE_50 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import type { Team } from './team';

interface Props {
  name: string;
  /**
   * Only these two fields are asked for, so a team of whatever kind can be passed whole.
   */
  team: Pick<Team, 'icon' | 'job'>;
  children?: ReactNode;
}

/** One of a team's people, with what else is known of him below his name. */
export const Person = ({ name, team, children }: Props) => (
  <>
    <View style={[sharedStyles.centered, styles.face]}>
      <Icon name={team.icon} size={28} color={COLOR_PRIMARY} />
    </View>
    <View style={[sharedStyles.flex, { alignItems: 'flex-start', gap: 2 }]}>
      <Text style={sharedStyles.mediumBoldText}>{name}</Text>
      <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{team.job}</Text>
      {children}
    </View>
  </>
);

/**
 * The icon of 28 sits centred in these 48, which leaves 10 on each side.
 */
const styles = StyleSheet.create({
  face: { width: 48, height: 48, borderRadius: RADIUS.round, backgroundColor: COLOR_TURQUOISE_50 },
});
