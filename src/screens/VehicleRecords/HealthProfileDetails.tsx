/*
 * Shows the answers of one health check, read by the id in the route's params. useHealthProfile
 * supplies the items, Checklist lays them out, and for each item fieldsOf yields the pairs from
 * which the Answer rows are made.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { fieldsOf, type HealthJsonField } from '#/api/records/health';
import { COLOR_GRAY_100 } from '#/components/colors';
import { Loader } from '#/components/Loader';
import { Failed } from '#/components/Notice';
import { CONTENT_SPACING, sharedStyles } from '#/components/styles';
import { Text } from '#/components/Text';
import { useParams } from '#/core/navigation';
import { useTexts } from '#/i18n/texts';
import { Checklist } from './Checklist';
import { useHealthProfile } from './useHealthProfile';

/** One health check, to be read. */
export default function HealthProfileDetails() {
  const { id } = useParams('HealthProfileDetails');
  const { items, isLoading, refetch } = useHealthProfile(id);
  // Loading is asked first: while it lasts there may be no items yet, and the next line would take
  // that for a failure and offer a retry.
  if (isLoading) return <Loader />;
  if (!items) return <Failed onRetry={refetch} />;
  return (
    <ScrollView style={{ backgroundColor: COLOR_GRAY_100 }} contentContainerStyle={styles.page}>
      <Checklist items={items}>
        {(item) => fieldsOf(item).map(([key, field]) => <Answer key={key} field={field} />)}
      </Checklist>
    </ScrollView>
  );
}

function Answer({ field }: { field: HealthJsonField }) {
  const { t } = useTexts();
  const { tp, vl } = field;
  // A yes/no answer is compared with the text 'true', not with a boolean, so whatever else it
  // holds reads as No. Other answers are shown as they come.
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
