import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {selHasPollFeature} from '@/state/appEvent/appEventSelectors';
import {selCurUserCanControlLiveQASession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';
import {interactionLists} from './interactionLists';

/** The live questions and the polls of a session, below its video. */
export function SessionInteraction({session}: {session: SessionRecord}) {
  const {sessionid, apptabid, allowliveqa, allowpoll} = session;
  const isAdmin = useAppSelector(state => selCurUserCanControlLiveQASession(state, {id: sessionid}));
  const access = useAppSelector(state => selHasPollFeature(state, {menu: 'polls', apptabid}));
  const [tab, setTab] = useState(0);
  const {liveQA, askQuestion, polls} = interactionLists;
  const {kLiveQAText, kPollsText, kFeatureUnavailableText} = LanguageText.dynamic;

  if (!access?.sessionpollandliveqa || (!liveQA && !polls)) {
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
  const Questions = allowliveqa ? liveQA : undefined;
  const Polls = allowpoll ? polls : undefined;
  const hasTabs = Questions !== undefined && Polls !== undefined;
  const showsQuestions = Questions !== undefined && (!hasTabs || tab === 0);
  const Ask = showsQuestions ? askQuestion : undefined;
  const change = (index: number) => {
    LayoutAnimationUtil.animateEaseInOut();
    setTab(index);
  };
  return (
    <SafeAreaView edges={['bottom']} style={CommonStyles.flexOne}>
      {hasTabs && (
        <View style={[CommonStyles.narrow, styles.tabs]}>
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
          <Questions sessionid={sessionid} isAdmin={isAdmin} />
        ) : (
          Polls && <Polls sessionid={sessionid} />
        )}
      </View>
      {Ask && <Ask sessionid={sessionid} isAdmin={isAdmin} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({tabs: {padding: SKMargin.m12}, control: {width: '100%'}});
