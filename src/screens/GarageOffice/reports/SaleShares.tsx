/*
 * Draws the bills that tell how the money of one sale was shared out. A sale with a job card gets
 * a section for each kind of work on it that has items, with a bill per item; any other sale gets
 * a single bill from its own totals. Both ways end in Section and Item, and Item readies the
 * amounts for Bill, turning a missing one into NaN.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Bill, type BillLine } from '#/components/lists/Bill';
import { plainTaka } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import type { GarageSalesRecord, JobCardBilling, JobCardBillingItem } from '#/records/garageReports';

/**
 * The English names of services, parts and tasks also serve as React keys for the sections of a
 * card, so those three have to differ from each other.
 */
const names = {
  services: { en: 'Bill for services', bn: 'সার্ভিস এর বিল' },
  parts: { en: 'Bill for parts', bn: 'পার্টস এর বিল' },
  tasks: { en: 'Bill for tasks', bn: 'কাজ এর বিল' },
  sold: { en: 'Sales Amount', bn: 'বিক্রয় মূল্য' },
  supplier: { en: 'Supplier Commission', bn: 'সাপ্লায়ার এর কমিশন' },
  torvana: { en: 'Torvana Commission', bn: 'তোরভানা এর কমিশন' },
  garage: { en: 'Garrage Commission', bn: 'গ্যারেজ এর কমিশন' },
};

/** Who got what of one sale: by its job card, or as a whole. */
export const SaleShares = ({ sale }: { sale: GarageSalesRecord }) => (
  <View style={{ gap: CONTENT_SPACING, padding: CONTENT_SPACING }}>
    {sale.JobCardForBilling ? <CardShares card={sale.JobCardForBilling} /> : <WholeShares sale={sale} />}
  </View>
);

function WholeShares({ sale }: { sale: GarageSalesRecord }) {
  const { t } = useTexts();
  // Such a sale carries only its price and the garage's part, so the line between them is worked
  // out: a price of 1000 with 850 for the garage leaves 150. There is no line for a supplier here.
  const { Name, EnglishName, CustomerPrice, GarageCommission } = sale;
  return (
    <Section name={names.services}>
      <Item
        name={t({ en: EnglishName, bn: Name })}
        lines={[
          { label: t(names.sold), amount: CustomerPrice },
          { label: t(names.torvana), amount: CustomerPrice - GarageCommission },
          { label: t(names.garage), amount: GarageCommission, is: 'share' },
        ]}
      />
    </Section>
  );
}

function CardShares({ card }: { card: JobCardBilling }) {
  const { t } = useTexts();
  // Each entry holds a heading, its items and how to name one of them. The last is needed because
  // the items keep their names differently: services have one for each language, parts and tasks a
  // single one in different properties.
  const sections: [TextPair, JobCardBillingItem[] | null | undefined, (item: JobCardBillingItem) => TextPair][] = [
    [names.services, card.ServicesForBilling, ({ ServiceName, EnglishName }) => pair(EnglishName, ServiceName)],
    [names.parts, card.PartsForBilling, ({ Name }) => pair(Name)],
    [names.tasks, card.TasksForBilling, ({ ServiceName }) => pair(ServiceName)],
  ];
  // A kind without items gives false, which React leaves out. The !! matters: a bare length of 0
  // would itself be rendered, and React Native allows no such text outside of a Text. Items are
  // numbered from 1 within their own section.
  return sections.map(
    ([name, items, nameOf]) =>
      !!items?.length && (
        <Section key={name.en} name={name}>
          {items.map((item, index) => (
            <Item
              key={index}
              name={`${index + 1}) ${t(nameOf(item))}`}
              lines={[
                { label: t(names.sold), amount: item.CustomerPrice },
                { label: t(names.supplier), amount: item.SupplierPrice },
                { label: t(names.torvana), amount: item.TorvanaPrice },
                { label: t(names.garage), amount: item.GaragePrice, is: 'share' },
              ]}
            />
          ))}
        </Section>
      ),
  );
}

/**
 * With one name, both languages show it: pair('Horn') gives 'Horn' twice. The defaults step in for
 * undefined only, so a null is passed on as it is.
 */
const pair = (en = '', bn = en): TextPair => ({ en, bn });

function Section({ name, children }: { name: TextPair; children: ReactNode }) {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.card, { padding: CONTENT_SPACING, paddingBottom: 0, overflow: 'hidden' }]}>
      <Heading>{t(name)}:</Heading>
      {children}
    </View>
  );
}

/** A share that the back end leaves out isn't known; its line says so. */
const Item = ({ name, lines }: { name: string; lines: BillLine[] }) => (
  <View style={{ paddingTop: CONTENT_SPACING / 2 }}>
    <Text style={sharedStyles.mediumBoldText}>{name}</Text>
    <Bill write={plainTaka} lines={lines.map((line) => ({ ...line, amount: line.amount ?? NaN }))} />
  </View>
);
