/*
 * Builds the form for creating or editing a job post. The draft lives in useCommunityComposer: the
 * fields read from post and write back through change, and the header's button calls send. What a
 * job adds to an ordinary post sits in extra: text1 is the place, text2 is 'FT' or 'PT', and etype
 * says whether applications are collected as leads or go to an external link. The company is
 * either an exhibitor or a sponsor.
 */
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityPostExtraRecord} from '@/core/records/socialRecords';
import {useLiveRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {selIsAdmin, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {showPicker} from '@/ui/pickers/showPicker';
import {useCommunityComposer} from '../useCommunityComposer';
import {useComposerHeader} from '../useComposerHeader';
import {type CommunityFormProps} from './AddNormalPost';
import {ComposerChoice, ComposerDetails, ComposerText} from './ComposerFields';

/**
 * Kept outside the component, so that both queries get the same object on every render.
 */
const ACTIVE = {where: {isactive: true}, order: ['name']} as const;

/** The form for a job offer. An organiser names the company behind it; for everybody else it is their own. */
export function AddJobPost(form: CommunityFormProps) {
  const texts = LanguageText.dynamic;
  const isAdmin = useAppSelector(selIsAdmin);
  const user = useAppSelector(selUserInfo);
  const exhibitors = useLiveRows(ExhibitorModel, ACTIVE);
  const sponsors = useLiveRows(SponsorModel, ACTIVE);
  // The extra record of the post being edited, undefined for a new post.
  const held = form.editPost?.communitypost_extra_by_communitypostidfk;
  // Left empty for an administrator, so that the administrator's own company is not filled in and
  // one has to be picked.
  const own = isAdmin ? undefined : user;
  // Saved values win over defaults. An empty etype or text2 falls back to 'lead' or 'FT' because
  // of ||, while the company ids use ?? and give way to the user's own when null or undefined. A
  // new post has no idextra.
  const {post, isReady, change, send} = useCommunityComposer({
    ...form,
    more: {
      linkurl: form.editPost?.linkurl ?? '',
      extra: {
        idextra: held?.idextra,
        etype: held?.etype || 'lead',
        text1: held?.text1,
        text2: held?.text2 || 'FT',
        exhibitoridfk: held?.exhibitoridfk ?? own?.exhibitoridfk,
        sponsorid: held?.sponsorid ?? own?.sponsoridfk,
      },
    },
    // Pairs of a value and the text that belongs to its field. A link is needed for 'ext' alone:
    // with 'lead' the first test is already true. The company matters for administrators, where
    // either id will do; for others the value is true from the start.
    required: ({title, desc, linkurl, extra}) => [
      [title, texts.kJobTitlePlaceholder],
      [desc, texts.kJobDescPlaceholder],
      [extra?.etype !== 'ext' || linkurl, texts.kExternalUrlPlaceholder],
      [extra?.text1, texts.kMeetupLocationPlaceholder],
      [!isAdmin || extra?.exhibitoridfk || extra?.sponsorid || undefined, texts.kLinkedExhibitorPlaceholder],
    ],
  });
  useComposerHeader(!!form.editPost, send);

  const {extra} = post;
  // Looks among the exhibitors first, then among the sponsors. A linked company that is no longer
  // active is not in either list, so the field then shows an empty name.
  const company =
    exhibitors.find(({exhibitorid}) => exhibitorid === extra?.exhibitoridfk) ??
    sponsors.find(({sponsorid}) => sponsorid === extra?.sponsorid);
  // The two kinds have separate ids that may coincide, so a choice carries its id under the field
  // it belongs to: {exhibitoridfk: 4} or {sponsorid: 4}.
  const actionSelectExhibitor = () =>
    showPicker<Pick<CommunityPostExtraRecord, 'exhibitoridfk' | 'sponsorid'>>({
      title: texts.kLinkedExhibitorPlaceholder,
      data: [
        ...exhibitors.map(({exhibitorid, name}) => ({id: {exhibitoridfk: exhibitorid}, title: name})),
        ...sponsors.map(({sponsorid, name}) => ({id: {sponsorid}, title: name})),
      ],
      // Both links are cleared before the chosen one is spread over them. Going from exhibitor 4
      // to sponsor 7 gives exhibitoridfk null and sponsorid 7; without the nulls the old exhibitor
      // could remain and be found first above.
      onSelect: link => change({extra: {exhibitoridfk: null, sponsorid: null, ...link}}),
    });

  // The fields wait until the composer is ready. The link field takes its text as a default value,
  // so the draft should be complete when that field first appears.
  if (!isReady) return null;
  return (
    <>
      <ComposerText
        title={texts.kJobTitle}
        placeholder={texts.kJobTitlePlaceholder}
        text={post.title}
        onChangeText={title => change({title})}
      />
      <ComposerChoice
        title={texts.kJobType}
        items={[texts.kJobFullTime, texts.kJobPartTime]}
        isSecond={extra?.text2 !== 'FT'}
        onChange={isPart => change({extra: {text2: isPart ? 'PT' : 'FT'}})}
      />
      <ComposerText
        title={texts.kJobLocation}
        placeholder={texts.kMeetupLocationPlaceholder}
        text={extra?.text1}
        onChangeText={place => change({extra: {text1: place}})}
      />
      <ComposerDetails
        title={texts.kJobDesc}
        placeholder={texts.kJobDescPlaceholder}
        text={post.desc}
        onChangeText={desc => change({desc})}
      />
      {isAdmin && (
        <SKTextInput
          type="dropdown"
          title={texts.kLinkedExhibitor}
          placeholder={texts.kLinkedExhibitorPlaceholder}
          value={Common.parseCurrentLanguageContent(company?.name ?? '')}
          onFocus={actionSelectExhibitor}
        />
      )}
      <ComposerChoice
        title={texts.kWhenApply}
        items={[texts.kCollectAsLeads, texts.kOpenExternalUrl]}
        isSecond={extra?.etype !== 'lead'}
        onChange={isExternal => change({extra: {etype: isExternal ? 'ext' : 'lead'}})}
        style={styles.application}
      />
      {extra?.etype === 'ext' && (
        <SKTextInput
          title={texts.kExternalUrl}
          placeholder={texts.kExternalUrlPlaceholder}
          keyboardType="url"
          autoCorrect={false}
          defaultValue={post.linkurl ?? ''}
          onChangeText={linkurl => change({linkurl})}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({application: {width: '100%', maxWidth: 350}});
