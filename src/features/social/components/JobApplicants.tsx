/*
 * Lists the people who applied for a job, below a header that the caller hands in, and lets them
 * be exported. The applicants are nothing but the likes of the post, since applying in the app is
 * liking it. Their ids feed the rows, the count under the header and the check before an export.
 * The list itself needs no request of its own, while the export asks for a finished table and
 * shares it as a file.
 */
import {type ReactElement} from 'react';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityPostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {likesOf} from '@/state/appNetworking/contentKinds';
import {exportInformations} from '@/state/operations/profileOperations';
import {showError} from '@/state/operations/showError';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AttendeeCell} from '@/ui/people/AttendeeCell';

type JobApplicantsProps = {post: CommunityPostRecord; header: ReactElement; onRefresh: () => void};

/** Who applied for a job, for those who offer it. */
export function JobApplicants({post, header, onRefresh}: JobApplicantsProps) {
  // A post can come without its extra row, so `extra` is read with `?.` further down.
  const {communitypostid: id, communitypost_extra_by_communitypostidfk: extra} = post;
  const applicants = likesOf('community', post).map(({likedby = 0}) => likedby);
  const {kPersonApplied, kExportApplicants, kJobNobodyApplied} = LanguageText.dynamic;
  const save = async () => {
    // The button also shows while nobody has applied, so the empty case is answered here, before
    // any request is made.
    if (!applicants.length) return showError(kJobNobodyApplied);
    const table = await exportInformations('cpostlike', 'export', id);
    // A call that brings no table ends quietly, with no file written. For post 42 the file is
    // named `42_applicants.csv`.
    if (table) await Common.writeToFileWithShare(table, `${id}_applicants.csv`);
    return undefined;
  };

  return (
    <>
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          data={applicants}
          keyExtractor={String}
          renderItem={({item}) => <AttendeeCell appuserid={item} showMessage style={CommonStyles.narrow} />}
          ListHeaderComponent={
            <>
              {header}
              {applicants.length > 0 && (
                <SKTextLabel
                  text={`${applicants.length} ${kPersonApplied}`}
                  fontType="medium"
                  style={[CommonStyles.narrow, CommonStyles.paddingAverage]}
                />
              )}
            </>
          }
          refreshControl={<AppRefreshControl onRefresh={onRefresh} />}
        />
      </View>
      {extra?.etype === 'lead' && (
        <SafeAreaView edges={['bottom']} style={BackgroundColor()}>
          <SKButton
            text={kExportApplicants}
            onPress={() => void save()}
            style={[CommonStyles.marginHorizontal12, CommonStyles.marginVertical12]}
          />
        </SafeAreaView>
      )}
    </>
  );
}
