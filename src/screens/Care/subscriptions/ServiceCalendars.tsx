/*
 * Lists the user's calendars from a single read; each row opens the screen where the days of that
 * calendar are moved. The answer is a record from id to creation day, which becomes pairs for the
 * list. Without any, a button leads to the vehicles, where a year begins.
 */
import { Image, StyleSheet } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { AddButton } from '#/components/basics/AddButton';
import { COLOR_BORDER } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { LoadedList } from '#/components/lists/LoadedList';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';

/** The user's subscriptions. */
export default function ServiceCalendars() {
  const { t } = useTexts();
  const calendars = useRead(ApiEndpoints.GET_SERVICE_CALENDER_FOR_UPDATE, {});
  // Before there is data the record is empty and gives no rows. Whole-number keys are listed in
  // ascending order, whatever order the answer had: 12 and 7 come as 7, 12. Keys are strings, so
  // the id is turned back into a number for the route.
  return (
    <LoadedList
      from={calendars}
      rows={Object.entries(calendars.data?.serviceCalendars ?? {})}
      keyOf={([id]) => id}
      header={
        <Image source={require('../../../../assets/images/services/service_calander.png')} style={styles.picture} />
      }
      empty={
        <>
          <Text style={[sharedStyles.largeBoldText, sharedStyles.centeredText, sharedStyles.padding]}>
            {t('s_calendar:empty')}
          </Text>
          <AddButton text={t('s_calendar:create')} onPress={() => navigate('Vehicles')} />
        </>
      }
      style={sharedStyles.bgWhite}
      gap={0}
    >
      {([id, createdOn]) => (
        <Touchable onPress={() => navigate('ServiceCalendarUpdate', { id: Number(id) })} style={styles.row}>
          <Text style={sharedStyles.mediumBoldText}>Service calander #{id}</Text>
          <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
            Created on {paperDay(createdOn, 'MMM DD YYYY')}
          </Text>
        </Touchable>
      )}
    </LoadedList>
  );
}

/**
 * The list has no gap, so the bottom border alone separates the rows.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: 200, marginBottom: CONTENT_SPACING, resizeMode: 'contain' },
  row: {
    minHeight: 64,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
});
