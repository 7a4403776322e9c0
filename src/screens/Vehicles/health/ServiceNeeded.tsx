import { COLOR_YELLOW } from '#/components/basics/colors';
import { Drawn } from '#/components/basics/Drawn';
import { Icon } from '#/components/basics/Icon';
import { useTexts } from '#/i18n/texts';

/** The warning beside whatever a health check found in need of service. */
export function ServiceNeeded() {
  const { t } = useTexts();
  return (
    <Drawn label={t({ en: 'Service needed', bn: 'সার্ভিস প্রয়োজন' })}>
      <Icon name="alert" color={COLOR_YELLOW} />
    </Drawn>
  );
}
