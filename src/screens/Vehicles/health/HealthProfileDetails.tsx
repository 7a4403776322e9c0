/*
 * Shows one saved health check as plain text, with nothing to edit. The id from the route goes to
 * useHealthProfile, Loaded waits for that read, and the parsed items pass through Checklist and
 * fieldsOf until each field ends up as one Answer row.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { fieldsOf, type HealthJsonField } from '#/records/health';
import { Checklist } from './Checklist';
import { useHealthProfile } from './useHealthProfile';

/** One health check, to be read. */
export default function HealthProfileDetails() {
  const { id } = useParams('HealthProfileDetails');
  const { t } = useTexts();
  // The items are parsed from a text inside the profile, so they can be absent even when the read
  // has succeeded; the page below therefore checks them again.
  const saved = useHealthProfile(id);
  return (
    <Loaded from={saved} empty={<Notice icon="heart-off-outline" text={t('health_profile:not_found')} />}>
      {() =>
        saved.items && (
          <ScrollView style={{ backgroundColor: COLOR_GRAY_100 }} contentContainerStyle={styles.page}>
            <Checklist items={saved.items}>
              {(item) => fieldsOf(item).map(([key, field]) => <Answer key={key} field={field} />)}
            </Checklist>
          </ScrollView>
        )
      }
    </Loaded>
  );
}

/**
 * A yes or no is stored as text: 'true' reads Yes, while 'false', an empty value or none at all
 * reads No. Other types show vl as it is stored.
 */
function Answer({ field }: { field: HealthJsonField }) {
  const { t } = useTexts();
  const { tp, vl } = field;
  return (
    <View style={styles.answer}>
      <Text style={[sharedStyles.defaultBoldText, sharedStyles.flex]}>{t(field)}</Text>
      <Text>{tp === 'bool' ? (vl === 'true' ? 'Yes' : 'No') : vl}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  answer: { flexDirection: 'row', gap: CONTENT_SPACING },
});
