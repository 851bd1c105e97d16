/*
 * Shows the inputs that forms are built from, each fed with a record that describes one field. The
 * records are constants. Where an answer can change, a component holds a copy of the record in
 * state and writes the new value into it, so the input gets its answer back through the same
 * record. Other handlers do nothing or name the touched part in a toast.
 */
import {useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {AnimatedErrorField, type AnimatedErrorFieldRef} from '@/features/profile/components/AnimatedErrorField';
import {CoverInput} from '@/features/profile/components/CoverInput';
import {LogoInput} from '@/features/profile/components/LogoInput';
import {ProfilePhotoInput} from '@/features/profile/components/ProfilePhotoInput';
import {showAudioRecorder} from '@/features/profile/showAudioRecorder';
import {DropdownInput} from '@/ui/form/DropdownInput';
import {GeneralInput} from '@/ui/form/GeneralInput';
import {pickOption} from '@/ui/form/pickOption';
import {Questions} from '@/ui/form/Questions';
import {RadioInput} from '@/ui/form/RadioInput';
import {SectionLabel} from '@/ui/form/SectionLabel';
import {portrait} from './sampleAttendees';
import {ShowcaseCard} from './ShowcaseCard';

/**
 * Text and value are the same, so an answer holds the whole sentence that was chosen.
 */
const options = ['By the first ferry of the morning', 'On foot', 'Under sail'].map(text => ({text, value: text}));

/**
 * Some questions start with an answer and some without, to show both looks. Values are strings,
 * even the "3" of the rating, except for the checkboxes, which hold an array with the value of
 * each ticked option. The ids serve as React keys and have to differ.
 */
const questions: FormFieldRecord[] = [
  {id: 'mood', key: 'emojirating', label: 'How do you feel on the quay?', required: true, value: '🙂'},
  {id: 'stars', key: 'rating', label: 'The programme so far', value: '3'},
  {id: 'way', key: 'radiobuttons', label: 'How did you come?', required: true, options, value: options[0].value},
  {id: 'ways', key: 'checkboxes', label: 'How would you come again?', options, value: options.map(({value}) => value)},
  {id: 'list', key: 'dropdown', label: 'How will you leave?', options},
  {id: 'day', key: 'datepicker', label: 'When did you arrive?', value: '2027-03-08'},
  {id: 'days', key: 'datepicker', pickertype: 'range', label: 'When would you come next year?'},
  {id: 'forums', key: 'numberinput', label: 'How many forums have you been to?'},
  {id: 'remark', key: 'textarea', label: 'What should we do better?'},
  {id: 'promises', key: 'hyperlink', label: 'Read more', link: 'Our promises: https://example.com/promises'},
  {id: 'thanks', key: 'label', label: 'Thank you for taking two minutes.'},
];

/**
 * The labels serve as React keys, so they have to differ. Between them, the fields cover a length
 * limit, a default without a value, and a read-only text.
 */
const texts: FormFieldRecord[] = [
  {key: 'section', label: 'Work', description: 'Other people see this part of your profile.'},
  {id: 'company', label: 'Company', required: true, value: 'Lumen', maxlen: 40},
  {name: 'phonenumber', label: 'Phone', value: '+351 912 345 678'},
  {name: 'whatsapp', label: 'WhatsApp', defaultvalue: '+47', isrestricted: true},
  {id: 'email', label: 'E-mail', value: 'ana@example.com', isreadonly: true},
];

/** Of the demo event. */
const VOICE = 'morvella/2417/images/appusers/sam.wav';

const sampleUser: UserRecord = {appuserid: 0, firstname: 'Ana', lastname: 'Ruiz', videourl: 'clip.mp4'};

/**
 * Makes a handler whose toast tells which part of an input was touched. "Never" goes to read-only
 * inputs, where the toast would reveal that a touch got through.
 */
const say = (title: string) => () => SKToastMsg.showToast({title, type: 'success'});

/** The parts of the forms that an event defines: surveys, ratings, profiles and leads. */
export function FormsSection() {
  return (
    <>
      <ShowcaseCard title="Questions">
        {questions.map(item => (
          <Question key={item.id} field={item} />
        ))}
      </ShowcaseCard>
      <ShowcaseCard title="Inputs">
        {texts.map(item => (
          <LabelledText key={item.label} item={item} />
        ))}
        <Choices />
      </ShowcaseCard>
      <Pictures />
      <Sound />
      <Failing />
    </>
  );
}

function Question({field}: {field: FormFieldRecord}) {
  // Takes the field as a starting value alone; a later change of the prop would not arrive here,
  // which doesn't matter while the fields are constants.
  const [item, setItem] = useState(field);
  return <Questions item={item} onAnswer={value => setItem({...item, value})} style={CommonStyles.noFlex} />;
}

/**
 * A section is a heading without an answer, so no input follows its label.
 */
function LabelledText({item}: {item: FormFieldRecord}) {
  return (
    <>
      <SectionLabel item={item} />
      {item.key !== 'section' && <GeneralInput item={item} onChangeText={() => undefined} />}
    </>
  );
}

/**
 * Each record feeds an input that can be changed and a read-only one. The read-only radio input is
 * fixed to the second option, "On foot", while the read-only dropdown shows whatever was picked in
 * the one above it.
 */
function Choices() {
  const [boxes, setBoxes] = useState<FormFieldRecord>({key: 'checkboxes', label: 'Ways', options});
  const [list, setList] = useState<FormFieldRecord>({key: 'dropdown', label: 'Way', options});
  // A touch on a checkbox goes through toggleValue, since several values can be ticked together.
  // The dropdown holds one value, which the picked option replaces.
  return (
    <>
      <RadioInput item={boxes} onPress={value => setBoxes({...boxes, value: Common.toggleValue(boxes, value)})} />
      <RadioInput item={{...boxes, isreadonly: true, value: options[1].value}} onPress={say('Never')} />
      <DropdownInput item={list} onFocus={() => pickOption(list, ({value}) => setList({...list, value}))} />
      <DropdownInput item={{...list, isreadonly: true}} onFocus={say('Never')} />
    </>
  );
}

/**
 * The inputs share these handlers. The second photo has no picture but a voice clip, which is
 * added to a copy so that the sample user stays as it is.
 */
function Pictures() {
  const pictures = {onPress: say('Another picture'), onTap: say('The picture'), onRecord: say('The voice')};
  return (
    <>
      <ShowcaseCard title="Pictures">
        <ProfilePhotoInput item={{value: portrait(3)}} userInfo={sampleUser} {...pictures} />
        <ProfilePhotoInput item={{value: ''}} userInfo={{...sampleUser, audiourl: 'voice.m4a'}} {...pictures} />
        <LogoInput item={{value: ''}} onPress={pictures.onPress} />
        <LogoInput item={{id: 'speakerimage', value: portrait(5)}} onPress={pictures.onPress} />
      </ShowcaseCard>
      <CoverInput item={{value: ''}} onPress={pictures.onPress} />
    </>
  );
}

/**
 * The two states are separate: `recording` is what a recorder handed back last and is shown as
 * text, while `saved` is the clip that "Saved clip" opens with.
 */
function Sound() {
  const [recording, setRecording] = useState<string>();
  const [saved, setSaved] = useState<string | undefined>(VOICE);
  // Clears the state alone and leaves the clip itself untouched. From then on "Saved clip" opens
  // without an address, until the section is mounted anew.
  const remove = async () => {
    setSaved(undefined);
    return true;
  };
  return (
    <ShowcaseCard
      title="Sound"
      actions={{
        'Record a clip': () => showAudioRecorder({onPress: setRecording}),
        'Saved clip': () => showAudioRecorder({audioRemoteUrl: saved, onPress: setRecording, onRemove: remove}),
        "Somebody else's clip": () => showAudioRecorder({audioRemoteUrl: VOICE, canRecord: false}),
      }}
    >
      <SKTextLabel text={`the last: ${recording ?? 'none'}`} />
    </ShowcaseCard>
  );
}

/**
 * The error is switched on for good, so the mark stays whatever is typed. The button checks
 * nothing and just shakes the field through its ref.
 */
function Failing() {
  const field = useRef<AnimatedErrorFieldRef>(null);
  return (
    <ShowcaseCard title="An answer that is missing">
      <AnimatedErrorField isError ref={field}>
        <LabelledText item={{label: 'Job title', required: true}} />
      </AnimatedErrorField>
      <SKButton text="Continue" onPress={() => field.current?.shake()} />
    </ShowcaseCard>
  );
}
