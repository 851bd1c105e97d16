/*
 * Shows the pending chat requests from the store in one box, each with buttons to accept or
 * reject. It sends nothing itself: an answer is passed to the parent with the id of the thread,
 * and a row disappears once the selector no longer returns its request.
 */
import {StyleSheet, View} from 'react-native';

import {type ConnectionStatus} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {selChatRequests} from '@/state/appNetworking/appNetworkingSelectors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {ManageMemeberCell} from './ManageMemeberCell';

/**
 * The cell speaks of accept and reject; this callback gets the matching connection status,
 * accepted or denied.
 */
type ConnectionRequestsProps = {onAnswer: (status: ConnectionStatus, chatthreadid: number) => void};

/** Those who would like to write to the user, and wait for an answer. */
export function ConnectionRequests({onAnswer}: ConnectionRequestsProps) {
  const me = useAppSelector(selUserId);
  const requests = useAppSelector(selChatRequests);
  // Without requests nothing is drawn, so neither the coloured box nor its margin leaves a gap.
  if (!requests.length) return null;
  return (
    <View style={[CommonStyles.borderRadiusStandard, styles.box, BackgroundColor()]}>
      {requests.map(({chatthreadid, senderid, receiverid}) => (
        <ManageMemeberCell
          key={chatthreadid}
          appuserid={senderid === me ? receiverid : senderid}
          showAccept
          showReject
          onPress={answer => onAnswer(answer === 'accept' ? 'accepted' : 'denied', chatthreadid)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {marginHorizontal: SKMargin.m8, marginBottom: SKMargin.m12, paddingStart: SKMargin.m12},
});
