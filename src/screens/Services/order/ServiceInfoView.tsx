/*
 * Lays out the wizard's answers for reading. They are looked up through textOf, which turns a
 * missing answer into an empty string, so whether a text is empty decides what is shown. The
 * tables parts and papers fix the headings and their order. The component first gathers what there
 * is and, if that is nothing, shows a single line saying so. For polish and interior cleaning the
 * service itself counts as something to show, even without answers.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { useTexts } from '#/i18n/texts';
import type { OrderScreenParams } from '#/navigation/params/services';
import { serviceIds } from '#/records/services';

/**
 * Read as a flat record whose keys join a section and a question with an underscore, such as
 * 'Spark Plug_Model'. The keys in the tables must match them letter for letter, spaces included.
 */
type Info = NonNullable<OrderScreenParams['additionalServiceInformation']>;

interface Props {
  info?: Info;
  /** The service's name in the language of the app. */
  pageHeading?: string;
  serviceId: number;
}

/** Parts of a service, each with what says that it is wanted, its heading, and what else is known of it. */
const parts: { key: string; title: string; amount?: string[]; rows: [label: string, key: string, unit?: string][] }[] =
  [
    {
      key: 'Engine Oil_Amount',
      title: 'Engine Oil',
      amount: ['Engine Oil_Amount', 'Engine Oil_Unit Type'],
      rows: [
        ['Manufacturer', 'Engine Oil_Manufacturer'],
        ['Model', 'Engine Oil_Model'],
        ['Flushing Oil', 'Engine Flushing Oil_Amount', ' Liter'],
      ],
    },
    ...['Air Filter', 'Oil Filter'].map((filter): (typeof parts)[number] => ({
      key: `${filter}_Manufacturer`,
      title: filter === 'Air Filter' ? 'Air filter' : filter,
      rows: [
        ['Manufacturer', `${filter}_Manufacturer`],
        ['Model', `${filter}_Model`],
      ],
    })),
    {
      key: 'Spark Plug_Amount',
      title: 'Spark Plug',
      amount: ['Spark Plug_Amount', 'Spark Plug_Unit Type'],
      rows: [
        ['Manufacturer', 'Spark Plug_Manufacturer'],
        ['Model', 'Spark Plug_Model'],
      ],
    },
    {
      key: 'LPG Conversion_Capacity',
      title: 'LPG Conversion',
      amount: ['LPG Conversion_Capacity'],
      rows: [
        ['Cylinder Type', 'LPG Conversion_Cylinder Type'],
        ['Kit Type', 'LPG Conversion_Kit Type'],
        ['Service Location', 'LPG Conversion_Service Location'],
      ],
    },
    {
      key: 'Painting_Vehicle Type',
      title: 'Painting',
      amount: ['Painting_Vehicle Type'],
      rows: [
        ['Booth Painting', 'Painting_Booth Painting'],
        ['Color Type', 'Painting_Color Type'],
      ],
    },
  ];

/**
 * How many numbered problems are looked for; an answer under a higher number would not appear.
 */
const PROBLEMS = 11;

/**
 * These rows come last, in this order, each only if it has an answer. The labels bring their own
 * colon, unlike those in parts.
 */
const papers: [label: string, key: string][] = [
  ['CC:', 'Vehicle_CC'],
  ['Number of Seats:', 'Vehicle_Seat'],
  ['Fitness Expire Date:', 'Fitness_Expiry Date'],
  ['Tax Token Expire Date:', 'Tax Token_Expiry Date'],
  ['Address:', 'Address_Address'],
  ['Driver Support:', 'Vehicle_Need Driver Support'],
  ['Payment Method:', 'Payment_Type'],
];

/** What the customer has told the wizard of a service, to read once more before he orders. */
export function ServiceInfoView({ info = {}, pageHeading, serviceId }: Props) {
  const { t } = useTexts();
  /** An empty answer is none; the text "0" is one. */
  const textOf = (key: string) => (info[key] === true ? 'Yes' : info[key] ? String(info[key]) : '');
  // True for the service itself, or as soon as one of the keys has an answer. some also hands
  // textOf an index, which it ignores.
  const isAbout = (service: number, ...keys: string[]) => serviceId === service || keys.some(textOf);

  // This flag and the next decide on the page heading and hold back the line about missing
  // information. A polish service without a single answer thus still shows its pageHeading, if it
  // was given one.
  const isPolish = isAbout(serviceIds.polish, 'Polish_Interior Cleaning');
  const isCleaning = isAbout(
    serviceIds.interiorCleaning,
    'Interior Cleaning_Body Wash',
    'Interior Cleaning_Body Polish',
  );
  // An extra that was not asked for leaves an empty string in place of its label, and the filter
  // takes it out. The labels also serve as React keys.
  const wanted = [
    textOf('Polish_Interior Cleaning') && t('garageProfile:interior_cleaning'),
    textOf('Interior Cleaning_Body Wash') && t('service:bodyWash'),
    textOf('Interior Cleaning_Body Polish') && t('service:bodyPolish'),
  ].filter((text) => !!text);
  // A part stands or falls with its own key: without 'Engine Oil_Amount', a manufacturer, a model
  // or flushing oil is not shown either.
  const given = parts.filter(({ key }) => textOf(key));
  // Index 0 reads Text_Problem1 and index 10 reads Text_Problem11. Gaps close up: with only the
  // first and fourth filled in, the two follow one another.
  const problems = Array.from({ length: PROBLEMS }, (_, index) => textOf(`Text_Problem${index + 1}`)).filter(Boolean);
  const known = papers.filter(([, key]) => textOf(key));
  const voice = textOf('Voice_Link');

  // Each group drawn below has to be covered here, or it would stay hidden whenever it is the only
  // one. wanted needs no test of its own, since any of its answers already makes isPolish or
  // isCleaning true.
  if (!voice && !isPolish && !isCleaning && !given.length && !problems.length && !known.length)
    return <Text>{t({ en: 'No information found', bn: 'কোন তথ্য পাওয়া যায়নি' })}</Text>;
  // The amounts of a part are joined with a space, so '4' and 'Liter' become '4 Liter'. A row's
  // unit is appended as it stands, which is why ' Liter' in the table begins with a space.
  return (
    <>
      {!!voice && <VoiceNotePlayer url={voice} />}
      {(isPolish || isCleaning) && !!pageHeading && <Text style={sharedStyles.mediumBoldText}>{pageHeading}</Text>}
      {wanted.map((text) => (
        <Text key={text}>{text}</Text>
      ))}
      {given.map(({ key, title, amount = [], rows }) => (
        <View key={key} style={styles.part}>
          <Row isTitle label={title} value={amount.map(textOf).join(' ')} />
          {rows
            .filter(([, row]) => textOf(row))
            .map(([label, row, unit = '']) => (
              <Row key={row} label={label} value={textOf(row) + unit} />
            ))}
        </View>
      ))}
      {problems.length > 0 && (
        <View style={styles.part}>
          <Text style={sharedStyles.mediumBoldText}>{t('service:problems')}</Text>
          {problems.map((problem, index) => (
            <Text key={index}>{problem}</Text>
          ))}
        </View>
      )}
      {known.map(([label, key]) => (
        <Row key={key} label={label} value={textOf(key)} />
      ))}
    </>
  );
}

/**
 * The value may shrink and wrap, aligned to the right, so a long answer does not push its label
 * out of the row. A title row sets both texts in bold.
 */
function Row({ label, value, isTitle }: { label: string; value: string; isTitle?: boolean }) {
  const style = isTitle ? sharedStyles.mediumBoldText : undefined;
  return (
    <View style={styles.row}>
      <Text style={style}>{label}</Text>
      <Text style={[style, styles.value]}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  part: {
    gap: CONTENT_SPACING / 2,
    paddingBottom: CONTENT_SPACING,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: CONTENT_SPACING },
  value: { flexShrink: 1, textAlign: 'right' },
});
