import { View } from 'react-native';
import { AddButton } from '#/components/basics/AddButton';
import { sharedStyles } from '#/components/basics/styles';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';

/** The way to describing work for a job card, by itself. */
export default function AddItems() {
  const { t } = useTexts();
  const card = useParams('addItems');
  return (
    <View style={[sharedStyles.mainContainer, sharedStyles.padding]}>
      <AddButton text={t('jobCard:service')} onPress={() => navigate('addItemInfo', card)} />
    </View>
  );
}
