import { View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';

interface Props {
  title: AppText;
  /** In taka; null as long as nobody knows it. Without one there is only the title. */
  amount?: number | null;
  /** What stands before it. */
  sign?: string;
  /** What it pays for. */
  per?: AppText;
}

/** What a page is about, and the figure that counts there. */
export function Figure({ title, amount, sign, per }: Props) {
  const { t } = useTexts();
  return (
    <View style={{ alignItems: 'center' }}>
      <Heading style={sharedStyles.centeredText}>{t(title)}</Heading>
      {amount !== undefined && (
        <>
          <Text style={sharedStyles.textHeading}>{taka(amount, sign ?? t({ en: 'BDT ', bn: '৳' }))}</Text>
          {per && <Text style={sharedStyles.subText}>{t(per)}</Text>}
        </>
      )}
    </View>
  );
}

export const perYear = { en: 'Per year', bn: 'প্রতি বছর' };
export const perMonth = { en: 'Per month', bn: 'প্রতি মাস' };
