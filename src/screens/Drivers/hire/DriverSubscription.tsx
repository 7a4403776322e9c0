/*
 * Plays through hiring a driver by the month as a demonstration: an intro slide, then steps that
 * end at one fixed sample driver. The picks for vehicle, transmission, level and shift share one
 * form object, while the area has a state of its own that useAreaStep turns into a step. The
 * search step gets a function to go on and hands it to Hired, which calls it from its search
 * button. Pressing the driver in the last step opens HireRequestSheet, which is rendered beside
 * the step form and not inside a step. Neither the form's answers nor the area reach that card or
 * the sheet, so the outcome is the same whatever was picked.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { Chip } from '#/components/basics/Chip';
import { Heading } from '#/components/basics/Heading';
import { imageRegistry, storeImage } from '#/components/basics/images';
import { StarRating } from '#/components/basics/StarRating';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import type { Area } from '#/components/choices/AreaPicker';
import { OptionList } from '#/components/choices/OptionList';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { IntroSlides, type IntroSlide } from '#/components/page/IntroSlides';
import { TitledModal } from '#/components/page/TitledModal';
import { StepForm } from '#/components/wizard/StepForm';
import { useAreaStep } from '#/components/wizard/useAreaStep';
import { useTexts, type TextPair } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { useForm } from '#/state/form';
import { driver, levels, optionsIn, shifts, transmissions } from './choices';
import { HireRequestSheet } from './HireRequestSheet';
import { SampleDriverCard, SampleDriverProfile } from './SampleDriver';

/**
 * Both go into the vehicle tiles as { uri: ... }, so these entries of the registry have to stay
 * plain addresses and not ready image sources.
 */
const { ic_vehicles, ic_other } = imageRegistry.profile_screen;

/**
 * Both languages run line by line: two lines in desc and six in lines, each at the same place as
 * its translation. A line that is added or moved in one language has to be added or moved in the
 * other.
 */
const slide: IntroSlide = {
  desc: {
    en: ['Hire a verified/safe driver', 'For your exact schedule'],
    bn: ['ভেরিফাইড ও নিরাপদ ড্রাইভার খুঁজুন', 'ঠিক যতটুকু সময়ের জন্য প্রয়োজন'],
  },
  imgURI: storeImage('images/other/driver_hire.png'),
  title: { en: 'Driver Share', bn: 'ড্রাইভার সাবস্ক্রিপশন' },
  lines: {
    en: [
      'Half day/Full day',
      'Verified driver',
      'Pilotra, safe driver',
      'Accidental insurance included',
      'Live tracking facility',
      'Fixed / Pay per hour',
    ],
    bn: [
      'হাফ ডে / ফুল ডে',
      'ভেরিফাইড ড্রাইভার',
      'পাইলোট্রা, নিরাপদ ড্রাইভার',
      'একসিডেন্টাল ইনস্যুরেন্স সুবিধা',
      'লাইভ ট্র্যাকিং সুবিধা',
      'ফিক্সড / ঘন্টা হিসেবে পেমেন্ট',
    ],
  },
};

/** Shows how a driver will be hired by the month. Nobody can be hired yet: nothing is asked of the back end. */
export default function DriverSubscription() {
  const { t } = useTexts();
  // Each answer starts at 1, and 1 is a value in transmissions, levels, shifts and the two vehicle
  // tiles, so every one of these questions opens with an option selected. Whoever renumbers a list
  // in choices has to change the start here as well.
  const { answers, answer } = useForm({ type: 1, transmission: 1, level: 1, shift: 1 });
  // Unlike the other answers it starts empty, as there is no first option to fall back on;
  // useAreaStep gets both the value and its setter.
  const [area, setArea] = useState<Area | null>(null);
  // Held out here because the card inside the last step sets it and the sheet outside the step
  // form reads it.
  const [isRequesting, setRequesting] = useState(false);
  const areaStep = useAreaStep(area, setArea);

  // A plain function that returns elements, not a component, so it must not call hooks of its own.
  // The name does two jobs: it reads the selected value and becomes the key of the change. Picking
  // the second level with 'level' calls answer({ level: 2 }). Since choices has the type of
  // levels, only lists with numeric values fit, so durations would not compile here.
  const question = (text: TextPair, choices: typeof levels, name: keyof typeof answers) => (
    <>
      <Heading>{t(text)}</Heading>
      <OptionList
        label={t(text)}
        data={optionsIn(t, choices)}
        selected={answers[name]}
        onChange={(value) => answer({ [name]: value })}
      />
    </>
  );
  // Serves twice, as the heading to see and as the label of the tiles, so the two can't drift
  // apart.
  const types = t('driver:type');
  return (
    <>
      <StepForm
        title={t('driver:subscription')}
        intro={{ body: <IntroSlides slides={[slide]} />, next: t('ui:getStarted') }}
        steps={{
          search: { body: (goOn) => <Hired onSearch={goOn} />, next: null },
          type: {
            body: (
              <>
                <Heading>{types}</Heading>
                <OptionTiles
                  label={types}
                  data={[
                    {
                      value: 1,
                      label: t({ en: 'Car/Micro bus/Zip', bn: 'কার/মাইক্রোবাস/জিপ' }),
                      picture: { uri: ic_vehicles },
                    },
                    { value: 2, label: t({ en: 'Bus/Truck', bn: 'বাস/ট্রাক' }), picture: { uri: ic_other } },
                  ]}
                  selected={answers.type}
                  onChange={(type) => answer({ type })}
                />
                {question({ en: 'Transmission Type', bn: 'ট্রান্সমিশন টাইপ' }, transmissions, 'transmission')}
              </>
            ),
          },
          level: { body: question({ en: 'Driver Level', bn: 'ড্রাইভার লেভেল' }, levels, 'level') },
          shift: { body: question({ en: 'Duty Schedule', bn: 'ডিউটি শিডিওল' }, shifts, 'shift') },
          area: areaStep,
          found: {
            body: (
              <>
                <Heading>{t({ en: '1 Driver found', bn: '১ জন ড্রাইভার পাওয়া গেছে' })}</Heading>
                <SampleDriverCard
                  badge={<StarRating rating={5} size={16} />}
                  text={`${t(driver.experience)}, ${t(driver.rate)}`}
                  onPress={() => setRequesting(true)}
                />
              </>
            ),
            next: null,
          },
        }}
        onSubmit={() => {}}
      />
      <HireRequestSheet visibility={isRequesting} onRequestClose={() => setRequesting(false)} />
    </>
  );
}

/** Whom somebody has hired already, and the way to another one. */
function Hired({ onSearch }: { onSearch: () => void }) {
  const { t } = useTexts();
  // Local to the search step: it opens the details of the driver who is shown as hired already,
  // and has nothing to do with the request sheet of the last step.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <View style={sharedStyles.flexRow}>
        <PositiveButton icon="magnify" text={t({ en: 'Search Driver', bn: 'ড্রাইভার খুঁজুন' })} onPress={onSearch} />
      </View>
      <SampleDriverCard badge={<Chip text={t({ en: 'Accepted', bn: 'এক্সেপ্টেড' })} />} onPress={() => setOpen(true)} />
      <TitledModal
        title={t('ui:details')}
        visibility={isOpen}
        onRequestClose={() => setOpen(false)}
        footer={
          <PositiveButton
            icon="clock-outline"
            text={t('driver:dutyHour')}
            onPress={() => {
              // Closed before leaving: if this screen stays mounted under the next one, the
              // details would otherwise still lie open on the way back.
              setOpen(false);
              navigate('DutyHour');
            }}
          />
        }
      >
        <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
          <SampleDriverProfile
            badge={<StarRating rating={5} size={20} />}
            facts={[
              ['driver:shift', driver.shift],
              ['driver:experience', driver.experience],
              [{ en: 'Hourly rate', bn: 'প্রতি ঘণ্টার রেট' }, driver.rate],
              ['driver:dutyArea', driver.area],
              [{ en: 'Start date', bn: 'শুরুর তারিখ' }, driver.start],
              ['orders:payment', driver.payment],
            ]}
          />
        </View>
      </TitledModal>
    </>
  );
}
