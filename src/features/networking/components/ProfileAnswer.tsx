/*
 * Picks the component that suits one profile field: first by the field's id, then by its kind in
 * key, and otherwise as plain labelled text. Empty answers and consents draw nothing.
 */
import {Common} from '@/core/common/Common';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {About} from '@/features/exhibitors/components/About';
import {Country} from '@/features/exhibitors/components/Country';
import {Files} from '@/features/exhibitors/components/Files';
import {General} from '@/features/exhibitors/components/General';
import {Social} from '@/features/exhibitors/components/Social';
import {answerText} from '@/ui/form/answerText';

/** An answer of somebody's profile, drawn by what it holds. Consents are nobody else's business. */
export function ProfileAnswer({field}: {field: FormFieldRecord}) {
  const {id, key, label = '', value} = field;
  if (!Common.isHavingContent(value)) return null;
  const text = answerText(field);
  switch (id) {
    case 'biography':
      return <About label={label} details={text} />;
    case 'country':
      return <Country label={label} value={text} />;
    case 'phonenumber':
    case 'facebook':
    case 'twitter':
    case 'linkedin':
    case 'instagram':
      return <Social id={id} label={label} value={text} />;
    case 'isnetworking':
    case 'termsconditions':
      return null;
    default:
  }
  // Reached by ids without a case of their own, so a single checkbox is left out whatever its id.
  if (key === 'singlecheckbox') return null;
  if (key === 'file') {
    // The value may be one path or a list of them. Wrapping and flattening gives a list either
    // way: 'a.pdf' becomes ['a.pdf'], and ['a.pdf', 'b.pdf'] stays as it is.
    return <Files label={label} value={[value].flat().map(path => ({mediafile: String(path)}))} />;
  }
  return <General data={{label, data: text}} />;
}
