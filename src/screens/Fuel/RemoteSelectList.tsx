import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList, type Choice, type OptionItem, type OptionValue } from '#/components/choices/OptionList';
import { Failed } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';

type Props<Value extends OptionValue> = Choice<Value> & {
  title: string;
  data: OptionItem<Value>[];
  /** The read that brings the choices. */
  from: { isLoading: boolean; isLoadingError: boolean; error: unknown; refetch: () => unknown };
  /** Stands there when there are none. */
  empty?: ReactNode;
};

/** Choices that the back end knows, one under the other. */
export function RemoteSelectList<Value extends OptionValue>({ title, from, empty, ...options }: Props<Value>) {
  const { t } = useTexts();
  if (from.isLoading) return <Loader style={{ minHeight: 150 }} />;
  if (from.isLoadingError) return <Failed error={from.error} onRetry={from.refetch} />;
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      <Text role="heading" style={sharedStyles.mediumBoldText}>
        {title}
      </Text>
      {options.data.length ? (
        <OptionList label={title} {...options} />
      ) : (
        (empty ?? <Text style={sharedStyles.subText}>{t('dynamic_form:no_station')}</Text>)
      )}
    </View>
  );
}
