import {useProfileDraft} from '../useProfileDraft';
import {Form, type FormProps} from './Form';

type ProfileTabProps = Omit<FormProps, 'draft'> & {isSelected: boolean};

/** One of the user's profiles. What was filled in stays while another one is on show. */
export function ProfileTab({isSelected, ...props}: ProfileTabProps) {
  const draft = useProfileDraft(props.profile);
  return isSelected && draft.isReady ? <Form {...props} draft={draft} /> : null;
}
