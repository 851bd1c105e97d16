/*
 * Shows a quest with its tasks in order, the user's progress and, once there are any, the winners.
 * The quest itself comes with the route, while useQuest supplies the progress, the state of each
 * task and the actions to start a task or edit an answer. The head and the notice of the end need
 * only the quest, so they appear before any progress is there; the tasks wait for it. For a team
 * quest the header gains a button that lists the members with their points.
 */
import {useRoute} from '@react-navigation/native';
import {Animated, ScrollView, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {useHeader} from '@/ui/header/useHeader';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {showAttendeeList} from '@/ui/people/showAttendeeList';
import {QuestHead} from './components/QuestHead';
import {QuestTaskRow} from './components/QuestTaskRow';
import {QuestWinners} from './components/QuestWinners';
import {assignmentOf, hasEnded, isInSequence, isTeamQuest, type Reward, tasksOf} from './questState';
import {useQuest} from './useQuest';

type TeamReward = Reward & {userid: number};

/**
 * Adds up the points for each user, counting missing points as 0. Rewards of 5 and 3 for user 7
 * and one without points for user 9 give 8 and 0. A Map keeps the order of insertion, so users
 * come out in the order of their first reward.
 */
function sums(rewards: TeamReward[]): {userid: number; points: number}[] {
  const points = new Map<number, number>();
  for (const {userid, points: more} of rewards) points.set(userid, (points.get(userid) ?? 0) + (more ?? 0));
  return [...points].map(([userid, total]) => ({userid, points: total}));
}

/** A challenge of several tasks, for one or for a team. */
export function GamificationQuest() {
  const {quest} = useRoute<ScreenRoute<'GamificationQuest'>>().params;
  const {progress, isUnknown, winners, states, load, startQuestTask, editQuestAnswer} = useQuest(quest);
  const {interpolate} = useSimpleAnimation(!!progress);
  // Until progress arrives all four are undefined, which is why each use below has a fallback or
  // an optional access.
  const {teamid, teams, teammembers, pointlogs} = progress ?? {};
  const isOfTeam = isTeamQuest(quest);
  const kind = assignmentOf(quest);
  // The id of a team can also be that of a user category. The selector runs for both kinds of
  // quest, since a hook may not depend on a condition, and its result is used only if kind is not
  // 'team'.
  const [group] = useAppSelector(state => selUserCategoriesAsInterest(state, {cats: `${teamid ?? ''}`}));
  const teamName = kind === 'team' ? teams?.find(team => team.teamid === teamid)?.teamname : group?.interest;

  // The log holds single rewards, several for one member perhaps, so they are summed before the
  // list gets them.
  const showTeam = () => showAttendeeList({title: teamName, data: teammembers ?? [], logs: sums(pointlogs ?? [])});
  // A quest for teams is not enough: without members there would be nobody to list, and the button
  // stays away.
  const hasTeam = isOfTeam && !!teammembers?.length;
  // A team name can hold several languages, so it is parsed before it becomes the button's label.
  // If nothing is left of it, kAllTeams stands in.
  useHeader({
    text: LanguageText.dynamic.kBeginYourQuest,
    color: colorOnTheme(),
    hideShimmer: true,
    style: BackgroundColor(SKColors.theme),
    right: hasTeam && (
      <CustomButton
        accessibilityLabel={Common.parseCurrentLanguageContent(teamName) || LanguageText.dynamic.kAllTeams}
        onPress={showTeam}
        style={[CommonStyles.flexCenter, styles.team]}
      >
        <SKIcon icon={SKIconType.users} size={SKFontSize.size20} color={colorOnTheme()} />
      </CustomButton>
    ),
  });

  // Worked out anew on every render. The red notice and all task rows use this one result, so they
  // agree on whether the quest is over.
  const isOver = hasEnded(quest);
  const {enddate, winningtext} = quest.settings_json ?? {};
  // Each task finds its state at the same place in states, so that array must follow the order of
  // tasksOf. In a quest done in sequence every task but the last has a line: with three tasks,
  // places 0 and 1.
  const tasks = tasksOf(quest);
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor()]}>
      <QuestHead quest={quest} />
      {isOver && (
        <SKTextLabel
          text={`${LanguageText.dynamic.kQuestEndedOn} ${Common.toLocalDateTime(enddate, 'MMM DD, YYYY')}`}
          fontType="bold"
          fontSize={SKFontSize.size14}
          color={SKColors.whiteNoChange}
          textAlign="center"
          style={[CommonStyles.padding8, BackgroundColor(SKColors.red200)]}
        />
      )}
      {isUnknown && <NoAnswer onRetry={() => void load()} />}
      {progress && (
        <ScrollView
          refreshControl={<AppRefreshControl onRefresh={() => void load()} />}
          contentContainerStyle={[CommonStyles.narrow, CommonStyles.paddingStandard]}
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
                onPress={() => startQuestTask(task, states[place].isOpen)}
                onEdit={answer => editQuestAnswer(task, answer)}
              />
            </Animated.View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  team: {minWidth: 48, minHeight: 48},
});
