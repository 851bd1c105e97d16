import {fetchAppInitInfo} from '@/app/setup/fetchAppInitInfo';
import {growingPause} from '@/core/common/growingPause';
import {inStay, later} from '@/core/stay';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {refreshToken} from '@/state/appUser/signInOperations';
import {store} from '@/state/store';

/** Brings the event up to date, with a session that is fit for use. */
export class EventRefresher {
  private renewal: Promise<boolean> | undefined;
  /** A full refresh was asked for and has not begun yet. */
  private isRefreshDue = false;
  private retry: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly onSetUp: () => void) {}

  /** The next run reloads everything. */
  askForRefresh(): void {
    this.isRefreshDue = true;
  }

  /** Says whether the session can be used. Whoever asks during a renewal waits for its end. */
  renewSession(force = false): Promise<boolean> {
    this.renewal ??= store
      .dispatch(refreshToken({force}))
      .then(result => !('error' in result) || result.error.message === 'CONTINUE')
      .finally(() => {
        this.renewal = undefined;
      });
    return this.renewal;
  }

  async run(failures = 0): Promise<void> {
    clearTimeout(this.retry);
    const isUsable = !selIsLoggedIn(store.getState()) || (await inStay(this.renewSession()));
    if (!isUsable) {
      this.retry = later(growingPause(failures + 1), () => void this.run(failures + 1));
      return;
    }
    const refresh = this.isRefreshDue;
    this.isRefreshDue = false;
    const {payload} = await store.dispatch(fetchAppInitInfo({refresh, hud: !refresh}));
    if (payload === 1) this.onSetUp();
  }

  /** Forgets what was asked for: the event is left, or the app ends. */
  stop(): void {
    clearTimeout(this.retry);
    this.renewal = undefined;
    this.isRefreshDue = false;
  }
}
