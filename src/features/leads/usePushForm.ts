import {useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type AdminNotificationRecord, type AdminPushRecord} from '@/core/records/organiserRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {createOnce, keepingTries, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {fetchAdminNotifications, sendAdminPush} from '@/state/operations/organiserOperations';
import {showError} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {type TargetGroup} from './useAdminPush';

export type PushForm = Pick<
  AdminPushRecord,
  'notificationtype' | 'title' | 'description' | 'redirecttype' | 'sendmethod' | 'scheduledate'
> & {
  picture?: {path: string; mime: string; stored?: string};
  /** A group of people, or people one by one. */
  target: 'group' | 'specificuser';
  group?: TargetGroup;
  people: number[];
  link: string;
  /** What of the event the push leads to. */
  content?: {kind: string; value: string | number; text: string | number};
};

const empty: PushForm = {
  notificationtype: 'push',
  title: '',
  description: '',
  redirecttype: 'none',
  sendmethod: 'now',
  scheduledate: '',
  target: 'group',
  people: [],
  link: '',
};

/** Whether something is missing that no message names. */
export function isIncomplete({
  target,
  people,
  sendmethod,
  scheduledate,
  redirecttype,
  content,
  link,
}: PushForm): boolean {
  // Without this a message for a few would reach everybody.
  if (target === 'specificuser' && !people.length) return true;
  if (sendmethod === 'scheduled' && !scheduledate) return true;
  return (redirecttype === 'internal' && !content) || (redirecttype === 'external' && !link);
}

export function recordOf(form: PushForm): AdminPushRecord {
  const {notificationtype, title, description, redirecttype, sendmethod, scheduledate} = form;
  const {people, group, link, content, picture} = form;
  const isExternal = redirecttype === 'external';
  return {
    notificationtype,
    title,
    description,
    targetgroup: people.length ? 'specific' : group?.id || 'all',
    specificusers: people.length ? people.join() : undefined,
    redirecttype,
    redirectto: isExternal ? 'external' : content?.kind,
    redirectvalue: isExternal ? link : content?.value,
    sendmethod,
    scheduledate,
    imagepath: picture?.stored,
  };
}

async function upload({path, mime}: NonNullable<PushForm['picture']>): Promise<string | undefined> {
  const {others} = ApiFilesLocationsT;
  const stored = await uploadFile(path, others, ApiResourcesT.images, mime, undefined, 'full');
  return stored.includes('morvella') ? stored : undefined;
}

/** A push can't be called back, so one whose answer was lost is looked for before it goes out again. */
const newPush: NewThing<AdminPushRecord, AdminNotificationRecord, true> = {
  async create(push) {
    const title = await sendAdminPush(push);
    if (title === undefined) return undefined;
    SKToastMsg.showToast({title, type: 'success'});
    return true;
  },
  async fetchSince(_push, since) {
    const page = await fetchAdminNotifications();
    const pushes = page && [...page.response, ...(page.responseschedule ?? [])];
    return pushes?.filter(({createdon = ''}) => createdon >= since);
  },
  isSame: ({title, notificationtext}, push) => title === push.title && notificationtext === push.description,
};

export const sendPush = async (push: AdminPushRecord, former?: Tries) => !!(await createOnce(newPush, push, former));

/** A push to attendees while an organiser composes it. */
export function usePushForm() {
  const [form, setForm] = useState(empty);
  const [send] = useState(() => keepingTries(sendPush));
  const isSending = useRef(false);
  const change = (values: Partial<PushForm>) => setForm(held => ({...held, ...values}));

  const post = async (): Promise<boolean> => {
    let {picture} = form;
    if (picture && !picture.stored) {
      const stored = await upload(picture);
      // A push can't be called back to get its picture.
      if (!stored) {
        showError();
        return false;
      }
      picture = {...picture, stored};
      change({picture});
    }
    return send(recordOf({...form, picture}));
  };

  return {
    form,
    change,
    /** Tells whether the push is on its way. */
    send: async (): Promise<boolean> => {
      const {kNotificationTitlePlaceholder, kNotificationDescriptionPlaceholder} = LanguageText.dynamic;
      if (!Common.isHavingContent(form.title.trim())) showError(kNotificationTitlePlaceholder);
      else if (!Common.isHavingContent(form.description.trim())) showError(kNotificationDescriptionPlaceholder);
      else if (!isIncomplete(form) && !isSending.current) {
        isSending.current = true;
        return post().finally(() => (isSending.current = false));
      }
      return false;
    },
  };
}
