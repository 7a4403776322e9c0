import { useState, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { useUpload } from '#/api/upload';
import { AddButton } from '#/components/basics/AddButton';
import { NegativeButton, NeutralButton, PositiveButton } from '#/components/basics/Button';
import { imageRegistry } from '#/components/basics/images';
import { StarRating } from '#/components/basics/StarRating';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AddressPicker } from '#/components/choices/AddressPicker';
import type { Area } from '#/components/choices/AreaPicker';
import { OptionList } from '#/components/choices/OptionList';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { PeriodChoice } from '#/components/choices/PeriodChoice';
import { SelectField } from '#/components/choices/SelectField';
import { DateField } from '#/components/fields/DateField';
import { ModalInput } from '#/components/fields/ModalInput';
import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { ImageUploader } from '#/components/media/ImageUploader';
import { MultiImageUploader } from '#/components/media/MultiImageUploader';
import { usePictures } from '#/components/media/usePictures';
import { useVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { AlertDialog } from '#/components/page/AlertDialog';
import { CashbackBadge } from '#/components/page/CashbackBadge';
import { EmiBadge } from '#/components/page/EmiBadge';
import { Footer } from '#/components/page/Footer';
import { Failed, Notice } from '#/components/page/Notice';
import type { OverlayProps } from '#/components/page/Overlay';
import { ServiceDescription } from '#/components/page/ServiceDescription';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { TitledBottomSheet, TitledModal } from '#/components/page/TitledModal';
import { useAreaStep } from '#/components/wizard/useAreaStep';
import type { Period } from '#/records/periods';
import type { ServiceRecord } from '#/records/services';

interface HeldProps<Value> {
  start: Value;
  children: (value: Value, hold: (value: Value) => void) => ReactNode;
}

/** Holds the value of a control as a screen would, and shows what it holds. */
function Held<Value>({ start, children }: HeldProps<Value>) {
  const [value, hold] = useState(start);
  return (
    <>
      {children(value, hold)}
      <Text role="status">{JSON.stringify(value)}</Text>
    </>
  );
}

/** Opens a dialog or a sheet at a press, as a screen would. */
function Opener({ children }: { children: (overlay: Omit<OverlayProps, 'children'>) => ReactNode }) {
  const [visibility, show] = useState(false);
  return (
    <>
      <AddButton text="Open" onPress={() => show(true)} />
      {children({ visibility, onRequestClose: () => show(false) })}
    </>
  );
}

function AreaPage({ area, onChange }: { area: Area | null; onChange: (area: Area) => void }) {
  return useAreaStep(area, onChange).body as ReactElement;
}

function Receipt({ address, onSave }: { address: string | null; onSave: (address: string) => void }) {
  const upload = useUpload('Parts', (url) => onSave(url));
  return <ImageUploader label="+ রসিদের ছবি" value={address} upload={upload} required />;
}

function Damage() {
  const pictures = usePictures('Parts');
  return (
    <>
      <MultiImageUploader label="+ ছবি যোগ করুন" pictures={pictures} />
      <Text role="status">{JSON.stringify(pictures.images)}</Text>
    </>
  );
}

function Complaint(props: Parameters<typeof useVoiceNote>[0]) {
  const note = useVoiceNote(props);
  return (
    <>
      <Opener>
        {(overlay) => (
          <TitledBottomSheet {...overlay} title="Voice note">
            <View style={sharedStyles.padding}>
              <VoiceNoteRecorder note={note} />
            </View>
          </TitledBottomSheet>
        )}
      </Opener>
      {note.url && <VoiceNotePlayer url={note.url} />}
      <Text role="status">{JSON.stringify(note.url)}</Text>
    </>
  );
}

const described = {
  EnglishDescription: `<h2>Full wash</h2><script>document.title = 'Taken over'</script>
    <p onclick="alert(1)">Inside <b>and</b> outside. <a href="tel:16100">Call us</a>,
    <a href="https://example.com">read on</a> or <a href="javascript:document.title='Taken over'">win</a>.</p>
    <ul><li>Foam</li><li>Wax</li></ul><iframe src="https://example.com"></iframe>`,
  Description: '<p>ভেতরে ও বাইরে <b>সম্পূর্ণ</b> ওয়াশ।</p>',
} as ServiceRecord;

const districts = [
  'ঢাকা',
  'গাজীপুর',
  'নারায়ণগঞ্জ',
  'টাঙ্গাইল',
  'কিশোরগঞ্জ',
  'মুন্সীগঞ্জ',
  'বগুড়া',
  'চট্টগ্রাম',
  'কক্সবাজার',
  'ব্রাহ্মণবাড়িয়া',
  'লক্ষ্মীপুর',
  'ময়মনসিংহ',
  'পঞ্চগড়',
].map((label, index) => ({ value: index + 1, label }));

const payments = [
  { value: 'cash', label: 'Cash', hint: 'আপনার কাছে থাকা টাকা টেকনিশিয়ানকে বুঝিয়ে দিন' },
  { value: 'card', label: 'Card', description: 'Visa, Mastercard' },
  { value: 'cheque', label: 'Bank or cheque', isDisable: true, description: 'Not for this service' },
];

const counts = [1, 2, 3].map((value) => ({ value, label: `${value} টি ট্রাক` }));

/** Every shared control that a screen would otherwise have to be built for, with its states. */
export const controls: Record<string, ReactElement> = {
  Buttons: (
    <>
      <Footer>
        <NeutralButton text="Back" showPrevIcon />
        <PositiveButton text="Next" showNextIcon />
      </Footer>
      <Footer>
        <NegativeButton text="মুছে ফেলুন" icon="delete" />
        <PositiveButton text="সংরক্ষণ করুন" isLoading />
      </Footer>
      <Footer>
        <NegativeButton text="Delete" disabled />
        <NeutralButton text="Back" disabled />
        <PositiveButton text="Next" disabled />
      </Footer>
      <Footer>
        <NeutralButton text="পরে করব" showPrevIcon />
        <PositiveButton text="সার্ভিসিং বুক করে রাখুন" lookDisabled showNextIcon />
      </Footer>
      <AddButton text="নতুন গাড়ি যোগ করুন" onPress={() => {}} />
    </>
  ),
  Fields: (
    <Held start="">
      {(text, type) => (
        <>
          <TextField label="Name" placeholder="e.g. Rakib" value={text} onChangeText={type} required />
          <TextField label="ইঞ্জিন নম্বর" value="ক্ষুদ্র" error="ইঞ্জিন নম্বরটি সঠিক নয়" />
          <TextField label="Phone" value="+8801711000001" editable={false} />
          <TextField
            label="Remarks"
            multiline
            defaultValue="ব্রেক করলে শব্দ হয়। সকালে স্টার্ট নিতে সময় লাগে, স্টিয়ারিং শক্ত।"
          />
          <NumberField label="CC" value={text} onChangeText={type} />
        </>
      )}
    </Held>
  ),
  PickedFields: (
    <Held<string | null> start={null}>
      {(day, pick) => (
        <>
          <DateField label="Due date" value={day} onChange={pick} required />
          <DateField label="ফিটনেসের মেয়াদ" note="ব্লু বুকে দেখুন" value="2026-03-31" onChange={pick} error="মেয়াদ শেষ" />
          <DateField label="Last service" value={null} onChange={pick} disabled />
          <ModalInput title="Brand" value={day ?? ''} onChange={pick} suggestions={['Toyota', 'Honda', 'Nissan']} />
        </>
      )}
    </Held>
  ),
  Area: (
    <Held<Area | null> start={null}>
      {(area, hold) => (
        <View style={{ height: 560 }}>
          <AreaPage area={area} onChange={hold} />
        </View>
      )}
    </Held>
  ),
  Payment: (
    <Held start="card">
      {(selected, choose) => (
        <OptionList
          label="Payment"
          data={payments}
          selected={selected}
          onChange={choose}
          pending="card"
          subView={(value) => value === 'card' && <TextField label="Card number" />}
        />
      )}
    </Held>
  ),
  Trucks: (
    <Held start={[2]}>
      {(selected, choose) => (
        <OptionList
          multiple
          label="Trucks"
          data={counts}
          selected={selected}
          onChange={choose}
          price={1500}
          extraCharge={50}
        />
      )}
    </Held>
  ),
  Person: (
    <OptionList
      label="Driver"
      selected={1}
      onChange={() => {}}
      data={[1, 2].map((value) => ({
        value,
        label: 'Driver',
        imgUrl: imageRegistry.profile_screen.ic_jeep,
        driverName: 'মোঃ সেলিম মিয়া',
        phone: '+8801711000002',
      }))}
    />
  ),
  District: (
    <Held<number | null> start={null}>
      {(selected, choose) => (
        <>
          <SelectField title="District" data={districts} selected={selected} onChange={choose} required />
          <SelectField title="জেলা" data={districts} selected={null} onChange={choose} isLoading />
          <SelectField title="জেলা" data={districts} selected={8} onChange={choose} disabled />
        </>
      )}
    </Held>
  ),
  Districts: (
    <Held<number[]> start={[]}>
      {(selected, choose) => (
        <SelectField multiple title="Districts" data={districts} selected={selected} onChange={choose} />
      )}
    </Held>
  ),
  Toggles: (
    <Held start={false}>
      {(checked, set) => (
        <>
          <OptionToggleCard label="জরুরি" description="দুই ঘণ্টার মধ্যে" checked={checked} onChange={set} required />
          <OptionToggleCard label="Urgent" checked isLoading onChange={set} />
        </>
      )}
    </Held>
  ),
  Period: <Held<Period> start="today">{(period, choose) => <PeriodChoice period={period} onChange={choose} />}</Held>,
  Rating: (
    <Held start={0}>
      {(rating, rate) => (
        <>
          <StarRating rating={rating} onRatingChange={rate} />
          <StarRating rating={4.5} />
        </>
      )}
    </Held>
  ),
  Picture: <Held<string | null> start={null}>{(address, save) => <Receipt address={address} onSave={save} />}</Held>,
  Pictures: <Damage />,
  VoiceNote: <Complaint />,
  ScreenedNote: <Complaint isScreened maxSeconds={30} savedAt="/store/earlier.m4a" />,
  Service: (
    <>
      <CashbackBadge amount="5%" />
      <EmiBadge price={10_000} />
      <ServiceDescription service={described} />
    </>
  ),
  ServiceIntro: (
    <ServiceIntroPanel
      desc={{
        en: ['Paint work by experts', 'with a year of warranty'],
        bn: ['দক্ষ কারিগরের হাতে রং করান', 'এক বছরের ওয়ারেন্টি সহ'],
      }}
      imgURI={imageRegistry.profile_screen.ic_vehicles}
      info={{ title: 'How it works', body: <Text>ছবি পাঠান, দাম জানুন, তারপর সিদ্ধান্ত নিন।</Text> }}
      cashBackText="5% Cashback"
      emiText="EMI payment facility"
    />
  ),
  Address: (
    <Held<object | null> start={null}>
      {(address, select) => <AddressPicker selectedAddress={address} selectAddress={select} />}
    </Held>
  ),
  Question: (
    <Opener>
      {(overlay) => (
        <AlertDialog
          {...overlay}
          title="গাড়ি মুছে ফেলবেন?"
          message="এই গাড়ির সব তথ্য মুছে যাবে। পরে আর ফেরত পাবেন না।"
          leftButtonText="না"
          rightButtonText="হ্যাঁ, মুছে ফেলুন"
          pressLeftButton={overlay.onRequestClose}
          pressRightButton={overlay.onRequestClose}
        />
      )}
    </Opener>
  ),
  Modal: (
    <Opener>
      {(overlay) => (
        <TitledModal {...overlay} title="Bid" titleRight="31 Mar, 5:20 PM">
          <Text>{districts.map(({ label }) => `${label}\n\n\n`)}</Text>
        </TitledModal>
      )}
    </Opener>
  ),
  Sheet: (
    <Opener>
      {(overlay) => (
        <TitledBottomSheet {...overlay} title="নতুন পার্টস যোগ করুন">
          <TextField label="Name" />
        </TitledBottomSheet>
      )}
    </Opener>
  ),
  Notices: (
    <>
      <Notice text="এখনো কোনো অর্ডার নেই" action="অর্ডার করুন" onPress={() => {}} />
      <Failed error={null} onRetry={() => {}} />
    </>
  ),
};
