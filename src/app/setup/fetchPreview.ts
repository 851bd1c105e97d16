import {growingPause} from '@/core/common/growingPause';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {timeLimit} from '@/core/http/timeLimit';
import {type PreviewContentRecord} from './setupRecords';

/** The first try's time; each further one gets as much again, since a large event may need it on a slow network. */
const TIME_LIMIT_MS = 60_000;
const LONGEST_HUD_MS = 8000;

type PreviewOptions = {
  /** Asks the back end for content made anew, before the stored files. For admins, who have just changed it. */
  force?: boolean;
  seocode?: string;
  hud?: boolean;
  language?: string;
  /** Ends the tries when nobody waits for the content any more. */
  isWanted?: () => boolean;
};

/** An address of the content file, and the member of the reply that marks a whole one. */
type Source = {address: string; mark: 'resource' | 'eventinfo'};

function sourcesOf({force, seocode, language}: PreviewOptions): Source[] {
  const service = NetworkAPI.getEndpointWithPath(kRequestType.COMMONGET, {[ApiResourcesT.preview]: null});
  const fresh = (params: object): Source => ({
    address: NetworkAPI.getEndpointWithParams(service, params),
    mark: 'resource',
  });
  const stored = (name: string): Source => ({
    address: NetworkAPI.getFilePath(`preview/${name}.json`)?.uri ?? '',
    mark: 'eventinfo',
  });
  const fromService = language ? [fresh({language}), fresh({})] : [fresh({})];
  const fromFiles = language ? [stored(`${seocode}-${language}`), stored(`${seocode}`)] : [stored(`${seocode}`)];
  return force ? [...fromService, ...fromFiles] : [...fromFiles, ...fromService];
}

/** A file that is not there has an empty reply or the status 404. */
function isMissing(reply: object): boolean {
  const failure = NetworkAPI.getErrorFromResponse(reply);
  return Array.isArray(reply) || (typeof failure === 'object' && failure?.code === 404);
}

/** Waits so long, or until the connection comes back. */
function untilRetry(milliseconds: number): Promise<void> {
  return new Promise(resolve => {
    const end = () => {
      clearTimeout(timer);
      stopListening();
      resolve();
    };
    const timer = setTimeout(end, milliseconds);
    const stopListening = Events.subscribe(EventNames.InternetChange, 'fetchPreview', isOnline => {
      if (isOnline) end();
    });
  });
}

/** One try. The busy layer takes all touches, so it goes before a slow network is through. */
async function ask(address: string, tries: number, isBusyShown: boolean) {
  const hideHud = () => NetworkAPI.userAccess.toggleHud?.(false, 'nav');
  const timer = isBusyShown ? setTimeout(hideHud, LONGEST_HUD_MS) : undefined;
  const reply = await NetworkAPI.rawAPICall<PreviewContentRecord & {resource: PreviewContentRecord}>(
    address,
    kHttpMethod.GET,
    undefined,
    isBusyShown ? 'full' : 'none',
    {'Cache-Control': 'no-store'},
    timeLimit(TIME_LIMIT_MS * tries),
  );
  clearTimeout(timer);
  return reply;
}

/**
 * Loads the event's content, in the language if there is a file for it. A missing file leads to the next source at
 * once; after any other failure the same one is asked again until it answers. Gives nothing when no source has it.
 */
export async function fetchPreview(options: PreviewOptions): Promise<PreviewContentRecord | undefined> {
  const {hud, isWanted = () => true} = options;
  for (const {address, mark} of sourcesOf(options)) {
    for (let tries = 1; isWanted(); tries++) {
      const reply = await ask(address, tries, Boolean(hud) && tries === 1);
      if (NetworkAPI.isValidResponse(reply, mark)) return mark === 'resource' ? reply.resource : reply;
      if (isMissing(reply)) break;
      await untilRetry(growingPause(tries));
    }
  }
  return undefined;
}
