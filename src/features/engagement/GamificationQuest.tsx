import {useRoute} from '@react-navigation/native';
import {LinearGradient} from 'expo-linear-gradient';
import {useContext, useLayoutEffect} from 'react';
import {Animated, ScrollView, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {hasMarkup} from '@/core/common/hasMarkup';
import {LanguageText} from '@/core/language/LanguageText';
import {hasScreen, type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, colorWithOpacity, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {isRTL} from '@/platform/layoutDirection';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showAttendeeList} from '@/ui/people/showAttendeeList';
import {useSpringAnimation} from '@/ui/tabs/useSpringAnimation';
import {QuestTaskRow} from './components/QuestTaskRow';
import {QuestWinners} from './components/QuestWinners';
import {assignmentOf, hasEnded, isInSequence, isTeamQuest, type Reward, tasksOf} from './questState';
import {useQuest} from './useQuest';

type TeamReward = Reward & {userid: number};

function sums(rewards: TeamReward[]): {userid: number; points: number}[] {
  const points = new Map<number, number>();
  for (const {userid, points: more} of rewards) points.set(userid, (points.get(userid) ?? 0) + (more ?? 0));
  return [...points].map(([userid, total]) => ({userid, points: total}));
}

/** A challenge of several tasks, for one or for a team. */
export function GamificationQuest() {
  useContext(ThemeContext);
  const {quest} = useRoute<ScreenRoute<'GamificationQuest'>>().params;
  const {setHeader} = useRootNavigation();
  const {progress, winners, states, load, start, editAnswer} = useQuest(quest);
  const {interpolate} = useSimpleAnimation(!!progress);
  const {teamid, teams, teammembers, pointlogs} = progress ?? {};
  const isOfTeam = isTeamQuest(quest);
  const kind = assignmentOf(quest);
  const [group] = useAppSelector(state => selUserCategoriesAsInterest(state, {cats: `${teamid ?? ''}`}));
  const teamName = kind === 'team' ? teams?.find(team => team.teamid === teamid)?.teamname : group?.interest;

  useLayoutEffect(() => {
    const showTeam = () => showAttendeeList({title: teamName, data: teammembers ?? [], logs: sums(pointlogs ?? [])});
    const hasTeam = isOfTeam && !!teammembers?.length;
    setHeader(
      navBarWithProps({
        text: LanguageText.dynamic.kBeginYourQuest,
        color: colorOnTheme(),
        hideShimmer: true,
        style: BackgroundColor(SKColors.theme),
        right: hasTeam ? NavButtonType.Custom : undefined,
        customButton: () => (
          <CustomButton
            accessibilityLabel={teamName || LanguageText.dynamic.kAllTeams}
            onPress={showTeam}
            style={[CommonStyles.flexCenter, styles.team]}
          >
            <SKIcon icon={SKIconType.users} size={SKFontSize.size20} color={colorOnTheme()} />
          </CustomButton>
        ),
      }),
    );
  }, [isOfTeam, pointlogs, setHeader, teamName, teammembers]);

  const isOver = hasEnded(quest);
  const {enddate, winningtext} = quest.settings_json ?? {};
  const tasks = tasksOf(quest);
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor()]}>
      <QuestHead />
      {isOver && (
        <SKTextLabel
          text={`${LanguageText.dynamic.kQuestEndedOn} ${Common.toLocalDateTime(enddate, 'MMM DD, YYYY')}`}
          fontType="bold"
          fontSize={SKFontSize.size14}
          color={SKColors.whiteNoChange}
          textAlign="center"
          style={[styles.end, BackgroundColor(SKColors.red200)]}
        />
      )}
      {progress && (
        <ScrollView
          refreshControl={<AppRefreshControl onRefresh={() => void load()} />}
          contentContainerStyle={[CommonStyles.narrow, styles.tasks]}
        >
          {winners.length > 0 && <QuestWinners winners={winners} kind={kind} teams={teams ?? []} text={winningtext} />}
          {tasks.map((task, place) => (
            <Animated.View key={task.id} style={{opacity: interpolate([0, 1, 1], [0, 1 / (place + 1), 1])}}>
              <QuestTaskRow
                task={task}
                state={states[place]}
                isOfTeam={isOfTeam}
                hasLine={isInSequence(quest) && place < tasks.length - 1}
                hasEnded={isOver}
                onPress={() => start(task, states[place].isOpen)}
                onEdit={answer => editAnswer(task, answer)}
              />
            </Animated.View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

function QuestHead() {
  const {quest} = useRoute<ScreenRoute<'GamificationQuest'>>().params;
  const {navigate} = useRootNavigation();
  const {animSpring} = useSpringAnimation(true, 0);
  const {kGalleryViewRules, kGalleryContestRules} = LanguageText.dynamic;
  const {challengename, challengedesc, challenge_rule} = quest;
  const openRules = () => {
    const [name, text, rules] = [challengename, challengedesc, challenge_rule].map(part =>
      Common.parseCurrentLanguageContent(part ?? ''),
    );
    const head = `${name}\n\n${text}\n\n\n${kGalleryContestRules}\n\n`;
    // A page takes line breaks for blanks.
    const rule = (hasMarkup(head + rules) ? head.replaceAll('\n', '<br>') : head) + rules;
    navigate('GalleryContestRules', {rule, hidebutton: true});
  };
  const color = colorOnTheme();
  return (
    <View style={[CommonStyles.hideOverflow, styles.head, BackgroundColor(SKColors.theme)]}>
      <Animated.View style={[styles.ray, {transform: [{scale: animSpring}, {scaleX: isRTL() ? -1 : 1}]}]}>
        <AppImage source={images.gamification.questray} isAsset style={CommonStyles.flexOne} />
        {/* Where the head is wider than the picture, its edge doesn't show. */}
        <LinearGradient
          colors={[colorWithOpacity(SKColors.theme), colorWithOpacity(SKColors.theme, 0)]}
          start={{x: 0, y: 0}}
          end={{x: 0.4, y: 0}}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <View style={[CommonStyles.alignStart, CommonStyles.narrow, styles.texts]}>
        <SKTextLabel text={challengename} shouldParse fontType="bold" numberOfLines={1} color={color} />
        <SKTextLabel text={challengedesc} shouldParse fontSize={SKFontSize.size14} numberOfLines={2} color={color} />
        {hasScreen('GalleryContestRules') && (
          <SKButton
            type="text"
            text={kGalleryViewRules}
            icon={SKIconType.info}
            fontSize={SKFontSize.size14}
            txtStyle={TextColor(color)}
            iconStyle={TextColor(color)}
            onPress={openRules}
          />
        )}
      </View>
    </View>
  );
}

const HEAD = ImageSize(142);

const styles = StyleSheet.create({
  team: {minWidth: 48, minHeight: 48},
  head: {height: HEAD, justifyContent: 'center'},
  ray: {position: 'absolute', end: 0, top: 0, bottom: 0, aspectRatio: 1080 / 426},
  texts: {paddingStart: SKMargin.m16, paddingEnd: ImageSize(140), gap: SKMargin.m4},
  end: {padding: SKMargin.m8},
  tasks: {padding: SKMargin.m16},
});
