import {Common} from '@/core/common/Common';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type AdminNotificationRecord, type AdminPushRecord} from '@/core/records/organiserRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {createOnce, type NewThing} from '@/state/appDrafts/createOnce';
import {useDraft} from '@/state/appDrafts/useDraft';
import {fetchAdminNotifications, sendAdminPush} from '@/state/operations/organiserOperations';
import {areUploadsOf} from '@/state/operations/sentFiles';
import {showError} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {type TargetGroup} from './useAdminPush';

export type PushForm = Pick<
  AdminPushRecord,
  'notificationtype' | 'title' | 'description' | 'redirecttype' | 'sendmethod' | 'scheduledate'
> & {
  picture?: {path: string; mime: string};
  /** A group of people, or people one by one. */
  target: 'group' | 'specificuser';
  group?: TargetGroup;
  people: number[];
  link: string;
  /** What of the event the push leads to. */
  content?: {redirectto: string; redirectvalue: string | number; displaytext: string | number};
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
export function isIncomplete(form: PushForm): boolean {
  // Without this a message for a few would reach everybody.
  if (form.target === 'specificuser' && !form.people.length) return true;
  if (form.sendmethod === 'scheduled' && !form.scheduledate) return true;
  if (form.redirecttype === 'internal') return !form.content;
  return form.redirecttype === 'external' && !form.link;
}

export function recordOf(form: PushForm, imagepath?: string): AdminPushRecord {
  const {notificationtype, title, description, redirecttype, sendmethod, scheduledate} = form;
  const {people, group, link, content} = form;
  const isExternal = redirecttype === 'external';
  return {
    notificationtype,
    // The back end takes the blanks off that a keyboard leaves at the end, and would not be found to have the push.
    title: title.trim(),
    description: description.trim(),
    targetgroup: people.length ? 'specific' : group?.id || 'all',
    specificusers: people.length ? people.join() : undefined,
    redirecttype,
    redirectto: isExternal ? 'external' : content?.redirectto,
    redirectvalue: isExternal ? link : content?.redirectvalue,
    sendmethod,
    scheduledate,
    imagepath,
  };
}

async function upload({path, mime}: NonNullable<PushForm['picture']>): Promise<string | undefined> {
  const {others} = ApiFilesLocationsT;
  const stored = await uploadFile(path, others, ApiResourcesT.images, mime, undefined, 'full');
  return stored.includes('morvella') ? stored : undefined;
}

/** A push can't be called back, so one whose answer was lost is looked for before it goes out again. */
export const newPush: NewThing<PushForm, AdminNotificationRecord, true> = {
  async create(form) {
    const picture = form.picture && (await upload(form.picture));
    // Nor can it get its picture later.
    if (form.picture && !picture) {
      showError();
      return undefined;
    }
    const title = await sendAdminPush(recordOf(form, picture));
    if (title === undefined) return undefined;
    SKToastMsg.showToast({title, type: 'success'});
    return true;
  },
  async fetchSince(_form, since) {
    const page = await fetchAdminNotifications();
    const pushes = page && [...page.response, ...(page.responseschedule ?? [])];
    return pushes?.filter(({createdon = ''}) => createdon >= since);
  },
  isSame: ({title, notificationtext, image}, form) =>
    title === form.title.trim() &&
    notificationtext === form.description.trim() &&
    areUploadsOf([image], [form.picture?.path]),
};

/** A push to attendees while an organiser composes it. */
export function usePushForm() {
  const {content: form, isReady, change, send} = useDraft({kind: 'push', start: () => empty, thing: newPush});
  return {
    form,
    isReady,
    change: (values: Partial<PushForm>) => change(() => values),
    /** Tells whether the push is on its way. */
    send: async (): Promise<boolean> => {
      const {kNotificationTitlePlaceholder, kNotificationDescriptionPlaceholder} = LanguageText.dynamic;
      if (!Common.isHavingContent(form.title)) showError(kNotificationTitlePlaceholder);
      else if (!Common.isHavingContent(form.description)) showError(kNotificationDescriptionPlaceholder);
      else if (!isIncomplete(form)) return !!(await send(form, (...sent) => createOnce(newPush, ...sent)));
      return false;
    },
  };
}
