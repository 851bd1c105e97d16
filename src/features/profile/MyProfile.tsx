/*
 * Shows the signed-in user's own page or, if the route names a known type, the dashboard of the
 * exhibitor, sponsor or speaker. The type decides on the header's title, on where its buttons lead
 * and on what comes on top. The user's profile follows below, except for a speaker, whose
 * dashboard stands alone.
 */
import {useRoute} from '@react-navigation/native';
import {ScrollView} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {UserProfileUI} from '@/features/networking/components/UserProfileUI';
import {selHasQRFeature} from '@/state/appEvent/appEventSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {ProfileDashboard} from './components/ProfileDashboard';
import {ProfileHub} from './components/ProfileHub';

/**
 * The keys double as the list of types that the page accepts; the values are looked up in
 * LanguageText.dynamic.
 */
const titles = {
  exhibitor: 'kExhibitorDashboard',
  sponsor: 'kSponsorDashboard',
  speaker: 'kMySpeakerProfile',
} as const;

/** The user's own page, or that of the company or the speaker that they stand for. */
export function MyProfile() {
  const {type: asked} = useRoute<ScreenRoute<'MyProfile'>>().params ?? {};
  // A type that has no title is treated like a missing one and leads to the user's own page.
  const type = asked && asked in titles ? (asked as keyof typeof titles) : undefined;
  const {navigate} = useRootNavigation();
  const user = useAppSelector(selUserInfo);
  // Hooks can't depend on a condition, so both companies are read whatever the type is, with 0 as
  // the id if the user has none.
  const exhibitor = useLiveRow(ExhibitorModel, user?.exhibitoridfk ?? 0);
  const sponsor = useLiveRow(SponsorModel, user?.sponsoridfk ?? 0);
  const hasCode = useAppSelector(selHasQRFeature);
  // For a speaker or without a type this is the sponsor, which does no harm: isEditable is then
  // decided before it looks at company.
  const company = type === 'exhibitor' ? exhibitor : sponsor;
  // A company's page gets its buttons only while its record is there and active, so they can
  // appear or go while the page is open.
  const isEditable = !type || type === 'speaker' || Boolean(company?.isactive);

  useHeader({
    text: LanguageText.dynamic[type ? titles[type] : 'kMyProfile'],
    right: isEditable ? NavButtonType.EditPencil : NavButtonType.None,
    secondRight: isEditable && hasCode ? NavButtonType.QR : NavButtonType.None,
    actions: {
      // Without a type no parameters are passed, and EditProfile then falls back to 'all'.
      [NavButtonType.EditPencil]: () => navigate('EditProfile', type && {type}),
      [NavButtonType.QR]: () => navigate('Scanner', {type: type ?? 'attendee'}),
    },
  });

  // Has to stay below the hooks: React needs the same ones in the same order at every render, also
  // when there is no user.
  if (!user) return null;
  if (type === 'speaker') return <ProfileDashboard type="speaker" />;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}
      contentContainerStyle={CommonStyles.narrow}
    >
      {type ? <ProfileDashboard type={type} /> : <ProfileHub user={user} />}
      <UserProfileUI appuserid={user.appuserid} userInfo={user} hideHeader />
    </ScrollView>
  );
}
