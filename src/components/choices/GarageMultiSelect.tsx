/*
 * Lets the user gather garages in a list that the parent holds. When the signed-in user works for
 * a garage, an effect makes that garage the whole choice and a card shows it, with nothing to
 * press. Otherwise one or two tabs lead to rows that all go through `toggle`, which hands a
 * complete new list to `onChange`. Ticks follow `chosen`, so the parent must pass that list back
 * before a press shows.
 */
import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useGarages, whoDoes, type Job } from '#/api/garages';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { ownGarage, type ChosenGarage } from '#/records/garages';
import { worksForGarage } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { useAuth } from '#/state/session';
import { GarageOptions } from './GarageOptions';
import { OptionRow } from './OptionList';
import { Tabs } from './Tabs';

interface Props {
  /** Only garages that do it are offered; without it, those that wash cars. */
  job?: Job;
  /** In the order in which they were chosen; an order sends their `value`s as its `providerList`. */
  chosen: ChosenGarage[];
  /**
   * Gets the whole new list, not the one garage that changed; the array in `chosen` is left
   * untouched.
   */
  onChange: (chosen: ChosenGarage[]) => void;
  /** The way on without a choice. */
  onSkip?: () => void;
}

/**
 * The order counts: without a technician `slice(0, 1)` keeps just the first. `as const` lets the
 * type of the tab state come from these values.
 */
const tabs = [
  { value: 'digital', label: 'garage:digital_garage' },
  { value: 'own', label: 'garage:my_technician' },
] as const;

/** The garages that are to send a quotation. The staff of a garage quote for their own one. */
export function GarageMultiSelect({ job = { service: { Id: serviceIds.carWash } }, chosen, onChange, onSkip }: Props) {
  const { t } = useTexts();
  // A plain id or null, so the effect below runs again when the id changes, not whenever something
  // else in `userInfo` does.
  const own = useAuth(({ userInfo }) => (worksForGarage(userInfo) ? ownGarage(userInfo) : null));
  const technician = useAuth(({ userInfo }) => userInfo?.MySPInfo);
  // It can still say 'own' after the technician is gone, which is why the render checks
  // `technician?.Id` again before it shows his row.
  const [tab, setTab] = useState<(typeof tabs)[number]['value']>('digital');

  // Reads the newest `onChange` without making it a dependency. As a dependency, a parent's inline
  // function would be new after each render, and effect and parent would set each other off
  // endlessly.
  const takeOwn = useEffectEvent((value: number) => onChange([{ value }]));
  // Runs after the first render too, and replaces whatever was chosen before. The entry carries
  // the id alone.
  useEffect(() => {
    if (own) takeOwn(own);
  }, [own]);

  const isChosen = (value: number) => chosen.some((one) => one.value === value);
  // With 4 and 9 chosen, a press on 4 leaves [9] and a press on 7 gives [4, 9, 7]. One that is
  // taken out and chosen again goes to the end.
  const toggle = (garage: ChosenGarage) =>
    onChange(isChosen(garage.value) ? chosen.filter(({ value }) => value !== garage.value) : [...chosen, garage]);

  // The technician's `OptionRow` works out a list of bare ids, but its handler ignores that and
  // toggles the full record, so `chosen` keeps his other details as well.
  return (
    <>
      <View>
        <View style={sharedStyles.flexRowSpaced}>
          <Heading style={sharedStyles.flex}>{t({ en: 'Select garages', bn: 'গ্যারেজ সিলেক্ট করুন' })}</Heading>
          {onSkip && (
            <Touchable
              onPress={onSkip}
              // It reaches beyond the line, which so stands where headings do.
              style={{ minHeight: 44, justifyContent: 'center', marginVertical: -8, paddingLeft: CONTENT_SPACING }}
            >
              <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>Skip</Text>
            </Touchable>
          )}
        </View>
        <Text style={sharedStyles.subText}>
          {t({ en: '* Which you want quotation from', bn: '* যাদের কাছ থেকে আপনি কোটেশন চান' })}
        </Text>
      </View>
      {own ? (
        <OwnGarage id={own} />
      ) : (
        <>
          <Tabs tabs={technician?.Id ? tabs : tabs.slice(0, 1)} selected={tab} onChange={setTab} />
          {technician?.Id && tab === 'own' ? (
            <OptionRow
              multiple
              item={{
                value: technician.Id,
                label: technician.WorkshopName || technician.Name,
                description: [technician.WorkshopName && technician.Name, technician.Address]
                  .filter(Boolean)
                  .join('\n'),
              }}
              selected={chosen.map(({ value }) => value)}
              onChange={() => toggle({ ...technician, value: technician.Id })}
            />
          ) : (
            <DigitalGarages job={job} chosen={chosen} onPress={toggle} />
          )}
        </>
      )}
    </>
  );
}

/**
 * A component of its own because a hook can't be called conditionally: `useGarages` runs only
 * while this list is on screen, not for staff or under the technician's tab.
 */
const DigitalGarages = ({ job, ...props }: { job: Job } & Omit<ComponentProps<typeof GarageOptions>, 'from'>) => (
  <GarageOptions {...props} from={useGarages(whoDoes(job, true))} />
);

function OwnGarage({ id }: { id: number }) {
  // For display only. The effect in the parent component chooses by id, so the choice doesn't wait
  // for this read.
  const profile = useRead(ApiEndpoints.GET_GARAGE_PROFILE, { Id: id });
  return (
    <Loaded from={profile}>
      {({ ServiceProviderResult: garage }) =>
        garage && (
          <View style={[sharedStyles.row, sharedStyles.card, sharedStyles.chosen]}>
            <View style={sharedStyles.flex}>
              <Text style={sharedStyles.mediumBoldText}>{garage.WorkshopName}</Text>
              <Text>{garage.Name}</Text>
              <Text style={sharedStyles.subText}>{garage.Address}</Text>
            </View>
            <Icon name="check-circle" color={COLOR_PRIMARY} />
          </View>
        )
      }
    </Loaded>
  );
}
