/*
 * Builds the form fields for the fixed columns of personal, sponsor, exhibitor and speaker
 * profiles, filled with the stored values. The exported builders take a record and return a new
 * list, in the order in which the fields appear. Most fields pass through `input` and `own`, which
 * set the shared defaults. For personal, sponsor and exhibitor profiles the organisers' form
 * settings then decide about the picture and a leading section heading. profileForm's joinFields
 * puts such lists around the event's own fields.
 */
import {Common} from '@/core/common/Common';
import {APP_CHARACTER_LIMIT} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type SponsorCategoryRecord} from '@/core/records/companyRecords';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {type FormFieldRecord, type FormSettingsRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {countryList} from '@/ui/countries/countryList';

// The fields that every profile has, beside those that the event asks for. Each stands for a column of its own.

type Texts = {name?: string | null; bannerimage?: string | null; formsettings?: FormSettingsRecord};
type ExhibitorProfile = Texts & {about?: string | null; profileimage?: string | null};
/**
 * The same kinds of content as an exhibitor's, but text and logo lie under other property names,
 * which is why each has its own builder.
 */
export type SponsorProfile = Texts & {
  description?: string | null;
  logoimgpath?: string | null;
  category_details?: Partial<SponsorCategoryRecord>;
};

/**
 * A text, like the other limits here, because `maxlen` is passed on as one.
 */
const LONGEST = '250';

/**
 * `isactive` and `required` are defaults that a field may override. `taborder` comes after the
 * spread, so it is -1 whatever the field brings.
 */
const own = (field: FormFieldRecord): FormFieldRecord => ({isactive: true, required: false, ...field, taborder: -1});
/**
 * The id doubles as the name unless `more` brings another. As `more` is spread last it can also
 * replace the key or the limit: a picture passes its own key in place of 'textinput'. A stored
 * null becomes undefined, while an empty text or 0 stays.
 */
const input = (id: string, label: string, value: unknown, more: FormFieldRecord = {}) =>
  own({key: 'textinput', id, name: id, label, value: (value ?? undefined) as string, maxlen: LONGEST, ...more});
/**
 * The key matters beyond the looks: profileForm keeps the type of a picked file only for the keys
 * 'photo', 'logo' and 'cover'.
 */
const cover = (value: unknown) => input('cover', LanguageText.dynamic.kCoverText, value, {key: 'cover', maxlen: '0'});

/** Opens the first step of a form that comes step by step, as the organisers wish and the user's own form allows. */
function withHeading(
  fields: FormFieldRecord[],
  label: string,
  description: string,
  settings: FormSettingsRecord | undefined,
  hasSections: boolean,
): FormFieldRecord[] {
  // Both conditions are needed. A leading heading makes isSinglePage answer false, so it must not
  // appear in a form without steps. In a form with steps it must be there, because stepsOf skips
  // fields that come before the first heading.
  if (settings?.formlayout !== 'sectionwise' || !hasSections) return fields;
  return [own({key: 'section', id: 'id', name: 'section', label, description}), ...fields];
}

/** The organisers say whether a picture is wanted. */
function picture(field: FormFieldRecord, settings?: FormSettingsRecord): FormFieldRecord[] {
  // 'hide' removes the field, 'mandatory' makes it required, and any other wish, or none, leaves
  // it optional.
  const wish = settings?.profileimage_visibility;
  // A list of none or one, so that callers can spread it in place without a gap.
  return wish === 'hide' ? [] : [{...field, required: wish === 'mandatory'}];
}

/**
 * The result always holds cover, e-mail address and both names; the photo and the heading depend
 * on the settings.
 */
export function getAdditionaFields(user: Partial<UserRecord>, hasSections: boolean): FormFieldRecord[] {
  const texts = LanguageText.dynamic;
  const settings = user.formsettings as FormSettingsRecord | undefined;
  // Built ahead of the list because `picture` may still drop it or set its `required`.
  const photo = input('photo', texts.kUploadYourPhoto, user.profileurl, {
    key: 'photo',
    description: texts.kUploadYourPhotoDesc,
  });
  const fields = [
    cover(user.coverimage),
    ...picture(photo, settings),
    // Who signed in by phone has no address and can't add one here.
    input('email', texts.kEmail, user.email, {required: Common.isHavingContent(user.email), isreadonly: true}),
    input('firstname', texts.kFirstName, user.firstname, {required: true}),
    input('lastname', texts.kLastName, user.lastname, {required: true}),
  ];
  return withHeading(fields, texts.kAboutYourself, texts.kAboutYourselfDesc, settings, hasSections);
}

/** The files that the organisers have laid down for this user alone. They are shown and never sent. */
export function getUserPrivateFiles({userattachments}: Partial<UserRecord>): FormFieldRecord[] {
  // Covers a missing and an empty text alike. Splitting an empty text would give one empty path,
  // and a heading over nothing.
  if (!userattachments) return [];
  // These fields don't go through `own`, which would force -1; their -2 sets them apart from the
  // profile's own fields.
  const files = {isactive: true, taborder: -2};
  return [
    {
      ...files,
      key: 'section',
      id: 'privatefiles',
      name: 'privatefiles',
      label: LanguageText.dynamic.kPrivateFiles,
      description: '',
    },
    {
      ...files,
      key: 'file',
      id: 'privatefile',
      name: 'privatefile',
      label: '',
      filetype: 'document',
      value: userattachments.split(','),
    },
  ];
}

/**
 * Shared by sponsors and exhibitors; `more` lets the sponsor's builder add the category details.
 */
const logo = (value: unknown, more?: FormFieldRecord) =>
  input('logo', LanguageText.dynamic.kUploadLogo, value, {
    key: 'logo',
    description: LanguageText.dynamic.kUploadLogoDesc,
    ...more,
  });

/**
 * The ids differ from some of the record's properties: `bannerimage` fills 'cover' and
 * `logoimgpath` fills 'logo'.
 */
export function getSponsorAdditionalFields(sponsor: SponsorProfile, hasSections: boolean): FormFieldRecord[] {
  const texts = LanguageText.dynamic;
  const fields = [
    cover(sponsor.bannerimage),
    ...picture(logo(sponsor.logoimgpath, {sponsorcategory: sponsor.category_details}), sponsor.formsettings),
    input('name', texts.kName, sponsor.name, {required: true, maxlen: '100'}),
    input('description', texts.KdescriptionText, sponsor.description, {
      key: 'textarea',
      maxlen: APP_CHARACTER_LIMIT.sponsorAboutLimit,
    }),
  ];
  return withHeading(fields, texts.kSponsorProfile, texts.kSponsorProfileDesc, sponsor.formsettings, hasSections);
}

/**
 * Here the logo comes from `profileimage`, and the long text has the id 'about' with a limit of
 * its own.
 */
export function getExhibitorAdditionalFields(exhibitor: ExhibitorProfile, hasSections: boolean): FormFieldRecord[] {
  const texts = LanguageText.dynamic;
  const fields = [
    cover(exhibitor.bannerimage),
    ...picture(logo(exhibitor.profileimage), exhibitor.formsettings),
    input('name', texts.kName, exhibitor.name, {required: true, maxlen: '100'}),
    input('about', texts.kAbout, exhibitor.about, {
      key: 'textarea',
      maxlen: APP_CHARACTER_LIMIT.exhibitorAboutLimit,
    }),
  ];
  return withHeading(fields, texts.kExhibitorProfile, texts.kExhibitorProfileDesc, exhibitor.formsettings, hasSections);
}

/**
 * The order counts: the place in this list gives the label its number, so 'file3' is labelled with
 * 3.
 */
const speakerFiles = ['file1', 'file2', 'file3', 'file4', 'file5'] as const;

/**
 * Unlike the other profiles this one takes no form settings, so it has no heading, and its picture
 * is always there and optional.
 */
export function getSpeakerFields(
  speaker: SpeakerRecord & {googleplus?: string},
  allowSpeakerChat: boolean,
): FormFieldRecord[] {
  const texts = LanguageText.dynamic;
  // Five fields share the name 'name', so only their ids tell them apart.
  const named = (name: string) => ({name});
  // All five file fields are present even when empty. A stored path is wrapped in a list and a
  // missing one gives an empty list. The chat checkbox comes last, with its value brought to 1 or
  // 0.
  return [
    input('profileimage', texts.kUploadYourPhoto, speaker.profileimage, {
      key: 'logo',
      name: 'logo',
      description: texts.kUploadYourPhotoDesc,
    }),
    input('firstname', texts.kFirstName, speaker.firstname, named('name')),
    input('lastname', texts.kEnterLastName, speaker.lastname, named('name')),
    input('email', texts.kEmail, speaker.email, named('name')),
    input('company', texts.kCompany, speaker.company, named('name')),
    input('position', texts.kPosition, speaker.position, named('name')),
    input('description', texts.KdescriptionText, speaker.description, {
      key: 'textarea',
      maxlen: APP_CHARACTER_LIMIT.speakerAboutLimit,
    }),
    input('phone', texts.kPhoneNumber, speaker.phone, {key: 'numberinput'}),
    input('country', texts.kCountryText, speaker.country, {
      key: 'dropdown',
      options: countryList.map(({name, code}) => ({text: name, value: name, displayfields: code})),
    }),
    input('facebook', texts.kFacebookProfile, speaker.facebook, named('Facebook Profile')),
    input('googleplus', texts.kGooglePlus, speaker.googleplus, named('Google Plus')),
    input('linkedin', texts.kLinkedinProfile, speaker.linkedin, named('Linkedin Profile')),
    input('twitter', texts.kTwitterProfile, speaker.twitter, named('Twitter Profile')),
    ...speakerFiles.map((id, place) =>
      own({
        key: 'file',
        id,
        name: `uploader${id}`,
        label: `${texts.kFile} ${place + 1}`,
        value: speaker[id] ? [speaker[id]] : [],
        filetype: 'document',
        maxupload: '1',
        maxuploadsize: '100',
      }),
    ),
    ...(allowSpeakerChat
      ? [
          own({
            key: 'singlecheckbox',
            id: 'enablechat',
            name: 'enablechat',
            label: texts.kEnableMessaging,
            value: speaker.enablechat ? 1 : 0,
          }),
        ]
      : []),
  ];
}
