import {Common} from '@/core/common/Common';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {fillText, type TextKey} from '@/core/language/LanguageText';
import {type UserRecord} from '@/core/records/userRecords';

/** What a session's link to a video plays in. */
export type VideoSource =
  | {
      type: 'normal';
      url: string;
      /** The link may be a page after all, which shows when it can't be played. */ isGuess: boolean;
    }
  | {type: 'youtube'; url: string}
  | {type: 'page'; url: string}
  | {type: 'embed'; code: string};

const isEmbedCode = (link: string) => link.trimStart().startsWith('<');
const isVideoFile = (link: string) => /\.(mp4|m4v|mov|webm|m3u8|mpd)(?:[?#]|$)/i.test(link);

/** Vimeo alone has to be asked first. */
export function sourceOf(link: string): VideoSource | undefined {
  if (isEmbedCode(link)) return {type: 'embed', code: link};
  if (Common.isVideoLinkContainIframe(link) || Common.isWebinarjamLinkWithURL(link)) {
    return {type: 'normal', url: link, isGuess: !isVideoFile(link)};
  }
  if (Common.isVimeoLinkWithURL(link)) return undefined;
  if (Common.getYoutubeIDFromURL(link)) return {type: 'youtube', url: link};
  return isVideoFile(link) ? {type: 'normal', url: link, isGuess: false} : {type: 'page', url: Common.withScheme(link)};
}

/** The stream of a Vimeo video, else its embedded player, else its page. */
export async function findVimeoSource(link: string): Promise<VideoSource> {
  const url = await Common.getWebVideoPlayerURL(link);
  if (url && url !== link) return {type: 'normal', url, isGuess: false};
  const code = await Common.getWebVideoThumbnail(link, true);
  return code ? {type: 'embed', code} : {type: 'page', url: link};
}

/** What the button on a video says. */
export function watchTextOf(link: string): TextKey {
  if (Common.isVideoLinkContainIframe(link) || Common.isVimeoLinkWithURL(link)) return 'kWatchVideoText';
  if (Common.isZoomLinkWithURL(link)) return 'kWatchLiveSessionText';
  return Common.isWebinarjamLinkWithURL(link) ? 'kWatchVideoConferenceText' : 'kWatchVideoText';
}

type Meeting = {
  link: string;
  seocode: string;
  sessionid: number;
  user: Pick<UserRecord, 'appuserid' | 'username' | 'email'>;
};

/** The event's own page for a Zoom meeting. Whatever the link holds, it changes no other part of the address. */
export function meetingPageOf({link, seocode, sessionid, user}: Meeting): string {
  const [path = ''] = /^[^?&#]*/.exec(link) ?? [];
  const values = {
    MEETID: path.split('/').at(-1) ?? '',
    USERID: user.appuserid,
    LINK: link,
    EMAIL: user.email ?? '',
    SESSIONID: sessionid,
    NAME: user.username ?? '',
  };
  const encoded = Object.entries(values).map(([name, value]) => [name, encodeURIComponent(value)] as const);
  return fillText(Common.replaceSEOCODEinURL(SERVER_URLS.zoom, seocode), Object.fromEntries(encoded));
}
