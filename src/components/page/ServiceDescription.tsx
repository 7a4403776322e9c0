import { Text } from '#/components/basics/Text';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { hotline } from '#/settings';
import { lazy } from './lazy';

const Html = lazy(() => import('#/components/basics/Html'));

interface Described {
  /** HTML, in Bengali and in English. */
  Description: string | null;
  EnglishDescription: string | null;
}

/** What a service includes, in the words of the back end; without any, whom to ask. */
export function ServiceDescription({ service: { Description, EnglishDescription } }: { service: Described }) {
  const { t, isBn } = useTexts();
  const [own, other] = isBn ? [Description, EnglishDescription] : [EnglishDescription, Description];
  const html = own?.trim() || other?.trim();
  if (html) return <Html html={html} />;
  return (
    <Text onPress={() => dial(hotline)}>{t('service_detail:default_description', { supportHotline: hotline })}</Text>
  );
}
