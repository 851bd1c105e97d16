/*
 * Builds the list of shortcuts for a signed-in user whose record carries an exhibitor or a sponsor
 * id. The store answers who the user is and whether lead scanning is on, and each condition adds
 * one entry or none, in a fixed order. Nothing is opened here: every entry carries its own `open`,
 * which navigates when called.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {selHasScanFeature} from '@/state/appEvent/appEventSelectors';
import {selIsLoggedIn, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

export type EventTool = {text: string; open: () => void};

/** What exhibitors and sponsors do at the event; nobody else has tools. */
export function useEventTools(): EventTool[] {
  const {navigate} = useRootNavigation();
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const user = useAppSelector(selUserInfo);
  const canScan = useAppSelector(state => selHasScanFeature(state, {lead: true}));
  const {kExhibitorDashboard, kSponsorDashboard, kMySpeakerProfile, KLeadRetrival} = LanguageText.dynamic;
  // A speaker with neither id leaves with an empty list, even when scanning is allowed. The hooks
  // stand above this return because they must run at every render.
  if (!isLoggedIn || !user || !(user.exhibitoridfk || user.sponsoridfk)) return [];

  // An id of 0 or undefined gives an empty array, which spreads to nothing.
  const profile = (type: 'exhibitor' | 'sponsor' | 'speaker', text: string, id: number | undefined) =>
    id ? [{text, open: () => navigate('MyProfile', {type})}] : [];
  return [
    ...profile('exhibitor', kExhibitorDashboard, user.exhibitoridfk),
    ...profile('sponsor', kSponsorDashboard, user.sponsoridfk),
    ...profile('speaker', kMySpeakerProfile, user.speakeridfk),
    ...(canScan ? [{text: KLeadRetrival, open: () => navigate('LeadRetrival')}] : []),
  ];
}
