/*
 * Shows the people of a community as one flat list, with join requests first and members after
 * them. Headings and people are rows of the same list, told apart by whether they have a heading
 * field. Accept and reject buttons are for administrators, and the answer goes to changeStatus of
 * useCommunityMembers, the hook that also supplies both groups.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ManageMemeberCell} from '@/features/networking/components/ManageMemeberCell';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useCommunityMembers} from '../useCommunityMembers';

/**
 * The code tests for 'heading' in a row to tell the two shapes apart, so a person row must not
 * gain a field of that name.
 */
type Row = {key: string; heading: string} | {key: string; userid: number; isRequest: boolean};

/** Who belongs to a private community, below those who ask to join it. */
export function CommunityMembers({id}: {id: number}) {
  const isAdmin = useAppSelector(selIsAdmin);
  // hasFailed matters just while both groups are empty: the list then offers a retry. Empty
  // without a failure, it shows nothing.
  const {requests, members, hasFailed, refresh, changeStatus} = useCommunityMembers(id, isAdmin);
  const {kJoinRequests, kMembersText} = LanguageText.dynamic;
  // An empty group yields no rows, not even a heading. One request from user 7 gives a heading
  // with key 'nr' and the count (1), then a person with key 'nr/7'. The prefix keeps keys distinct
  // if the same user is also in the other group. isRequest compares array identity, so the
  // requests array itself must be passed, not a copy.
  const section = (key: string, title: string, people: typeof members): Row[] => [
    ...(people.length ? [{key, heading: `${title} (${people.length})`}] : []),
    ...people.map(({useridfk: userid}) => ({key: `${key}/${userid}`, userid, isRequest: people === requests})),
  ];
  const separator = <View style={[CommonStyles.vwSeparator, BackgroundColor(SKColors.grey100)]} />;

  return (
    <View style={[CommonStyles.flexOne, CommonStyles.marginTopStandard]}>
      <RecyclingList
        data={[...section('nr', kJoinRequests, requests), ...section('m', kMembersText, members)]}
        keyExtractor={({key}) => key}
        getItemType={row => ('heading' in row ? 'heading' : 'person')}
        ListEmptyComponent={hasFailed ? <NoAnswer onRetry={refresh} /> : undefined}
        renderItem={({item: row}) =>
          'heading' in row ? (
            <View>
              {separator}
              <SKTextLabel text={row.heading} fontType="medium" accessibilityRole="header" style={styles.heading} />
              {separator}
            </View>
          ) : (
            <ManageMemeberCell
              appuserid={row.userid}
              showAccept={isAdmin && row.isRequest}
              showReject={isAdmin}
              onPress={answer => {
                // Any answer other than 'accept' is a refusal, and its name depends on the row:
                // 'rejected' for somebody who asked to join, 'removed' for a member.
                const refusal = row.isRequest ? 'rejected' : 'removed';
                void changeStatus(row.userid, answer === 'accept' ? 'accepted' : refusal);
              }}
            />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({heading: {paddingVertical: SKMargin.m8}});
