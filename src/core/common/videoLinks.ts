import {plainGet} from '@/core/http/plainGet';
import {buildValue} from '@/platform/buildConfig';

/** The hosts of the platform's own video meetings, joined by commas, and of the public meeting service. */
const meetingHosts = () => [...(buildValue('MEETING_HOSTS')?.split(',') ?? []), 'meet.jit.si', '8x8.vc'];

export function isVimeoLinkWithURL(link: string): boolean {
  return link.includes('vimeo.');
}

export function isYoutubeLinkWithURL(link: string): boolean {
  return link.includes('youtu.be') || link.includes('youtube.');
}

export function isZoomLinkWithURL(link: string): boolean {
  return link.includes('zoom.us');
}

export function isWebinarjamLinkWithURL(link: string): boolean {
  return link.includes('webinarjam');
}

export function isJitsiLinkWithURL(link: string): boolean {
  return meetingHosts().some(host => link.includes(host));
}

/** The text is a snippet to embed, not a link. */
export function isVideoLinkContainIframe(text: string): boolean {
  return text.includes('iframe');
}

/** The page of a channel, where it also sends live, names no video. */
const isChannel = (link: string) => /youtube\.[a-z.]+\/(?:@|c\/|channel\/|user\/|playlist)/.test(link);

/** The id stands last in the path, or in the query of a link to the watch page. */
export function getYoutubeIDFromURL(link: string): string {
  if (isChannel(link)) return '';
  const [, id = ''] = /youtu[^?#\s]*be[^?#\s]*\/([^/?#&\s]*)/.exec(link) ?? [];
  return id === 'watch' ? (/[?&]v=([^&#\s]*)/.exec(link)?.[1] ?? '') : id;
}

type VimeoEmbed = {responsive_html?: string; html?: string; thumbnail_url?: string};

/** The address of a still image, or the page that embeds a Vimeo video. */
export async function getWebVideoThumbnail(link: string, wantHtml = false): Promise<string | undefined> {
  if (!isVimeoLinkWithURL(link)) {
    const id = isYoutubeLinkWithURL(link) && getYoutubeIDFromURL(link);
    return id ? `${buildValue('YOUTUBE_IMAGE_URL') ?? 'https://img.youtube.com'}/vi/${id}/0.jpg` : undefined;
  }
  const vimeo = buildValue('VIMEO_URL') ?? 'https://vimeo.com';
  const query = `fullscreen=false&responsive=true&url=${encodeURIComponent(link)}`;
  const embed = await plainGet<VimeoEmbed>(`${vimeo}/api/oembed.json?${query}`);
  return wantHtml ? (embed?.responsive_html ?? embed?.html) : embed?.thumbnail_url;
}

/** A stream is its address, or a record that holds it. */
type VimeoStream = string | {url?: string};
type VimeoPlayer = {request?: {files?: {hls?: {default_cdn: string; cdns?: Record<string, VimeoStream>}}}};

/** The address that a player takes: for a Vimeo link its stream, for any other the link itself. */
export async function getWebVideoPlayerURL(link: string): Promise<string | undefined> {
  if (!link.includes('vimeo.com')) return link;
  const [video = ''] = /\d+(?::?\w+)?/.exec(link) ?? [];
  const player = buildValue('VIMEO_PLAYER_URL') ?? 'https://player.vimeo.com';
  const hls = (await plainGet<VimeoPlayer>(`${player}/video/${video}/config`))?.request?.files?.hls;
  const stream = hls?.cdns?.[hls.default_cdn];
  return typeof stream === 'string' ? stream : stream?.url;
}
