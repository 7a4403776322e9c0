/*
 * Lets a technician pick PDF reports and lists them, keeping them in the page's state only.
 * Nothing is read from or sent to the back end, so the list is empty again whenever the page is
 * opened anew.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AddButton } from '#/components/basics/AddButton';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Notice } from '#/components/page/Notice';
import { pickPdfs } from '#/device/documents';
import { useTexts } from '#/i18n/texts';
import { worksForGarage } from '#/records/roles';
import { useUserIs } from '#/state/session';

const places = ['Dhaka', 'Chittagong', 'Rajshahi', 'Sylhet', 'Baguda', 'Barishal'];

/** The reports that a technician has at hand. They stay on the device: the back end takes none yet. */
export default function HealthCheckReport() {
  const { t } = useTexts();
  const forTechnician = useUserIs(worksForGarage);
  const [files, setFiles] = useState<string[]>([]);
  // A pick that gives no list, null or undefined, leaves the files as they were. Otherwise the new
  // choice replaces the earlier one and is not added to it.
  const pick = async () => setFiles((await pickPdfs()) ?? files);
  // Only pick fills the files and only technicians get its button, so other users see just the
  // notice. The notice and the cards exclude each other, as one needs no files and the other at
  // least one.
  return (
    <ScrollView style={{ backgroundColor: COLOR_GRAY_100 }} contentContainerStyle={styles.page}>
      {forTechnician && <AddButton text={t('vehicle:add_report')} onPress={pick} />}
      {files.length === 0 && (
        <Notice
          icon="note-text-outline"
          text={t({ en: 'No health check reports yet', bn: 'এখনও কোনো হেলথ চেক রিপোর্ট নেই' })}
        />
      )}
      {files.length > 0 &&
        places.map((place) => (
          <View key={place} style={[sharedStyles.card, styles.row]}>
            {files.map((file) => (
              <Text key={file} numberOfLines={1} ellipsizeMode="middle">
                {file}
              </Text>
            ))}
          </View>
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  row: { minHeight: 50, padding: CONTENT_SPACING },
});
