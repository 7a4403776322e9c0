/*
 * Shows garages as rows of one card, for a single or a multiple choice. It keeps no state: ticks
 * come from `chosen`, and a press passes the garage's whole record to `onPress`, where the caller
 * decides what becomes of the selection.
 */
import { View } from 'react-native';
import type { useGarages } from '#/api/garages';
import { sharedStyles } from '#/components/basics/styles';
import { GarageRow } from '#/components/lists/GarageRow';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import type { ChosenGarage, GarageInfo, GarageListItem } from '#/records/garages';

interface Props {
  from: ReturnType<typeof useGarages>;
  chosen: (ChosenGarage | GarageInfo)[];
  /** Only one can be chosen. */
  single?: boolean;
  onPress: (garage: GarageInfo | GarageListItem) => void;
}

/** Garages to choose from. One that was chosen on its own page is among them, however far away it is. */
export function GarageOptions({ from, chosen, single, onPress }: Props) {
  const { t } = useTexts();
  const isChosen = (value: number) => chosen.some((one) => one.value === value);
  // Having `rankValue` marks a record with enough to draw a row; a bare id is left out. If 5
  // (full) and 8 (bare) are chosen and the list brings 8 and 9, the rows are 5, 8, 9. Leaving out
  // those already listed keeps the row keys unique. A row added this way goes once its garage is
  // no longer chosen.
  const far = chosen.filter(
    (one): one is GarageInfo => 'rankValue' in one && !from.garages.some(({ value }) => value === one.value),
  );
  const garages = [...far, ...from.garages];
  return (
    <Loaded
      from={from}
      empty={
        <Notice
          icon="office-building-outline"
          text={t({ en: 'No garage available now', bn: 'কোন গ্যারেজ পাওয়া যায়নি' })}
        />
      }
    >
      {() =>
        garages.length > 0 && (
          <View role={single ? 'radiogroup' : 'group'} style={[sharedStyles.card, { overflow: 'hidden' }]}>
            {garages.map((garage, index) => (
              <GarageRow
                key={garage.value}
                garage={garage}
                single={single}
                checked={isChosen(garage.value)}
                shaded={index % 2 === 1}
                onPress={() => onPress(garage)}
              />
            ))}
          </View>
        )
      }
    </Loaded>
  );
}
