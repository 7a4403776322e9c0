/*
 * Asks how a car is to be painted (colour type, booth, extent and optional pictures) and hands the
 * steps, price and order to the quotation wizard. If a garage was already picked, its profile is
 * read first, because it may settle the booth question. Price, picture and order all work with the
 * booth value that results from this. The pictures are held outside the form and join the last
 * step as its files.
 */
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { priceFrom, usePrices } from '#/api/prices';
import { Heading } from '#/components/basics/Heading';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { MultiImageUploader } from '#/components/media/MultiImageUploader';
import { usePictures } from '#/components/media/usePictures';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { choiceStep } from './choiceStep';
import { QuotationWizard } from './QuotationWizard';

/**
 * These numbers go out as colorType in the price question, whereas the order spells the choice out
 * as a word.
 */
const REGULAR = 1;
const PEARL = 2;

/** How high a whole car is shown. */
const PICTURE = 280;

interface Answers {
  vehicle: ChosenVehicle | null;
  colour: typeof REGULAR | typeof PEARL;
  /**
   * 1 is inside a booth and 0 outside. A number serves as the option's value, and the price
   * question turns it into a boolean.
   */
  booth: 0 | 1;
  /**
   * 0 is without roof, 1 with roof and 2 partial painting. Price and order only tell 0 from the
   * rest, so both 1 and 2 go out as painting with the roof.
   */
  paint: 0 | 1 | 2;
}

/** The body of a car is painted anew. */
export default function Painting() {
  const { t } = useTexts();
  const params = useParams('PaintingService');
  const form = useForm<Answers>({ vehicle: params.vehicle ?? null, colour: REGULAR, booth: 1, paint: 1 });
  const { answer } = form;
  const { vehicle, colour, paint } = form.answers;
  const chosen = params.garageInfo?.value;
  // Read only when the customer arrives with a garage already picked. Without one there is no
  // profile, and the booth step stays.
  const garage = useRead(ApiEndpoints.GET_GARAGE_PROFILE, { Id: chosen }, { when: !!chosen });
  // A garage without a booth works in the open: nothing is left to choose.
  const lacksBooth = garage.data?.ServiceProviderResult?.HasPaintBooth === false;
  // The form keeps its own answer, which starts as 1, so anything that depends on the booth has to
  // read this value. For a garage without a booth the price is asked with isBoothPainting false,
  // although the form still holds 1. While the profile is loading, the form's answer counts.
  const booth = lacksBooth ? 0 : form.answers.booth;
  // The order carries the links of these pictures as one text joined by commas, or null if there
  // are none.
  const photos = usePictures('Painting_image');
  // Tells a vehicle given only by its kind from a recorded one. The kind is priced by its type and
  // the recorded vehicle by its Id. As a constant it also lets TypeScript narrow `vehicle`, which
  // is why the order below may read its label.
  const isKind = !!vehicle && 'isNew' in vehicle;

  // Without a vehicle there is no question. All other answers have starting values, so a price can
  // be asked for as soon as a vehicle is there: regular colour, in a booth, with roof gives
  // colorType 1 and true for both flags.
  const price = usePrices({
    paint:
      vehicle &&
      priceFrom('painting', {
        ...(isKind ? { vehicleType: vehicle.VehicleType } : { vehicleId: vehicle.Id }),
        colorBrand: null,
        isBoothPainting: booth === 1,
        PaintWithRoof: paint > 0,
        colorType: colour,
      }),
  });

  return (
    <QuotationWizard
      params={params}
      form={form}
      hides={[vehicleTypes.bike, vehicleTypes.micro, vehicleTypes.other]}
      price={price}
      goal={{ en: 'For your car paint', bn: 'গাড়ির পেইন্ট এর জন্য' }}
      imgURI={storeImage('images/services/paint_booth.png')}
      steps={{
        colour: choiceStep({
          title: t('service:color_type'),
          data: [
            {
              value: REGULAR,
              label: 'Regular',
              note: t({
                en: 'Select this option if your car isn’t pearl color',
                bn: 'আপনার গাড়ির কালার পার্ল না হলে এই অপশনটি সিলেক্ট করুন',
              }),
            },
            {
              value: PEARL,
              label: 'Pearl',
              note: t({
                en: 'Select this option if your car has pearl color',
                bn: 'আপনার গাড়ির কালার পার্ল হলে এই অপশনটি সিলেক্ট করুন',
              }),
            },
          ],
          selected: colour,
          // The picture is chosen from the current answer, so it changes along with the selection.
          onChange: (colour) => answer({ colour }),
          image: colour === PEARL ? 'paint_pearl' : 'paint_plain',
        }),
        booth:
          !lacksBooth &&
          choiceStep({
            title: t('service:booth_type'),
            data: [
              {
                value: 0,
                label: 'Non Booth',
                note: t({
                  en: 'Painting will be done outside paint booth (Not recommended)',
                  bn: 'পেইন্ট বুথ এর বাইরে পেইন্টিং করা হবে (রিকমেন্ডেড নয়)',
                }),
              },
              {
                value: 1,
                label: 'Booth',
                note: t({
                  en: 'Painting will be done inside paint booth, by controlling temperature & humidity',
                  bn: 'আর্দ্রতা ও তাপমাত্রা নিয়ন্ত্রণে রেখে পেইন্ট বুথ এর ভেতর পেইন্টিং করা হবে',
                }),
              },
            ],
            selected: booth,
            // This step is false for a garage without a booth, so the answer can't be changed
            // there.
            onChange: (booth) => answer({ booth }),
            image: booth ? 'paint_booth' : 'paint_open_air',
            height: PICTURE,
          }),
        paint: {
          ...choiceStep({
            title: t('service:paint_option'),
            data: [
              { value: 0, label: t({ en: 'Without roof', bn: 'ছাদ ছাড়া' }) },
              { value: 1, label: t({ en: 'With roof', bn: 'ছাদ সহ' }) },
              { value: 2, label: t({ en: 'Partial painting', bn: 'পার্শিয়াল পেইন্টিং' }) },
            ],
            selected: paint,
            // The list of pictures has entries for 0 and 1 only. Partial painting finds undefined
            // at index 2, and choiceStep then draws no picture.
            onChange: (paint) => answer({ paint }),
            image: ['paint_without_roof', 'paint_with_roof'][paint],
            height: PICTURE,
            more: (
              <>
                <Heading style={sharedStyles.mediumBoldText}>
                  {t({
                    en: 'Upload pictures of car body (Optional)',
                    bn: 'গাড়ির বডির ছবি আপলোড করুন (অপশনাল)',
                  })}
                </Heading>
                <MultiImageUploader label={t('garage:image_panel_title')} pictures={photos} />
                <Text style={sharedStyles.subText}>
                  {t({ en: '* Where you need painting', bn: '* গাড়ির যেসব জায়গায় পেইন্টিং প্রয়োজন' })}
                </Text>
              </>
            ),
          }),
          files: [photos],
        },
      }}
      order={{
        additionalServiceInformation: {
          'Painting_Vehicle Type': isKind
            ? `${vehicle.label} `
            : `${vehicle?.Model ?? ''} ${vehicle?.VehicleTypeName ?? ''}`,
          'Painting_Booth Painting': booth ? 'Yes' : 'No',
          'Painting_Color Type': colour === PEARL ? 'Pearl' : 'Regular',
          'Painting_Paint with Roof': paint ? 'Yes' : 'No',
          IMAGE_URL: photos.images.map(({ imageLink }) => imageLink).join(',') || null,
        },
      }}
    />
  );
}
