/*
 * Shows the question that was put together from the earlier steps, and under it the assistant's
 * answer once it has loaded. The answer passes through `withoutTag` both for the screen and for
 * the voice, so a leading "Repair: " is neither seen nor heard. Reading aloud has its own small
 * component, which keeps track of whether speech is running.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAssistant } from '#/api/assistant';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { readAloud, stopReading } from '#/device/speech';
import { useTexts } from '#/i18n/texts';
import { instructions, withoutTag } from './question';

/** What the assistant says to a question; it can be read aloud. */
export function AnswerStep({ question }: { question: string }) {
  const { t } = useTexts();
  // `CarAssistant` calls `useAssistant` with the same question and instructions to put the answer
  // into the order, so the two calls have to stay alike.
  const answer = useAssistant(question, instructions);
  return (
    <>
      <View style={{ gap: CONTENT_SPACING / 2 }}>
        <Heading>{t({ en: 'Problem: ', bn: 'সমস্যা: ' })}</Heading>
        <Text style={sharedStyles.mediumText}>{question}</Text>
      </View>
      <View style={{ gap: CONTENT_SPACING / 2 }}>
        <Heading>{t({ en: 'Solution: ', bn: 'সমাধান: ' })}</Heading>
        <Loaded slim from={answer}>
          {(text) => (
            <>
              <Text role="status" selectable style={sharedStyles.mediumText}>
                {withoutTag(text)}
              </Text>
              <ReadAloud text={withoutTag(text)} />
              <Text style={sharedStyles.textBrand}>
                {t({
                  en: '* Place a repair order with this suggestion',
                  bn: '* এই সাজেশন সহ রিপেয়ার অর্ডার করুন',
                })}
              </Text>
            </>
          )}
        </Loaded>
      </View>
    </>
  );
}

/**
 * One button that both starts and stops the speech; `isReading` decides its icon, its label and
 * what a press does.
 */
function ReadAloud({ text }: { text: string }) {
  const { t } = useTexts();
  const [isReading, setReading] = useState(false);
  // The stop acts only while this button is reading.
  useWhenLeft(() => isReading && stopReading());
  return (
    <IconButton
      icon={isReading ? 'pause' : 'play-circle'}
      label={isReading ? t('ui:stop') : t({ en: 'Listen', bn: 'শুনুন' })}
      color={COLOR_PRIMARY}
      size={40}
      style={{ alignSelf: 'center' }}
      onPress={() => {
        // The state is not changed here. It goes back to false only through the callback given to
        // `readAloud`, so the button relies on that callback after a stop as well.
        if (isReading) return stopReading();
        // Set before the speech starts, so that a callback that came at once would still have the
        // last word.
        setReading(true);
        readAloud(text, () => setReading(false));
      }}
    />
  );
}
