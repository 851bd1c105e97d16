/*
 * Prints the name, email, phone and position of a lead, leaving out each line that has no content.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type LeadInfoRecord} from '@/core/records/userRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {designationOf, fullName, infoText, namesOf} from '../leadInfo';

/** What a card says about a lead. */
export function ContactDetails({info}: {info: LeadInfoRecord}) {
  const {email, phone, company} = info;
  // If fullName yields nothing, the non-empty parts from namesOf are joined with spaces.
  const name = fullName(info) || namesOf(info).filter(Boolean).join(' ');
  const designation = designationOf(info);
  // A company that isn't a text counts as absent.
  const place = typeof company === 'string' ? company : '';
  // The joining word appears only when designation and place both exist. The place is nested in
  // the same label, so it continues the line in its own colour; alone, it stands without the word.
  return (
    <>
      {name ? (
        <SKTextLabel text={name} fontType="bold" fontSize={SKFontSize.size20} accessibilityRole="header" />
      ) : null}
      {email ? <SKTextLabel text={email} fontSize={SKFontSize.size14} /> : null}
      {phone?.length ? (
        <SKTextLabel text={infoText(phone)} fontSize={SKFontSize.size14} color={SKColors.grey400} />
      ) : null}
      {designation || place ? (
        <SKTextLabel
          text={designation && (place ? `${designation} ${LanguageText.dynamic.kAt} ` : designation)}
          fontSize={SKFontSize.size12}
          color={SKColors.grey400}
        >
          {place ? <SKTextLabel text={place} fontSize={SKFontSize.size12} color={SKColors.theme} /> : null}
        </SKTextLabel>
      ) : null}
    </>
  );
}
