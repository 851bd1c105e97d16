import {IS_DEV} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {ApiResourcesT} from '@/core/http/resources';
import {currentStay, isCurrentStay} from '@/core/stay';
import {onTableChange} from '@/core/storage/changes';
import {createRealmObjects, openRealmInstance} from '@/core/storage/database';
import {deleteRows, findRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {AnalyticsModel} from '@/core/storage/schemas/AnalyticsModel';
import {postCommon} from '@/state/requests';
import {store} from '@/state/store';
import {NotificationService} from './NotificationService';

const BATCH = 30;

/** An event asks for usage rows with this hidden menu tab. */
const isUploadWanted = () =>
  store.getState().appEvent.appTabs.some(({taborder, type}) => taborder === 99 && type === 'analytics');

/** Sends the usage rows that wait in the database, oldest first. */
export class AnalyticsService {
  private readonly database = openRealmInstance();
  private readonly endings: (() => void)[];
  /** How many of the oldest rows are on their way. */
  private sending = 0;

  constructor() {
    this.endings = [
      this._listener(),
      Events.subscribe(EventNames.ExitingFromEvent, 'AnalyticsService', () => {
        void NotificationService.configureMeetingReminders(true);
        void this.dispatchLogs(true);
      }),
    ];
  }

  unhook(): void {
    this.endings.forEach(end => end());
  }

  logEvent(row: Partial<RowOf<typeof AnalyticsModel>>): void {
    createRealmObjects(AnalyticsModel, [row]);
  }

  _listener(): () => void {
    return onTableChange(AnalyticsModel.schema.name, () => {
      const isFull = findRows(AnalyticsModel, {limit: BATCH + 1, without: ['data']}).length > BATCH;
      if (isFull && !this.sending) void this.dispatchLogs();
    });
  }

  /** Sends the first rows, or with `all` every row that is not on its way yet. What did not arrive stays. */
  readonly dispatchLogs = async (all = false): Promise<void> => {
    if (IS_DEV || this.database.isInTransaction || this.database.isClosed || !isUploadWanted()) return;
    if (this.sending && !all) return;
    const rows = findRows(AnalyticsModel, all ? {} : {limit: BATCH}).slice(this.sending);
    if (!rows.length) return;

    const stay = currentStay();
    this.sending += rows.length;
    const reply = await postCommon(ApiResourcesT.analytics, {resource: rows}, 'none', {outlivesStay: true});
    this.sending -= rows.length;
    // Leaving the event has emptied the table, which may hold rows of the next one by now.
    const isStored = NetworkAPI.isValidResponse(reply) && Boolean(reply.resource) && isCurrentStay(stay);
    if (isStored) deleteRows(AnalyticsModel, {limit: rows.length});
  };
}
