/*
 * Looks up the active exhibitors and sponsors of a session in local storage and shows them as one
 * trail of logos under a caption. Both queries are live, so the trail follows changes to the
 * stored rows. With no active company nothing is drawn, not even the caption.
 */
import {type TextStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {useLiveRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ImageTrails} from '@/ui/people/ImageTrails';

type CompanyTrailProps = {
  exhibitorids: number[];
  sponsorids: number[];
  color: TextStyle | undefined;
  /**
   * The caption adds its own top margin only when no faces stand above it.
   */
  isBelowFaces: boolean;
};

/** The logos of the companies behind a session, as far as the event shows them. */
export function CompanyTrail({exhibitorids, sponsorids, color, isBelowFaces}: CompanyTrailProps) {
  const exhibitors = useLiveRows(ExhibitorModel, {where: {exhibitorid: {isIn: exhibitorids}, isactive: true}});
  const sponsors = useLiveRows(SponsorModel, {where: {sponsorid: {isIn: sponsorids}, isactive: true}});
  // Walking the ids rather than the rows keeps the session's order, exhibitors first. An id
  // without an active row gives an empty array, which flatMap drops.
  const logos = [
    ...exhibitorids.flatMap(id => exhibitors.find(({exhibitorid}) => exhibitorid === id) ?? []),
    ...sponsorids.flatMap(id => sponsors.find(({sponsorid}) => sponsorid === id) ?? []),
  ].map(company => {
    const {logoimgpath, profileimage} = company as {logoimgpath?: string; profileimage?: string};
    // An empty path also falls through, down to an initial with a dot: "Acme" gives "A.".
    return logoimgpath || profileimage || `${Common.parseCurrentLanguageContent(company.name).slice(0, 1)}.`;
  });
  if (logos.length === 0) return null;
  return (
    <>
      <SKTextLabel
        text={LanguageText.dynamic.kPoweredBy}
        fontSize={SKFontSize.size12}
        style={[color, CommonStyles.marginBottom8, !isBelowFaces && CommonStyles.marginTop8]}
      />
      <ImageTrails data={logos} />
    </>
  );
}
