/*
 * Shows a session's live questions, its polls, or tabs to switch between the two. Access is
 * settled first: without it a notice replaces everything else. After that the session's two flags
 * decide whether tabs are needed, and the local tab index counts only when they are.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {LiveqaAskQuestion} from '@/features/engagement/components/LiveqaAskQuestion';
import {LiveQAListUI} from '@/features/engagement/components/LiveQAListUI';
import {PollListUI} from '@/features/engagement/components/PollListUI';
import {selHasPollFeature} from '@/state/appEvent/appEventSelectors';
import {selCurUserCanControlLiveQASession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';

/** The live questions and the polls of a session, below its video. */
export function SessionInteraction({session}: {session: SessionRecord}) {
  const {sessionid, apptabid, allowliveqa, allowpoll} = session;
  // Asked for this one session, so the same user may control the questions in one session and not
  // in another.
  const isAdmin = useAppSelector(state => selCurUserCanControlLiveQASession(state, {id: sessionid}));
  const access = useAppSelector(state => selHasPollFeature(state, {menu: 'polls', apptabid}));
  const [tab, setTab] = useState(0);
  const {kLiveQAText, kPollsText, kFeatureUnavailableText} = LanguageText.dynamic;

  // No access record and a record without this feature end the same way. The test comes after the
  // hooks, which React needs to run in the same order on each render.
  if (!access?.sessionpollandliveqa) {
    return (
      <View style={CommonStyles.flexOne}>
        <ListEmptyComponent
          title={kLiveQAText}
          subtitle={kFeatureUnavailableText}
          image={images.blankContents.noMessages}
        />
      </View>
    );
  }
  const hasTabs = Boolean(allowliveqa && allowpoll);
  // With both features, tab 0 shows the questions and tab 1 the polls. With one feature tab stays
  // at 0 and is ignored: polls alone give false here and so lead to the poll list. With neither,
  // the middle area stays empty.
  const showsQuestions = hasTabs ? tab === 0 : Boolean(allowliveqa);
  const change = (index: number) => {
    // The animation has to be set up before the state changes, since it applies to the next
    // layout.
    LayoutAnimationUtil.animateEaseInOut();
    setTab(index);
  };
  // The two lists replace each other, so the one left behind is unmounted. The question box is
  // merely made invisible, because unmounting it would lose what it holds in its own state.
  return (
    <SafeAreaView edges={['bottom']} style={CommonStyles.flexOne}>
      {hasTabs && (
        <View style={[CommonStyles.narrow, CommonStyles.paddingAverage]}>
          <SegmentedControl
            tabs={[kLiveQAText, kPollsText]}
            currentIndex={tab}
            onChange={change}
            height={34}
            style={styles.control}
          />
        </View>
      )}
      <View style={CommonStyles.flexOne}>
        {showsQuestions ? (
          <LiveQAListUI sessionid={sessionid} isAdmin={isAdmin} />
        ) : (
          Boolean(allowpoll) && <PollListUI sessionid={sessionid} />
        )}
      </View>
      {Boolean(allowliveqa) && (
        // A question that was begun stays during a look at the polls.
        <View style={!showsQuestions && CommonStyles.invisible}>
          <LiveqaAskQuestion sessionid={sessionid} isAdmin={isAdmin} />
        </View>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({control: {width: '100%'}});
