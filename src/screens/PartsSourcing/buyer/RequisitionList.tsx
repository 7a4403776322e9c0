/*
 * Lists the batches that the user has requested, one card each, and offers a new one both in the
 * header and in the footer. The read is tied to the screen having focus, and the header button is
 * put in place by an effect, because the header belongs to the navigator.
 */
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { LoadedList } from '#/components/lists/LoadedList';
import { Footer } from '#/components/page/Footer';
import { HeaderButton } from '#/components/page/HeaderButtons';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate, useScreen } from '#/navigation';
import { RequisitionBatchCard } from '../RequisitionBatchCard';

/** What the user has asked suppliers for. */
export default function RequisitionList() {
  const { t } = useTexts();
  const screen = useScreen();
  // Bids come and are seen while another screen lies over it.
  const read = useRead(ApiEndpoints.GET_MANY_PARTS_REQUISITION_BATCH, {}, { when: useIsFocused() });
  // One text for both buttons. Being a plain string, it reruns the effect below when the language
  // changes, not on every render.
  const create = t({ en: 'Create Requisition', bn: 'রিকুইজিশন দিন' });
  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // its button.
  useLayoutEffect(() => {
    screen.setOptions({
      headerRight: () => <HeaderButton icon="plus" label={create} onPress={() => navigate('AddVehicle')} />,
    });
  }, [screen, create]);
  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={read}
        rows={read.data?.list ?? []}
        keyOf={({ Id }) => Id}
        empty={<Notice icon="shopping-outline" text={t({ en: 'No requisition found', bn: 'রিকুইজিশন পাওয়া যায় নি' })} />}
      >
        {(batch) => <RequisitionBatchCard batch={batch} />}
      </LoadedList>
      <Footer>
        <PositiveButton showNextIcon text={create} onPress={() => navigate('AddVehicle')} />
      </Footer>
    </View>
  );
}
