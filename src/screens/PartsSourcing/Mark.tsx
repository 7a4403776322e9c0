/*
 * Draws one of a fixed set of states as a coloured icon, with a translated label handed to Drawn
 * for what the icon means.
 */
import { COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Drawn } from '#/components/basics/Drawn';
import { Icon, type IconName } from '#/components/basics/Icon';
import { useTexts, type AppText } from '#/i18n/texts';

interface Look {
  icon: IconName;
  color: string;
  size: number;
  label: AppText;
}

/**
 * With satisfies each entry is checked against Look while the keys stay known, so state takes just
 * these names. A new state needs only an entry here.
 */
const looks = {
  accepted: {
    icon: 'check-circle',
    color: COLOR_PRIMARY,
    size: 22,
    label: 'garage:bidAccepted',
  },
  unseen: { icon: 'circle', color: COLOR_RED, size: 12, label: { en: 'New bid', bn: 'নতুন বিড এসেছে' } },
  open: { icon: 'flash', color: COLOR_RED, size: 22, label: { en: 'Open', bn: 'বিড চলছে' } },
} satisfies Record<string, Look>;

/** How it stands with the bids on a list, or on one of its parts. */
export function Mark({ state }: { state: keyof typeof looks }) {
  const { t } = useTexts();
  const { label, ...icon } = looks[state];
  return (
    <Drawn label={t(label)}>
      <Icon name={icon.icon} size={icon.size} color={icon.color} />
    </Drawn>
  );
}
