/*
 * Puts a title over choices that a read brings, with Loaded standing around them for that read. An
 * empty list gives way to a text or to what the caller passes as empty.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Reading } from '#/api/calls';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList, type Choice, type OptionItem, type OptionValue } from '#/components/choices/OptionList';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';

/**
 * The choices and their read come separately: the caller turns the answer into data and has to
 * pass the same read as from. An empty of null or undefined falls back to the text about stations.
 */
type Props<Value extends OptionValue> = Choice<Value> & {
  title: string;
  data: OptionItem<Value>[];
  /** The read that brings the choices. */
  from: Reading;
  /** Stands there when there are none. */
  empty?: ReactNode;
};

/** Choices that the back end knows, one under the other. */
export function RemoteSelectList<Value extends OptionValue>({ title, from, empty, ...options }: Props<Value>) {
  // What is left in options, such as data, selected and onChange, goes on to OptionList unchanged.
  const { t } = useTexts();
  return (
    <Loaded slim from={from}>
      {() => (
        <View style={{ gap: CONTENT_SPACING }}>
          <Heading style={sharedStyles.mediumBoldText}>{title}</Heading>
          {options.data.length ? (
            <OptionList required label={title} {...options} />
          ) : (
            (empty ?? <Text style={sharedStyles.subText}>{t('dynamic_form:no_station')}</Text>)
          )}
        </View>
      )}
    </Loaded>
  );
}
