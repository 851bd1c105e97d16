import {parseJson, parseRecord} from '@/core/common/parseJson';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type ExhibitorDetailEntryRecord, type ExhibitorOthersRecord} from '@/core/records/companyRecords';
import {type InterestRecord} from '@/core/records/eventRecords';
import {type FormFieldRecord} from '@/core/records/formRecords';

type Texts = {
  others?: string | null;
  responses?: string | null;
  categories?: string[] | null;
  subcategories?: string[] | null;
};

/** What the page of a sponsor shows beyond its row. */
export type SponsorDetails = {
  result: ExhibitorDetailEntryRecord[];
  /** Booth staff who take part in networking. */
  associatedusers: AttendeeRecord[];
  map?: {interactivemapid: number};
};

export type ExhibitorDetails = SponsorDetails & {
  /** The entries in the order of the exhibitor's form, each section after a heading of its own. */
  sections: ExhibitorDetailEntryRecord[];
  productCategory: InterestRecord[];
};

export function sponsorDetails({others}: Texts = {}): SponsorDetails {
  const {extra, checkout, map} = parseRecord(others) as ExhibitorOthersRecord;
  return {
    // A question can have been left without an answer.
    result: Object.values(checkout ?? {}).filter(entry => (entry?.data ?? undefined) !== undefined),
    associatedusers: extra?.associatedusers?.filter(({isnetworking}) => isnetworking) ?? [],
    // For a booth that stands on no plan it can be an empty list.
    map: map?.interactivemapid ? map : undefined,
  };
}

const toTag = (interest: string, interestid: number): InterestRecord => ({interest, interestid});

const headingOf = ({label}: FormFieldRecord): ExhibitorDetailEntryRecord => ({
  key: 'section',
  typename: 'section',
  label: label ?? '',
  data: '',
});

/** Entries by the sections of the form. Fields before the first section, and sections without an entry, are left out. */
function sectionsOf(form: readonly FormFieldRecord[], result: ExhibitorDetailEntryRecord[]) {
  const groups: ExhibitorDetailEntryRecord[][] = [];
  for (const field of form) {
    const entry = field.key === 'section' ? undefined : result.find(({typename}) => typename === field.name);
    if (field.key === 'section') groups.push([headingOf(field)]);
    else if (entry) groups.at(-1)?.push(entry);
  }
  return groups.filter(({length}) => length > 1).flat();
}

/** An exhibitor whose form is not known shows its product categories alone. */
export function exhibitorDetails(exhibitor: Texts = {}): ExhibitorDetails {
  const {others, responses, categories, subcategories} = exhibitor;
  const form = parseJson<FormFieldRecord[]>(responses);
  const details = sponsorDetails(form && others ? exhibitor : {});
  return {
    ...details,
    sections: sectionsOf(Array.isArray(form) ? form : [], details.result),
    productCategory: [...(categories ?? []).map(toTag), ...(subcategories ?? []).map(toTag)],
  };
}
