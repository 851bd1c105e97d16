/*
 * Reads the event's guide and writes its switch for publishing live questions, each as one request
 * that the wrappers from createOperation turn into a dispatchable action.
 */
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type EventGuideRecord} from '@/core/records/eventRecords';
import {createFetch, createOperation} from '@/state/createOperation';
import {isTaken} from '@/state/operations/showError';
import {ofEvent, readTable, writeRow} from '@/state/requests';

export const fetchEventGuide = createFetch('appEvent/fetchEventGuide', async () => {
  // The order is left to the back end: by category first, then within the category.
  return readTable<EventGuideRecord>(ApiResourcesT.eventGuide, {
    fields: 'id,type,title,content,category,image,file1,file2,file3,file4,file5,file6,file7,file8,file9,file10',
    filter: ofEvent(),
    order: 'displaycategoryorder asc, displayorder asc',
  });
});

/** Lets live questions appear with or without a moderator. The user hears of a refusal. */
export const updateLiveQnaAutoPublish = createOperation(
  'appEvent/updateLiveQnaAutoPublish',
  async (isAutomatic: boolean) => {
    const change = {isautopublish_qa: isAutomatic ? 1 : 0};
    const reply = await writeRow(kHttpMethod.PATCH, ApiResourcesT.event, change, 'nav');
    // Without this throw, a refused write would return isAutomatic just like an accepted one.
    if (!isTaken(reply)) throw new Error();
    return isAutomatic;
  },
);
