import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityPostExtraRecord} from '@/core/records/socialRecords';
import {useLiveRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selIsAdmin, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {SKTextInputStyles} from '@/ui/input/SKTextInputStyles';
import {showPicker} from '@/ui/pickers/showPicker';
import {SKSegmentView} from '@/ui/tabs/SKSegmentView';
import {useCommunityComposer} from '../useCommunityComposer';
import {useComposerHeader} from '../useComposerHeader';
import {type CommunityFormProps} from './AddNormalPost';

const MOST_LETTERS = 250;
const ACTIVE = {where: {isactive: true}, order: ['name']} as const;

/** The form for a job offer. An organiser names the company behind it; for everybody else it is their own. */
export function AddJobPost({community, editPost, onSuccess}: CommunityFormProps) {
  const texts = LanguageText.dynamic;
  const isAdmin = useAppSelector(selIsAdmin);
  const user = useAppSelector(selUserInfo);
  const exhibitors = useLiveRows(ExhibitorModel, ACTIVE);
  const sponsors = useLiveRows(SponsorModel, ACTIVE);
  const held = editPost?.communitypost_extra_by_communitypostidfk;
  const own = isAdmin ? undefined : user;
  const {post, change, send} = useCommunityComposer({
    community,
    start: {
      communitypostid: editPost?.communitypostid,
      title: editPost?.title,
      desc: editPost?.description,
      linkurl: editPost?.linkurl ?? '',
      extra: {
        idextra: held?.idextra,
        etype: held?.etype || 'lead',
        text1: held?.text1,
        text2: held?.text2 || 'FT',
        exhibitoridfk: held?.exhibitoridfk ?? own?.exhibitoridfk,
        sponsorid: held?.sponsorid ?? own?.sponsoridfk,
      },
    },
    faultOf: ({title, desc, linkurl, extra}) => {
      if (!Common.isHavingContent(title)) return texts.kJobTitlePlaceholder;
      if (!Common.isHavingContent(desc)) return texts.kJobDescPlaceholder;
      if (extra?.etype === 'ext' && !Common.isHavingContent(linkurl)) return texts.kExternalUrlPlaceholder;
      if (!Common.isHavingContent(extra?.text1)) return texts.kMeetupLocationPlaceholder;
      const isLinked = !!extra?.exhibitoridfk || !!extra?.sponsorid;
      return isAdmin && !isLinked ? texts.kLinkedExhibitorPlaceholder : undefined;
    },
    onSuccess,
  });
  useComposerHeader(!!editPost, send);

  const {extra} = post;
  const company =
    exhibitors.find(({exhibitorid}) => exhibitorid === extra?.exhibitoridfk) ??
    sponsors.find(({sponsorid}) => sponsorid === extra?.sponsorid);
  const actionSelectExhibitor = () =>
    showPicker<Pick<CommunityPostExtraRecord, 'exhibitoridfk' | 'sponsorid'>>({
      title: texts.kLinkedExhibitorPlaceholder,
      data: [
        ...exhibitors.map(({exhibitorid, name}) => ({id: {exhibitoridfk: exhibitorid}, title: name})),
        ...sponsors.map(({sponsorid, name}) => ({id: {sponsorid}, title: name})),
      ],
      onSelect: link => change({extra: {exhibitoridfk: null, sponsorid: null, ...link}}),
    });
  const label = (text: string) => (
    <SKTextLabel text={text} fontType="medium" fontSize={SKFontSize.size14} style={SKTextInputStyles.txtTitle} />
  );

  return (
    <>
      <SKTextInput
        title={texts.kJobTitle}
        placeholder={texts.kJobTitlePlaceholder}
        autoCapitalize="sentences"
        defaultValue={post.title ?? ''}
        onChangeText={title => change({title})}
      />
      <View>
        {label(texts.kJobType)}
        <SKSegmentView
          label={texts.kJobType}
          items={[texts.kJobFullTime, texts.kJobPartTime]}
          selected={extra?.text2 === 'FT' ? 0 : 1}
          onChange={index => change({extra: {text2: index ? 'PT' : 'FT'}})}
          style={styles.type}
        />
      </View>
      <SKTextInput
        title={texts.kJobLocation}
        placeholder={texts.kMeetupLocationPlaceholder}
        autoCapitalize="sentences"
        defaultValue={extra?.text1 ?? ''}
        onChangeText={place => change({extra: {text1: place}})}
      />
      <SKTextInput
        multiline
        title={texts.kJobDesc}
        placeholder={texts.kJobDescPlaceholder}
        autoCapitalize="sentences"
        maxLength={MOST_LETTERS}
        defaultValue={post.desc ?? ''}
        onChangeText={desc => change({desc})}
        containerStyle={styles.details}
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
      <View>
        {label(texts.kWhenApply)}
        <SKSegmentView
          label={texts.kWhenApply}
          items={[texts.kCollectAsLeads, texts.kOpenExternalUrl]}
          selected={extra?.etype === 'lead' ? 0 : 1}
          onChange={index => change({extra: {etype: index ? 'ext' : 'lead'}})}
          style={styles.application}
        />
      </View>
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

const styles = StyleSheet.create({
  type: {width: 220},
  application: {width: '100%', maxWidth: 350},
  details: {height: 150},
});
