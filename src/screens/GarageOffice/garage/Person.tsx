import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_TURQUOISE_50 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';

/** What everybody is called who works on vehicles, in both languages. */
const ENGINEER = 'Engineer/Technician';

/** One of the garage's people, with what else is known of him below his name. */
export const Person = ({ name, children }: { name: string; children?: ReactNode }) => (
  <>
    <View style={[sharedStyles.centered, styles.face]}>
      <Icon name="account-hard-hat" size={28} color={COLOR_PRIMARY} />
    </View>
    <View style={[sharedStyles.flex, { alignItems: 'flex-start', gap: 2 }]}>
      <Text style={sharedStyles.mediumBoldText}>{name}</Text>
      <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{ENGINEER}</Text>
      {children}
    </View>
  </>
);

const styles = StyleSheet.create({
  face: { width: 48, height: 48, borderRadius: RADIUS.round, backgroundColor: COLOR_TURQUOISE_50 },
});
