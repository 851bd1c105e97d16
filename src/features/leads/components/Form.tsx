import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {keepLeadAnswers, queueLead} from '@/state/operations/leadQueue';
import {showNoAnswer} from '@/state/operations/showError';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {toast} from '../toast';
import {updateLeadForm} from '../updateLeadForm';
import {type useLeadAnswers} from '../useLeadAnswers';
import {LeadSheet} from './LeadSheet';
import {ProfileDetails} from './ProfileDetails';

type FormProps = {
  form: FormFieldRecord[];
  /** The stored answers with which the form began. */
  opened?: string;
  onAnswer: (field: FormFieldRecord, value: FormFieldValue) => void;
  /** Keeps the answers while they are being saved. */
  onSend: ReturnType<typeof useLeadAnswers>['send'];
  /** Of the scan; absent for a code that waits on the device. */
  id?: number;
  user?: AttendeeRecord;
  showAddMsg: boolean;
  /** What the visitor wrote. */
  usernote?: string | null;
  businesscard?: string | null;
  /** The scanned text: of a lead that waits on the device, or of a scan just made. */
  token?: string;
};

/** The lead form of a scanned person. */
export function Form({form, opened, onAnswer, onSend, id, user, showAddMsg, usernote, businesscard, token}: FormProps) {
  const {goBack} = useRootNavigation();
  const {KLeadHasAdded, kMessageFromUser} = LanguageText.dynamic;

  const save = async (leadform: string | undefined) => {
    if (id && !leadform) return goBack();
    // On the device first: whatever ends the app or the network on the way, what was said is there.
    const answers = {leadform, ...(id && {opened, scanid: id})};
    const isKept = token && (keepLeadAnswers(token, answers) || queueLead({token, ...answers}));
    const update = async (said: string) => {
      const isSaved = await updateLeadForm(said, id ?? 0, opened);
      return isSaved === false && isKept ? 'kept' : isSaved;
    };
    const isSaved = !!id && !!leadform && (await onSend(leadform, update));
    if (isSaved === true) return goBack();
    if (isSaved === undefined || isSaved === null) return;
    if (!isKept) return showNoAnswer();
    toast('kOfflineLeadSuccess', 'success');
    goBack();
  };

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {showAddMsg && (
        <View
          accessibilityLiveRegion="polite"
          style={[CommonStyles.flexRow, CommonStyles.flexCenter, styles.band, BackgroundColor(SKColors.green300)]}
        >
          <SKIcon icon={SKIconType.tickCircle} size={SKFontSize.size16} color={SKColors.whiteNoChange} />
          <SKTextLabel text={KLeadHasAdded} fontSize={SKFontSize.size14} color={SKColors.whiteNoChange} />
        </View>
      )}
      <LeadSheet
        form={form}
        onAnswer={onAnswer}
        businesscard={businesscard}
        head={
          <>
            {user && <ProfileDetails user={user} />}
            {usernote != null && (
              <View style={CommonStyles.marginTopStandard}>
                <SKTextLabel text={kMessageFromUser} fontType="medium" fontSize={SKFontSize.size14} />
                <SKTextViewMore text={usernote} numberOfLines={3} allowToggle fontSize={SKFontSize.size14} />
              </View>
            )}
          </>
        }
        onDone={save}
      />
    </View>
  );
}

const styles = StyleSheet.create({band: {padding: SKMargin.m8}});
